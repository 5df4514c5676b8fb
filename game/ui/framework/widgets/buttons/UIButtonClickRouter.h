#pragma once
#include "runtime/object/Component.h"

class Button;

namespace UI::Utils {

// Hands the clicks of its object's button on to another one.
class UIButtonClickRouter : public Component {
 public:
  Ref<Button> routeToButton;
  FIELDS(UIButtonClickRouter, Component, routeToButton)

  void OnCreated() override;

 private:
  void Route();
};

}  // namespace UI::Utils
