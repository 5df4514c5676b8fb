#pragma once
#include "runtime/object/Component.h"

namespace Logic::UI {

// Least form: remembers that the player comes back from a bonus level.
class UIMainMap : public Component {
  FIELDS(UIMainMap, Component)

 public:
  static inline bool forceShowBonusWindow = false;
};

}  // namespace Logic::UI
