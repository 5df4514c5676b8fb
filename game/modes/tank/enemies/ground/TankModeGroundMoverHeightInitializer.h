#pragma once
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/enemies/ground/GroundUnitBounds.h"
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"

// Lets a tall unit look for obstacles as high as it is, so that it stops before an island.
class TankModeGroundMoverHeightInitializer : public Component {
  FIELDS(TankModeGroundMoverHeightInitializer, Component)

 public:
  void OnCreated() override {
    unit = Get<Logic::Weapon::WeaponGeneric>();
    bounds = Get<GroundUnitBounds>();
    unit->BaseSpawning.Add(this, &Self::OnSpawning);
  }

  void OnDestroyed() override {
    if (unit) unit->BaseSpawning.Remove(this, &Self::OnSpawning);
  }

 private:
  void OnSpawning() {
    if (auto logic = Get<TankModeGroundUnitMovingLogic>())
      logic->ObstacleDetectionAreaHeight = 2 * bounds->Bounds().extents.y - logic->ObstacleDetectionOffsetY;
  }

  Ref<Logic::Weapon::WeaponGeneric> unit;
  Ref<GroundUnitBounds> bounds;
};
