#pragma once
#include "game/tutorials/effects/TutorialView.h"
#include "runtime/animation/Animator.h"

namespace GameTutorial::UI {

// The hand itself. It moves only once it is shown.
class UITutorialFinger : public TutorialView {
 public:
  Ref<Animator> animator;
  FIELDS(UITutorialFinger, TutorialView, animator)

  void Activate() override {
    TutorialView::Activate();
    animator->SetEnabled(false);
  }
};

}  // namespace GameTutorial::UI

namespace GameTutorial::Effects {

// A hand that shows the player where to touch. It stands in the world, so its scale suits the camera: 0.3 for one that
// shows 10 units from top to bottom.
class TutorialFinger : public Component {
 public:
  struct FingerShowParameters {
    Ref<Transform> TargetPosition{};
    float TargetScale = 0.3f;
    Vector3 Offset{};
    float Duration = 0.25f;
    bool LinkToCamera = false;
    bool LinkToTarget = false;
    bool IsUpsideDown = false;
  };
  struct FingerHideParameters {
    float Duration = 0.1f;
  };

  Ref<UI::UITutorialFinger> fingerTemplate;
  FIELDS(TutorialFinger, Component, fingerTemplate)

  Routine ShowFinger(FingerShowParameters parameters);
  Routine HideFinger(FingerHideParameters parameters);
  void CreateFinger();
  void DestroyFinger();
  void MoveFinger(const Transform& target, Vector3 offset) {
    finger->transform.SetPosition(target.Position() + offset);
  }
  void OnLateFrame() override;
  void SetFingerScale(float scale) { finger->transform.SetLocalScale({scale, scale, scale}); }

 private:
  Ref<UI::UITutorialFinger> finger;
  FingerShowParameters shown;
  float shape = 0;  // of the screen
  bool hasNewShape = false;
};

}  // namespace GameTutorial::Effects
