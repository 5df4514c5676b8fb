#pragma once
#include "game/core/util/DebugModule.h"

// The base of the game's modules. Each keeps its own instance, and its static operations do nothing without one.
class CoreModule : public Component {
 public:
  Ref<DebugModule> debugModule;
  FIELDS(CoreModule, Component, debugModule)
};
