/*
 * Aims and fires a plain ballista on top of IslandLauncher. OnFrame starts ShootDelay once the aim
 * is met, and that calls Shoot after its waits. A loaded bolt is tucked behind frontLauncher, and
 * is untucked after a shot or when it is freed.
 */
#include "game/enemies/units/ballistas/Enemy_Island_Ballista.h"

#include "game/combat/part/skin/Bowstring.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Weapon::Ballista {

void Enemy_Island_Ballista::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                             ::WeaponController& controller) {
  bowString = projectilePosition->Get<Bowstring>();
  IslandLauncher::InitializeWeapon(projectileControl, controller);
  frontLauncher = projectilePosition->GetAbove<WeaponPart>(Inactive::Include);
}

void Enemy_Island_Ballista::SpawnWeapon() {
  IslandLauncher::SpawnWeapon();
  HoldLauncher(20000);
}

void Enemy_Island_Ballista::OnFrame() {
  // PrepareShot stands after the view test, so the ballista does not aim out of view.
  if (MayWork() && IsWeaponInsideCameraView(0) && PrepareShot() && !delayStarted) StartRoutine(ShootDelay());
}

void Enemy_Island_Ballista::LoadProjectileToCatapult() {
  IslandLauncher::LoadProjectileToCatapult();
  TuckBehind(frontLauncher);
}

Routine Enemy_Island_Ballista::ShootDelay() {
  delayStarted = true;
  co_await While([this] { return IsFrozen(); });
  co_await Seconds(0.75f);
  // Asked again because a freeze may have come during the 0.75 seconds, which run on regardless.
  co_await While([this] { return IsFrozen(); });
  if (!isDestroyed) Shoot();
}

void Enemy_Island_Ballista::Shoot() {
  IslandLauncher::Shoot();
  SoundsManager::PlaySound("PlayerBallista_Shoot");
  if (!projectile) return;
  Fire();
  CallAfter(0.1f, Clock::Real, Untucking());  // when it has left the bow
}

void Enemy_Island_Ballista::FreeLoadedCatapult() {
  if (!projectile) return;
  // The second pair of brackets runs the returned action at once, where Shoot hands it to
  // CallAfter.
  Untucking()();
  if (TossHarpoon(forceHarpoonAfterDestroy, forceTorque)) return;
  Ref<Projectile::BaseProjectile> bolt = std::exchange(projectile, nullptr);
  // With the default shootOffset of 0.3 the push is 0.075 of ShootPower.
  bolt->Shoot(Vector2(bolt->transform.Right()) * (ShootPower * shootOffset * 0.25f), true);
}

void Enemy_Island_Ballista::WeaponDestroyed() {
  IslandLauncher::WeaponDestroyed();
  LetLauncherFall();
}

}  // namespace Logic::Weapon::Ballista
