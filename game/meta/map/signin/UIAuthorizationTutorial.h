#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class UIButton;

// Points a finger at the buttons of the sign-in window that it stands on.
class UIAuthorizationTutorial : public Component {
 public:
  Ref<Transform> fingerTransform;
  std::vector<Ref<UIButton>> interactButtons;
  FIELDS(UIAuthorizationTutorial, Component, fingerTransform, interactButtons)

  void ShowAuthorizationTips();
  void CloseTutorial();
  OPERATIONS(Component, ShowAuthorizationTips)

  void OnCreated() override;
  void OnFrame() override;

 private:
  void RemoveFinger();

  Ref<SceneObject> tutorialFinger;
  Ref<AWindowBase> window;
};
