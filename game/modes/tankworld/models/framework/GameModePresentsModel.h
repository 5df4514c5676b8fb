#pragma once
#include "runtime/object/Component.h"

// The base of what a game mode gives away.
class GameModePresentsModel : public Component {
  FIELDS(GameModePresentsModel, Component)
};
