#pragma once
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/modes/tank/enemies/ground/ITankModeGroundUnitMovingLogic.h"
#include "game/modes/tankworld/models/leveldata/TankModeGroundUnitSettings.h"

class IEnemyActions;

// What all moving logics share: the mover beside them, a pace drawn from the level, and an ear for the unit's spawn.
class ATankModeGroundMovingLogic : public Component, public ITankModeGroundUnitMovingLogic {
  FIELDS(ATankModeGroundMovingLogic, Component)

 public:
  void DriveTo(float x);  // at the unit's pace
  float PlayerX() const;  // without a tank, the unit's own

  void OnDestroyed() override;

 protected:
  bool JoinUnit();  // false, and logged, when the unit lacks something
  virtual void OnUnitSpawned() = 0;

  Ref<Logic::Weapon::UnitGroundMoving> groundWeapon;
  Ref<IEnemyActions> enemyActions;
  Ref<TankModeGroundUnitSettings> unitSettings;
};
