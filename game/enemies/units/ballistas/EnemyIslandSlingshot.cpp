/*
 * Runs a slingshot through aiming, firing and reloading. OnFrame takes one step a frame: it picks
 * an aim, turns the launcher towards it, and once there starts StartShoot, which fires, waits and
 * loads again. The gear winds with each loading and springs back at the shot. The hydraulics are
 * on from the spawn until a bubble or destruction switches them off.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/units/ballistas/Enemy_Island_Ballista.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Ballista {

// A slingshot on a hydraulic arm. It comes loaded, and winds itself up again a second after each shot.
class EnemyIslandSlingshot : public Enemy_Island_Ballista {
 public:
  Ref<SceneObject> gear;
  Ref<Transform> overrideProjectilePosition;  // its pouch
  Ref<SliderJoint> hydraulics;
  FIELDS(EnemyIslandSlingshot, Enemy_Island_Ballista, gear, overrideProjectilePosition, hydraulics)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void OnBubbleStateChanged(bool state) override;

  void OnFrame() override;

 private:
  Routine StartShoot();

  // Kept so that a shot or the weapon's destruction can stop a winding that still runs.
  Tween gearRotationTween;
};

void EnemyIslandSlingshot::SpawnWeapon() {
  Enemy_Island_Ballista::SpawnWeapon();
  ballistaLauncher->Get<Body>()->SetMass(100);
  hydraulics->SetEnabled(true);
  Helper::CreateScreenGrid();
  LoadProjectileToCatapult();
}

void EnemyIslandSlingshot::LoadProjectileToCatapult() {
  if (isDestroyed) return;
  projectilePosition = overrideProjectilePosition;
  Enemy_Island_Ballista::LoadProjectileToCatapult();
  gearRotationTween = RotateTo(gear->transform, 40, 0.5f);
  if (spriteProjectile) spriteProjectile->order = -3797;
  // Loading may leave no projectile, and Child(0) needs at least one child.
  if (projectile && projectile->transform.ChildCount() > 0) projectile->transform.Child(0)->object.SetActive(true);
}

void EnemyIslandSlingshot::OnFrame() {
  if (!MayWork()) return;
  SetCharacterAnimationTime();
  // Tested before the rotation, since noAim is no angle to turn to. The return leaves the first
  // turn to a later frame.
  if (AngleToRotate == noAim) return GetNextAIAimDistance(true);
  if (!CheckSpoonRotation()) return TurnLauncherBy(0.75f);
  if (!delayStarted) StartRoutine(StartShoot());
}

Routine EnemyIslandSlingshot::StartShoot() {
  delayStarted = true;
  // The wait comes before the test, because the weapon can be wrecked while it is frozen.
  co_await While([this] { return IsFrozen(); });
  if (isDestroyed) co_return;
  SoundsManager::PlaySound("SlingshotFire");
  Shoot();
  co_await Seconds(1);
  co_await While([this] { return IsFrozen(); });
  // No test for a wreck is needed here: the method makes it itself.
  LoadProjectileToCatapult();
}

void EnemyIslandSlingshot::Shoot() {
  Enemy_Island_Ballista::Shoot();
  // Killed before the angle is set, or the tween's next step would move the gear off 0 again.
  gearRotationTween.Kill();
  gear->transform.SetAngle(0);
}

void EnemyIslandSlingshot::OnBubbleStateChanged(bool state) {
  Enemy_Island_Ballista::OnBubbleStateChanged(state);
  // The end of a bubble does not switch the hydraulics on again; SpawnWeapon does.
  if (state) hydraulics->SetEnabled(false);
}

void EnemyIslandSlingshot::WeaponDestroyed() {
  Enemy_Island_Ballista::WeaponDestroyed();
  hydraulics->SetEnabled(false);
  gearRotationTween.Kill();
}

}  // namespace Logic::Weapon::Ballista
