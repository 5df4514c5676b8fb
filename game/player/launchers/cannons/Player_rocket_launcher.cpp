/*
 * Derives a rocket's launch force from the pull, and previews its path with the engine taken into
 * account.
 */
#include "game/player/launchers/cannons/Player_rocket_launcher.h"

#include "game/data/tuning/GameMath.h"
#include "game/projectiles/rockets/PlayerRocketProjectile.h"

namespace Logic::Weapon::Cannon {

void Player_rocket_launcher::GetShootDistance() {
  SetPower(shootPowerMultiplier * PowerOfPull(GameMath::playerCannonMinShootPower, GameMath::playerCannonPowerCoef,
                                              GameMath::playerCannonMaxShootPower));
  // Only the length is bounded, the direction stays. With the default bounds 1800 becomes 1600 and
  // 60 becomes 100.
  shootPower = shootPower.Normalized() * std::clamp(shootPower.Length(), overrideMinShootForce, overrideMaxShootForce);
}

void Player_rocket_launcher::Aiming(Vector2 shootVector) {
  if (!CanPreview(projectile)) return;
  auto rocket = projectile->Get<Projectile::PlayerRocketProjectile>();
  // A throw too weak to start the engine is previewed with an infinite delay, as plain flight.
  bool willIgnite = rocket && shootVector.Length() > rocket->magnitudeForEnableEngine;
  ShowPlainDots(Flight(*projectile->GetBody(), projectilePosition->Position(), shootVector, 180, 20,
                       willIgnite ? rocket->delayToActiveEngine : INFINITY));
}

}  // namespace Logic::Weapon::Cannon
