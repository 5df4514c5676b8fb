#pragma once
#include "runtime/object/Component.h"

// Least form: tells whether a saved game is being loaded behind its screen.
class LoadgameManager : public Component {
  FIELDS(LoadgameManager, Component)

 public:
  static inline bool IsLoadingScreenActive = false;
};
