#include "game/enemies/units/ballistas/EnemyIslandSlingshot.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Helper.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::Ballista {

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
  if (projectile && projectile->transform.ChildCount() > 0) projectile->transform.Child(0)->object.SetActive(true);
}

void EnemyIslandSlingshot::OnFrame() {
  if (!MayWork()) return;
  SetCharacterAnimationTime();
  if (AngleToRotate == noAim) return GetNextAIAimDistance(true);
  if (!CheckSpoonRotation()) return TurnLauncherBy(0.75f);
  if (!delayStarted) StartRoutine(StartShoot());
}

Routine EnemyIslandSlingshot::StartShoot() {
  delayStarted = true;
  co_await While([this] { return IsFrozen(); });
  if (isDestroyed) co_return;
  SoundsManager::PlaySound("SlingshotFire");
  Shoot();
  co_await Seconds(1);
  co_await While([this] { return IsFrozen(); });
  LoadProjectileToCatapult();
}

void EnemyIslandSlingshot::Shoot() {
  Enemy_Island_Ballista::Shoot();
  gearRotationTween.Kill();
  gear->transform.SetAngle(0);
}

void EnemyIslandSlingshot::OnBubbleStateChanged(bool state) {
  Enemy_Island_Ballista::OnBubbleStateChanged(state);
  if (state) hydraulics->SetEnabled(false);
}

void EnemyIslandSlingshot::WeaponDestroyed() {
  Enemy_Island_Ballista::WeaponDestroyed();
  hydraulics->SetEnabled(false);
  gearRotationTween.Kill();
}

}  // namespace Logic::Weapon::Ballista
