#pragma once
#include "runtime/object/Component.h"

// The way into the seasonal event, as it stands in the menu.
class GameEventMenuInteractiveObject : public Component {
  FIELDS(GameEventMenuInteractiveObject, Component)

 public:
  static inline bool IsVisible = false;
};
