#pragma once
#include "runtime/content/Asset.h"

// What a block of an obstacle is made of.
// Least form: its health.
class TankModeObstaclePartModel : public Asset {
 public:
  float health = 100;
  FIELDS(TankModeObstaclePartModel, Asset, health)
};
