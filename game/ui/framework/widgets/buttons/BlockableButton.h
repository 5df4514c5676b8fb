#pragma once
#include "runtime/object/Component.h"

class Button;
class Text;

namespace View {

// A button that stays locked until a day of the campaign is won.
class BlockableButton : public Component {
 public:
  Ref<SceneObject> activeState, disabledState;
  Ref<Text> targetIndicator;
  Ref<Button> referenceButton;  // none: that of its own object
  int lockLevel = 72;           // from 1; -1: never locked
  bool isActive = true;
  FIELDS(BlockableButton, Component, activeState, disabledState, targetIndicator, referenceButton, lockLevel, isActive)

  void SetButtonState(bool state);
  void ActivateButton() { Show(true); }
  void DeactivateButton();

  void OnCreated() override;
  void OnStart() override;

 private:
  void Show(bool open);
};

}  // namespace View
