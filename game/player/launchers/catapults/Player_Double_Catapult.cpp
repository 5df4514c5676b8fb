/*
 * Loads two bowls in one draw and throws both at the release. The first stone goes through the
 * base class and slot 0, while the second has its own slot, its own vector and no need of a
 * reload. The second is loaded and thrown only along with a first.
 */
#include "game/player/launchers/catapults/Player_Double_Catapult.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/addons/AdditionalProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"

namespace Logic::Weapon::Catapult {

void Player_Double_Catapult::SpawnWeapon() {
  TankMountable::SpawnWeapon();
  SetSpoonsMass(5);
}

void Player_Double_Catapult::SetSpoonRotation() {
  // The rest angle is read on the first frame of a draw only. From a rest of 40 a drawn angle of
  // 30 gives 10; reading again at 10 would give -20 and the spoon would run away.
  if (!std::exchange(isAiming, true)) spoonDefaultRotation[0] = catapultSpoons[0]->transform.LocalAngle();
  angleToRotateSpoon[0] = spoonDefaultRotation[0] - DrawnAngle();
}

void Player_Double_Catapult::LoadProjectileToCatapult(int spoonIndex) {
  PlayerCatapultBase::LoadProjectileToCatapult(spoonIndex);
  // A whole second stone stays in its bowl when the first is exchanged; a broken one makes room
  // for a new one.
  ForgetIfBroken(additionalProjectile);
  if (projectiles[0] && !additionalProjectile) LoadAdditional();
  HideTrailOfSteel(projectiles[0]);
}

void Player_Double_Catapult::LoadAdditional() {
  additionalProjectile =
      Seat(LevelProjectileControl()->GetAdditionalProjectileFromPlayerPool(), additionalProjectilePosition);
  if (!additionalProjectile) return;
  additionalProjectile->object.SetLayer(Layers::Number("AdditionalPlayerProjectileLayer"));
  additionalProjectile->object.Add<Projectile::AdditionalProjectile>();
  // One step further back, so that it is drawn behind its former order.
  additionalProjectile->Get<SpriteRenderer>()->order--;
}

Vector2 Player_Double_Catapult::ShootVector(bool isAdditional) const {
  return GameMath::GetDoubleCatapultShootVector(GameSide(), aimingDistance, projectileScaleFactor, isAdditional);
}

// Both stones are one shot for the statistics.
void Player_Double_Catapult::Shoot(int spoonIndex) {
  if (projectiles[0]) {
    std::shared_ptr<Global::IShotToken> token = RegisterShotToStatistic();
    ThrowAndAnnounce(ShootVector(false), token, catapultLaunchSound);
    ThrowAdditional(ShootVector(true), token);
  }
  PlayerCatapultBase::Shoot(spoonIndex);
  isAiming = false;
}

void Player_Double_Catapult::ThrowAdditional(Vector2 impulse, const std::shared_ptr<Global::IShotToken>& token) {
  // It may have broken while the spoon was held; then the first stone flies alone.
  ForgetIfBroken(additionalProjectile);
  if (additionalProjectile) EventManager::PlayerShot(this, Throw(additionalProjectile, impulse, token, false), true);
}

void Player_Double_Catapult::FreeLoadedCatapult() {
  PlayerCatapultBase::FreeLoadedCatapult();
  Drop(additionalProjectile);
}

}  // namespace Logic::Weapon::Catapult
