#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Animator;

// Asks for a rating. For a moment it takes no taps, so that one meant for the window before it gives no answer.
class UIRateWindow : public AWindowBase {
 public:
  Ref<Animator> windowAnimator;
  std::vector<Ref<SceneObject>> effectObjects;
  float effectEnableDelay = 0.15f;
  FIELDS(UIRateWindow, AWindowBase, windowAnimator, effectObjects, effectEnableDelay)

  void OnRateButtonClicked();
  void OnCancelButtonClicked();
  OPERATIONS(AWindowBase, OnRateButtonClicked, OnCancelButtonClicked)
  void OnButtonClickCloseWindow() override;
  void SetObjectsState(bool state);

  void OnCreated() override;
  void OnEnabled() override;

 protected:
  void InternalBack() override { OnCancelButtonClicked(); }

 private:
  Routine Awaken();
  void EffectStart();
  bool TakesAnswer() const;

  bool canClickButtons = true, canCloseWindow = false;
};
