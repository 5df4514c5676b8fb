/*
 * Shoots a cannon through a shutter that is driven by a hinge motor. OnFrame starts OpenShutter
 * once a shot is prepared, and that routine opens, fires and closes, with shutterWorking keeping a
 * second one from starting. Freezing the shutter cuts its motor, and thawing brings it back.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/ballistas/IslandLauncher.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::Ballista {

// A cannon behind a shutter that opens for each shot. Without the shutter it fires no more.
class EnemyIslandCannonWithCover : public IslandLauncher {
 public:
  Ref<HingeJoint> shutterJoint;
  Ref<WeaponPart> cannonPart;
  FIELDS(EnemyIslandCannonWithCover, IslandLauncher, shutterJoint, cannonPart)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;

  void OnFrame() override;

 private:
  // The same speed and torque both ways, with only the sign of the speed turned round.
  static constexpr JointMotor shutterOpening{200, 20000}, shutterClosing{-200, 20000};
  Routine OpenShutter();

  bool shutterWorking = false;
  Ref<WeaponPart> shutterPart;
};

// A frozen part thaws in time, but a destroyed one stays jammed, so a wait on this can last for
// the rest of the life.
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
  // The launcher's hinge turns without limits during the fight, and WeaponDestroyed puts them
  // back.
  ballistaLauncher->Get<HingeJoint>()->useLimits = false;
  HoldLauncher(10000);
  // Its last life may have ended with the shutter open or frozen.
  shutterJoint->motor = shutterClosing;
  shutterJoint->useMotor = true;
}

void EnemyIslandCannonWithCover::OnFrame() {
  // PrepareShot comes before the shutterWorking test, so it goes on running while the shutter
  // moves.
  if (MayWork() && IsWeaponInsideCameraView(0) && PrepareShot() && !shutterWorking) StartRoutine(OpenShutter());
}

void EnemyIslandCannonWithCover::LoadProjectileToCatapult() {
  IslandLauncher::LoadProjectileToCatapult();
  HideInBarrel();
}

Routine EnemyIslandCannonWithCover::OpenShutter() {
  // A jam of the shutter or the cannon holds up each step. If either is destroyed, the routine
  // stays in its next wait and no shot follows.
  auto isHeldUp = [this] { return IsJammed(*shutterPart) || IsJammed(*cannonPart); };
  shutterWorking = true;
  co_await Seconds(0.4f);
  co_await While(isHeldUp);
  // Leaving early keeps shutterWorking true, so a destroyed weapon starts no new round.
  // SpawnWeapon clears it.
  if (isDestroyed) co_return;
  shutterJoint->motor = shutterOpening;
  co_await Seconds(0.5f);
  co_await While(isHeldUp);
  co_await While([this] { return IsFirstOperatorDancing(); });
  if (isDestroyed) co_return;
  Shoot();
  // One undisturbed round takes 0.4 + 0.5 + 0.2 = 1.1 seconds.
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
  // This is called for whichever part froze, so the shutter itself is asked.
  if (IsJammed(*shutterPart)) shutterJoint->useMotor = false;
}

void EnemyIslandCannonWithCover::OnPartUnFrozen(WeaponPart& /*part*/) {
  // A destroyed shutter still counts as jammed, so its motor stays off.
  if (!IsJammed(*shutterPart)) shutterJoint->useMotor = true;
}

void EnemyIslandCannonWithCover::WeaponDestroyed() {
  IslandLauncher::WeaponDestroyed();
  // The limits return before the launcher is let go, so that it falls within them.
  ballistaLauncher->Get<HingeJoint>()->useLimits = true;
  LetLauncherFall();
}

}  // namespace Logic::Weapon::Ballista
