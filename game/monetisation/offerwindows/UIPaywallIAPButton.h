#pragma once
#include "runtime/object/Component.h"

namespace UICanvas::Window {
// Least form: there is no countdown to show.
class UIPaywallIAPButton : public Component {
  FIELDS(UIPaywallIAPButton, Component)

 public:
  void ForceUpdate() {}
};
}  // namespace UICanvas::Window
