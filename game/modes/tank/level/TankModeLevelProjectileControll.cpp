/*
 * Ties the projectile slots of a level to what the tank carries in the garage. The weapon data
 * comes from the single-player data, the two equipped projectiles from the tank model's current
 * weapon. When a pool gets a projectile, its type, recharge time and readiness are stored, and the
 * slot on screen is told.
 */
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"

// The projectiles of a tank level: weapon and slots are those of the garage.
class TankModeLevelProjectileControll : public Logic::Global::LevelProjectileControll {
  FIELDS(TankModeLevelProjectileControll, LevelProjectileControll)

 public:
  Ref<WeaponData> GetCurrentWeaponData() const override;
  std::pair<ProjectileType, ProjectileType> GetProjectilesInSlots() const override;

 protected:
  void UpdatePoolInfo(ProjectileType type, int poolIndex) override;
};

Ref<WeaponData> TankModeLevelProjectileControll::GetCurrentWeaponData() const {
  return TankModePlayerDataHolder::Instance().singleplayerData->currentWeapon;
}

std::pair<ProjectileType, ProjectileType> TankModeLevelProjectileControll::GetProjectilesInSlots() const {
  auto& slots = Logic::Global::GameMode::TankMode::TankModeManager::TankModel().CurrentWeapon()->EquippedProjectiles();
  // A slot with nothing equipped yields emptySlot, so the pair is always filled. The first two
  // slots must exist, as they are read by index.
  return {slots[0].Projectile().value_or(emptySlot), slots[1].Projectile().value_or(emptySlot)};
}

void TankModeLevelProjectileControll::UpdatePoolInfo(ProjectileType type, int poolIndex) {
  using namespace Logic::Global;
  // A pool whose projectile has just been set counts as recharged and does not begin with a wait.
  isPoolRecharged[poolIndex] = true;
  // Pool 0 takes the default recharge of the current weapon, whatever the type; the other pools go
  // by the type of their projectile.
  poolRechargeTime[poolIndex] = poolIndex == 0
                                    ? WeaponDataLoader::instance->GetDefaultProjectileRecharge(GetCurrentWeaponData())
                                    : ProjectileController::instance->GetRechargeByType(type);
  // The slot on screen may be missing, and the pool is still updated. The recharge time has to be
  // stored before this, since it is handed on from there.
  if (auto slot = UiSlot(poolIndex)) slot->ChangeProjectileInSlot(type, poolRechargeTime[poolIndex]);
  poolTypes[poolIndex] = type;
}
