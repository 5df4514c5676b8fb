#pragma once
#include "runtime/object/SceneObject.h"

class Animator;
class Text;
class UIUnlockAfterInfoPanel;

// Chains on a mode's button. They stay until its day is won and the player has been told so.
class UILockChainsBlock : public Component {
 public:
  Ref<SceneObject> button;  // its name is that of the lock
  Ref<Animator> animChainsOnButton;
  Ref<Text> txtLevelOpened;
  Ref<UIUnlockAfterInfoPanel> infoPanel;
  int openedButtonLevel = 1;  // from 1
  FIELDS(UILockChainsBlock, Component, button, animChainsOnButton, txtLevelOpened, infoPanel, openedButtonLevel)

  std::function<void()> chainCallback;  // waits for the chains to fall

  std::string NotificationKey() const { return "Notify_" + button->Name() + "Opened"; }
  bool IsButtonUnlocked() const;
  virtual bool IsChainsEnabled() const;  // whether the unlock has been announced
  void CheckButtonStatus();
  void SetLevelWhenOpened(int level) { openedButtonLevel = level; }
  virtual void OnButtonClick();
  void OnAnimationEnded();
  OPERATIONS(Component, OnAnimationEnded)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnSavegameLoaded();
  void OnLaunchChainAnimation(const std::string& buttonName, std::function<void()> callback);
};

class UILockChainsMultiplayerButton : public UILockChainsBlock {
  FIELDS(UILockChainsMultiplayerButton, UILockChainsBlock)

 public:
  bool IsChainsEnabled() const override;
  void OnButtonClick() override;
};
