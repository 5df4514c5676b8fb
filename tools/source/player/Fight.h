#pragma once
#include "tools/source/player/Driver.h"
#include "tools/source/player/Gunner.h"
#include "tools/source/player/Navigator.h"

namespace AutoPlay {

// One try at the level that has just been entered, up to its end.
class Fight {
 public:
  enum class End { Won, Lost, Stalled };

  Fight(Hands& hands, Navigator& navigator, Random& chance, const Person& person);
  ~Fight();
  Fight(const Fight&) = delete;

  // With a goal he has won as soon as that holds: an endless run has no other win.
  End Play(const std::function<bool()>& goal = {});
  End Watch();  // without lifting a finger
  End Drive();  // with the thumb on the forward pedal, whatever comes
  float Seconds() const { return hands.Now() - began; }
  const Condition& LeastHealth() const { return leastHealth; }

 private:
  End Run(float longest, const std::function<void()>& act);
  void DismissHint();
  void Act();
  void LetGo();
  void NoteHealth();
  void UseSlots();
  void ChooseProjectile();
  void RaiseShield();
  void UseSkill();
  void OnGameEnded(bool isWin);

  Hands& hands;
  Navigator& navigator;
  Random& chance;
  const Person& person;
  Lookout lookout;
  Gunner gunner;
  Driver driver;
  std::optional<End> end;
  float began;
  Condition leastHealth;
  float nextSlotLook = 0, nextSkill = 0, nextShield = 0;
};

}  // namespace AutoPlay
