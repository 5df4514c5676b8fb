#pragma once
#include "runtime/object/Component.h"

// The base of what a game mode sells.
class GameModeShopModel : public Component {
  FIELDS(GameModeShopModel, Component)
};
