#pragma once
#include "runtime/object/Component.h"

// Marks a spawner that lies behind a cover.
class UniversalWeaponSpawnUnitCoverCannon : public Component {
  FIELDS(UniversalWeaponSpawnUnitCoverCannon, Component)
};
