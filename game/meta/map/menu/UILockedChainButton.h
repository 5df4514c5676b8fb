#pragma once
#include "runtime/object/SceneObject.h"

class Animator;
class Button;
class Text;
class UINotificationAnimListener;

// The button of the tank's endless road. While it wears chains, it offers to take them off for an advert.
class UILockedChainButton : public Component {
 public:
  Ref<Button> button;
  std::string buttonName;
  Ref<Animator> animChainsOnButton;
  Ref<UINotificationAnimListener> callback;  // tells that the chains have fallen
  Ref<Text> label;
  FIELDS(UILockedChainButton, Component, button, buttonName, animChainsOnButton, callback, label)

  bool IsButtonLocked() const;
  bool IsAlreadyPlayed() const;
  void SetIsAlreadyPlayed(bool played);
  bool AnimationStarted() const;
  void SetAnimationStarted(bool started);
  void CheckButtonStatus();
  void PlayAnimation(std::function<void()> onEnded);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  std::string Key(const std::string& fact) const { return "ChainButton_" + buttonName + "_" + fact; }
  void OnClicked() { LoadEndlessMode(); }
  void LoadEndlessMode();
  void OnLaunchChainAnimation(const std::string& name, std::function<void()> onEnded);
  void AnimatorCallback();
  void OnSavegameLoaded();

  std::function<void()> chainCallback;
};
