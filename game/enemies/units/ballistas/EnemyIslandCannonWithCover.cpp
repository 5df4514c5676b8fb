#include "game/enemies/units/ballistas/EnemyIslandCannonWithCover.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Ballista {

static bool IsJammed(const WeaponPart& part) { return part.IsFrozen() || part.IsDestroyed(); }

void EnemyIslandCannonWithCover::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                                  ::WeaponController& controller) {
  IslandLauncher::InitializeWeapon(projectileControl, controller);
  shutterWorking = false;
  shutterPart = shutterJoint->Get<WeaponPart>();
}

void EnemyIslandCannonWithCover::SpawnWeapon() {
  shutterWorking = false;
  IslandLauncher::SpawnWeapon();
  ballistaLauncher->Get<HingeJoint>()->useLimits = false;
  HoldLauncher(10000);
  // Its last life may have ended with the shutter open or frozen.
  shutterJoint->motor = shutterClosing;
  shutterJoint->useMotor = true;
}

void EnemyIslandCannonWithCover::OnFrame() {
  if (MayWork() && IsWeaponInsideCameraView(0) && PrepareShot() && !shutterWorking) StartRoutine(OpenShutter());
}

void EnemyIslandCannonWithCover::LoadProjectileToCatapult() {
  IslandLauncher::LoadProjectileToCatapult();
  HideInBarrel();
}

Routine EnemyIslandCannonWithCover::OpenShutter() {
  auto isHeldUp = [this] { return IsJammed(*shutterPart) || IsJammed(*cannonPart); };
  shutterWorking = true;
  co_await Seconds(0.4f);
  co_await While(isHeldUp);
  if (isDestroyed) co_return;
  shutterJoint->motor = shutterOpening;
  co_await Seconds(0.5f);
  co_await While(isHeldUp);
  co_await While([this] { return IsFirstOperatorDancing(); });
  if (isDestroyed) co_return;
  Shoot();
  co_await Seconds(0.2f);
  co_await While(isHeldUp);
  if (isDestroyed) co_return;
  shutterJoint->motor = shutterClosing;
  shutterWorking = false;
}

void EnemyIslandCannonWithCover::Shoot() {
  FireFromBarrel();
  SoundsManager::PlaySound("CannonShoot");
  IslandLauncher::Shoot();
}

void EnemyIslandCannonWithCover::OnPartFrozen(WeaponPart& /*part*/) {
  if (IsJammed(*shutterPart)) shutterJoint->useMotor = false;
}

void EnemyIslandCannonWithCover::OnPartUnFrozen(WeaponPart& /*part*/) {
  if (!IsJammed(*shutterPart)) shutterJoint->useMotor = true;
}

void EnemyIslandCannonWithCover::WeaponDestroyed() {
  IslandLauncher::WeaponDestroyed();
  ballistaLauncher->Get<HingeJoint>()->useLimits = true;
  LetLauncherFall();
}

}  // namespace Logic::Weapon::Ballista
