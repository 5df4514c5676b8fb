#pragma once
#include "runtime/object/Component.h"

class Toggle;

// Shows the state of its object's toggle by its size.
class ToggleScale : public Component {
 public:
  float on = 1, off = 0.8f;
  FIELDS(ToggleScale, Component, on, off)

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFieldsWritten() override;

 private:
  void Show(bool isOn);

  Ref<Toggle> toggle;
};
