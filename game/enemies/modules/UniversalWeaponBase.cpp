#include "game/enemies/modules/UniversalWeaponBase.h"

#include "game/core/events/EventManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBase::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                           Ref<IUniversalWeaponBase> stageBase) {
  projectileControll = controll;
  baseController = stageBase;
}

void UniversalWeaponBase::Reset() { isDestroyed = weaponIsActive = weaponisRecharged = false; }

void UniversalWeaponBase::OnEnabled() { EventManager::continueLevel.Add(this, &UniversalWeaponBase::LevelContinued); }
void UniversalWeaponBase::OnDisabled() {
  EventManager::continueLevel.Remove(this, &UniversalWeaponBase::LevelContinued);
}

void UniversalWeaponBase::OnFrame() {
  if (isDestroyed || baseController->IsGameEnded()) return;
  if (CheckLauncherDestroyed()) return WeaponDestroyed();
  if (weaponIsActive && weaponisRecharged && Time::scale != 0 &&
      baseController->GetWeaponGeneric().IsWeaponInsideCameraView(0))
    Work();
}

void UniversalWeaponBase::StartWeaponShooting(bool isFastShoot) {
  weaponIsActive = true;
  StartWeaponRecharge(isFastShoot);
}

void UniversalWeaponBase::StartWeaponRecharge(bool isFastShoot) {
  weaponRechargeRoutine.Stop();
  weaponisRecharged = false;
  float seconds = Random::Shared().Range(minRechargeTime, maxRechargeTime);
  seconds *= WeaponDataLoader::instance->GetShootSpeedMultiplier(Enemy().CatapultName(), Enemy().CatapultUpgrade());
  if (isFastShoot) seconds = 0.05f;
  weaponRechargeRoutine = StartRoutine(Recharge(seconds));
  baseController->OnWeaponRechargeStarted(*this, seconds, isFastShoot);
}

Routine UniversalWeaponBase::Recharge(float seconds) {
  co_await Seconds(seconds);
  weaponisRecharged = true;
  baseController->OnWeaponRecharged(*this);
}

void UniversalWeaponBase::WeaponDestroyed() {
  if (isDestroyed) return;
  isDestroyed = true;
  StopWeaponShooting();
  FreeLoadedWeapon();
}

const IEnemyWeapon& UniversalWeaponBase::Enemy() const {
  return dynamic_cast<IEnemyWeapon&>(baseController->GetWeaponGeneric());
}

}  // namespace Logic::Weapon::UniversalWeapon
