#pragma once
#include "runtime/object/Component.h"

namespace UICanvas::Window {
// Least form: shows nothing yet.
class UIOneLevelCoinsPanel : public Component {
  FIELDS(UIOneLevelCoinsPanel, Component)

 public:
  bool CanEditCurrencyAmount() const { return false; }
  void SetCurrencyAmount(float /*amount*/) {}
};
}  // namespace UICanvas::Window
