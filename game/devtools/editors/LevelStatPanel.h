#pragma once
#include "runtime/object/Component.h"

class InputField;

namespace IngameDebug {

// Sets how far the player has come on the tank's road.
class LevelStatPanel : public Component {
 public:
  Ref<InputField> inptLastLevel;
  FIELDS(LevelStatPanel, Component, inptLastLevel)

  void OnButtonChangeClick();
  OPERATIONS(Component, OnButtonChangeClick)
};

}  // namespace IngameDebug
