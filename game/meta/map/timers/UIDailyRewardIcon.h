#pragma once
#include "runtime/object/SceneObject.h"

class Animator;
class Text;

namespace UI::Additional {

// The daily reward in a menu: it counts down to the next one, and beckons when that is there.
class UIDailyRewardIcon : public Component {
 public:
  Ref<Animator> iconAnimator;
  Ref<SceneObject> iconAttention;
  Ref<Text> iconText;
  FIELDS(UIDailyRewardIcon, Component, iconAnimator, iconAttention, iconText)

  void ActivateTimer() { SwitchTimer(true); }
  void DeactivateTimer() { SwitchTimer(false); }

  void OnCreated() override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  void SwitchTimer(bool active);
  void SayDoneWhenDue();

  bool timerActive = false;
};

}  // namespace UI::Additional
