/*
 * Ties a moving logic to its unit: JoinUnit finds the mover and the enemy's actions, draws the
 * settings and subscribes to the spawn, and destruction takes the subscription back. DriveTo needs
 * a JoinUnit that succeeded, since it uses both the mover and the settings.
 */
#include "game/modes/tank/enemies/ground/ATankModeGroundMovingLogic.h"

#include "game/core/util/Logger.h"
#include "game/enemies/framework/IEnemyActions.h"
#include "game/modes/tank/enemies/LevelTuning.h"
#include "runtime/object/Search.h"

bool ATankModeGroundMovingLogic::JoinUnit() {
  groundWeapon = Get<Logic::Weapon::UnitGroundMoving>();
  enemyActions = Get<IEnemyActions>();
  if (!groundWeapon || !enemyActions) {
    // When both are missing, only the mover is reported.
    std::string lack =
        groundWeapon ? "Not implemented IEnemyActions for unit " : "Not implemented IGroundWeapon for unit ";
    Dev::Logger::LogError(lack, object);
    return false;
  }
  unitSettings = LevelTuning::DrawGroundUnitSettings();
  enemyActions->onSpawned().Add(this, &Self::OnUnitSpawned);
  return true;
}

void ATankModeGroundMovingLogic::DriveTo(float x) {
  groundWeapon->SetDestinationPosition(x);
  groundWeapon->StartWeaponMoving(x, unitSettings->speedMultiplier);
}

float ATankModeGroundMovingLogic::PlayerX() const {
  Ref<Logic::Weapon::WeaponGeneric> player = TankModeLevelLogic::Instance->PlayerWeapon();
  // With its own position as the answer, a unit sent to the player is sent to where it already
  // stands.
  return player && player->ReferencePoint() ? player->ReferencePoint()->Position().x : groundWeapon->CurrentPositionX();
}

void ATankModeGroundMovingLogic::OnDestroyed() {
  if (enemyActions) enemyActions->onSpawned().Remove(this, &Self::OnUnitSpawned);
}
