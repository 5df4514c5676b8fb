#include "game/modes/tank/level/TankModeLevelProjectileControll.h"

#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"

Ref<WeaponData> TankModeLevelProjectileControll::GetCurrentWeaponData() const {
  return TankModePlayerDataHolder::Instance().singleplayerData->currentWeapon;
}

std::pair<ProjectileType, ProjectileType> TankModeLevelProjectileControll::GetProjectilesInSlots() const {
  auto& slots = Logic::Global::GameMode::TankMode::TankModeManager::TankModel().CurrentWeapon()->EquippedProjectiles();
  return {slots[0].Projectile().value_or(emptySlot), slots[1].Projectile().value_or(emptySlot)};
}

void TankModeLevelProjectileControll::UpdatePoolInfo(ProjectileType type, int poolIndex) {
  using namespace Logic::Global;
  isPoolRecharged[poolIndex] = true;
  poolRechargeTime[poolIndex] = poolIndex == 0
                                    ? WeaponDataLoader::instance->GetDefaultProjectileRecharge(GetCurrentWeaponData())
                                    : ProjectileController::instance->GetRechargeByType(type);
  if (auto slot = UiSlot(poolIndex)) slot->ChangeProjectileInSlot(type, poolRechargeTime[poolIndex]);
  poolTypes[poolIndex] = type;
}
