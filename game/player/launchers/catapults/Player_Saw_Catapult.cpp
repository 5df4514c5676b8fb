#include "game/player/launchers/catapults/Player_Saw_Catapult.h"

#include "game/characters/CharacterBase.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/props/CannonShootForceIndicator.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon::Catapult {

void Player_Saw_Catapult::SpawnWeapon() {
  PlayerCatapultBase::SpawnWeapon();
  modules = chargeEffect->GetAllBelow<ParticleSystem>(Inactive::Include);
  SetEmissionState(false);
}

void Player_Saw_Catapult::SetEmissionState(bool state) {
  for (const Ref<ParticleSystem>& sparks : modules) sparks->emitting = state;
}

void Player_Saw_Catapult::LoadProjectileToCatapult(int spoonIndex) {
  PlayerCatapultBase::LoadProjectileToCatapult(spoonIndex);
  if (!projectiles[0]) return;
  indicator->ActivateIndicator();
  SetEmissionState(true);
  for (const auto& character : weaponCharacters) character->WeaponLoaded();
}

Vector2 Player_Saw_Catapult::ShootVector() const {
  return GameMath::GetDoubleCatapultShootVector(GameSide(), aimingDistance, projectileScaleFactor, false);
}

void Player_Saw_Catapult::Aiming() {
  Aiming(ShootVector());
  if (auto* saw = dynamic_cast<Projectile::SawSimpleProjectile*>(projectiles[0].Get()))
    ProjectileChargeState(saw->GetChargeState());
}

void Player_Saw_Catapult::ProjectileChargeState(float value) {
  for (const Ref<ParticleSystem>& sparks : modules) sparks->rate = std::floor(value * 38 + 2);
  indicator->SetIndicatorLength(value);
}

void Player_Saw_Catapult::Shoot(int spoonIndex) {
  if (projectiles[0]) ThrowAndAnnounce(ShootVector(), RegisterShotToStatistic(), shotSound);
  indicator->DeactivateIndicator();
  PlayerCatapultBase::Shoot(spoonIndex);
  SetEmissionState(false);
  TellCrewOfShot();
}

void Player_Saw_Catapult::FreeLoadedCatapult() {
  PlayerCatapultBase::FreeLoadedCatapult();
  SetEmissionState(false);
  TellCrewOfShot();
}

}  // namespace Logic::Weapon::Catapult
