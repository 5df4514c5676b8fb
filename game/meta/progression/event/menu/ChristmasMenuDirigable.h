#pragma once
#include "game/modes/tankworld/models/framework/GameEventMenuInteractiveObject.h"

class Animator;
class Hashtable;
class Text;

namespace Logic::Global::GameEvents {
// The airship that brings the event to the menu and takes it away again, each once. Its body is its first child.
class ChristmasMenuDirigable : public GameEventMenuInteractiveObject {
 public:
  static constexpr const char* c_FirstShowKey = "Christmas2021_DirigableFirstShow";
  static constexpr const char* c_FirstShowCompletedKey = "Christmas2021_DirigableFirstShowCompleted";
  static constexpr const char* c_FirstAwayKey = "Christmas2021_DirigableFirstAway";

  Ref<Text> txtTimer;
  Ref<Animator> characterAnimator;
  std::vector<int> changeAnimationsFrequency{2, 3};  // seconds of rest; the second is not reached
  FIELDS(ChristmasMenuDirigable, GameEventMenuInteractiveObject, txtTimer, characterAnimator, changeAnimationsFrequency)

  static bool IsAlreadyPlayedShownAnimations();
  static bool IsShownAnimationsCompleted();
  static bool IsAlreadyPlayedAwayAnimations();  // who never played the event sees no departure

  Routine InitializeFirstShowBehaviour();
  void InitializeIdleBehaviour();
  Routine InitializeFirstAwayBehaviour();
  void ShowFirstAppearanceAnimations() { StartRoutine(UpdateTimerText()); }
  Routine UpdateTimerText();
  void PlayIdleCharacterAnimation();
  void PlayRandomCharacterAnimation();
  void OnPromoClosed(const Hashtable&) { ShowFirstAppearanceAnimations(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { ShowBody(false); }
  void OnDisabled() override;

 private:
  void ShowBody(bool shown) { transform.Child(0)->object.SetActive(shown); }
  Routine ChangeAnimations();

  Ref<Animator> dirigableAnimtor;
  std::string currentRandomAnimationName;
  bool soundPlayed = false;
  RoutineHandle idling;
};
}  // namespace Logic::Global::GameEvents
