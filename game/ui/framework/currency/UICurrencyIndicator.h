#pragma once
#include "runtime/object/SceneObject.h"

class Hashtable;
class Text;

namespace UICanvas::Window {

// Shows the player's gold as it comes and goes.
class UICurrencyIndicator : public Component {
 public:
  Ref<Text> amount;
  FIELDS(UICurrencyIndicator, Component, amount)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnAmountChanged(const Hashtable&);
};

}  // namespace UICanvas::Window
