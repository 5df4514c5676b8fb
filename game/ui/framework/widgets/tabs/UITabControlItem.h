/*
 * Declares a tab that reports clicks by its index and leaves the choice of the selected one to its
 * control.
 */
#pragma once
#include "runtime/object/SceneObject.h"

class UIButton;
// Only declared, because UITabControl.h includes this header.
class UITabControl;
namespace View {
class ToggleableObjects;
}

// One tab of a UITabControl.
class UITabControlItem : public Component {
 public:
  Ref<UIButton> tabButton;
  Ref<View::ToggleableObjects> tabToggle;
  FIELDS(UITabControlItem, Component, tabButton, tabToggle)

  void Initialize(UITabControl& control, int index);
  void OnTabButtonClicked();
  void SetSelectedState(bool state);

 private:
  Ref<UITabControl> tabControl;
  // Its place in the control's items, from 0.
  int tabIndex = 0;
  bool isSelected = false;
};
