#pragma once
#include "game/meta/map/islands/MainMapIslandLoading.h"

// The lock over the tank's island, which waits for no island before it.
class MainMapTankIslandLoading : public MainMapIslandLoading {
  FIELDS(MainMapTankIslandLoading, MainMapIslandLoading)

 public:
  bool IsPreviousIslandCompleted() const override { return true; }
};
