#include "game/enemies/modules/bows/UniversalWeaponBallista.h"

#include "game/combat/part/skin/Bowstring.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponBallista::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                               Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  bowString->InitString(false);
}

void UniversalWeaponBallista::Reset() {
  UniversalWeaponCannon::Reset();
  bowString->ResetString();
  bowString->EnableString();
  bowString->SetBowstringPullMultiplier(1 / shootForceMultiplier);
}

void UniversalWeaponBallista::LoadProjectileToWeapon() {
  UniversalWeaponCannon::LoadProjectileToWeapon();
  bowString->LoadProjectile();
}

void UniversalWeaponBallista::WeaponShoot() {
  UniversalWeaponCannon::WeaponShoot();
  bowString->LaunchProjectile();
}

void UniversalWeaponBallista::OnPartFrozen(WeaponPart& part) {
  if (IsLauncher(part)) bowString->FreezeString();
}

void UniversalWeaponBallista::OnPartUnFrozen(WeaponPart& part) {
  if (IsLauncher(part)) bowString->UnfreezeString();
}

void UniversalWeaponBallista::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  bowString->DisableString();
}

}  // namespace Logic::Weapon::UniversalWeapon
