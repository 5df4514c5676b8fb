#pragma once
#include "game/core/GameSide.h"
#include "game/modes/tank/subweapons/machine/StateMachine.h"

class Hashtable;

namespace AutomaticWeapons {

class IWeaponLauncher;

// A gun that aims and fires by itself: it runs the cycle of states that its kind builds, and holds fire while a boss
// makes its entrance.
class AutomaticWeapon : public Component {
 public:
  static constexpr float c_MaxSpreadRadius = 8;

  ::GameSide weaponSide = ::GameSide::Player1;
  FIELDS(AutomaticWeapon, Component, weaponSide)

  Event<> Initialied;
  Event<bool> EnablingChanged;

  // Once, when it stands on its mount.
  virtual void Initialize(int dataUid, int slot);

  // Whether it fights. The component's own switch is Component::Enabled.
  bool Enabled() const { return isFighting; }
  void SetEnabled(bool value);
  void Retire();  // off, and no boss brings it back

  bool IsInitialized() const { return initialized; }
  int DataUId() const { return dataUId; }
  int SlotUid() const { return slotUid; }
  ::GameSide GameSide() const { return weaponSide; }
  Ref<IWeaponLauncher> Launcher() const { return launcher; }
  AutomaticWeapons::StateMachine* StateMachine() const { return stateMachine.get(); }  // none in the shop

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void InitializeStateMachine() = 0;
  virtual void InitializeLauncher() = 0;
  virtual void AttachLauncherToParent() = 0;
  virtual void OnStateFinished(IState&) { stateMachine->PlayNextState(); }

  std::unique_ptr<AutomaticWeapons::StateMachine> stateMachine;
  Ref<IWeaponLauncher> launcher;

 private:
  void OnBeforeBoss(const Hashtable&) { SetEnabled(false); }
  void OnBossShown(int);

  bool initialized = false, isFighting = false, isRetired = false;
  int dataUId = -1, slotUid = -1;
};

}  // namespace AutomaticWeapons
