/*
 * Works a drum that fires several arrows from one aim. OnFrame picks an aim, lets the gunner's
 * clip turn the drum to it, then calls StartFire; from there ShootArrow loads and fires the arrows
 * one by one. While isShooting is set, OnFrame only holds the gunner's pose. A frozen drum pauses
 * its clip, and with it the volley.
 */
#include "game/enemies/units/ballistas/Enemy_Island_Ballista_4.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/ballistas/Island_Ball_4_Launcher.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::Ballista {

void Enemy_Island_Ballista_4::OnCreated() {
  launcher = ballistaLauncher->Get<Island_Ball_4_Launcher>();
  launcherPart = ballistaLauncher->Get<WeaponPart>();
}

void Enemy_Island_Ballista_4::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                               ::WeaponController& controller) {
  EnemyIslandHarpoon::InitializeWeapon(projectileControl, controller);
  launcher->WeaponInitialized();
}

void Enemy_Island_Ballista_4::SpawnWeapon() {
  EnemyIslandHarpoon::SpawnWeapon();
  // The drawn arrows may still wear the frozen look from before the respawn.
  ThawArrows();
  delayStarted = isShooting = false;
  ballistaLauncher->Get<Animator>()->SetEnabled(true);
  ballistaLauncher->Get<Body>()->SetMass(35);
}

void Enemy_Island_Ballista_4::GetProjectileData(float& mass, float& scale) {
  mass = 2;
  scale = 4;
}

void Enemy_Island_Ballista_4::OnFrame() {
  if (Time::scale == 0) return;
  // Stands before MayWork, so the gunner keeps the pose of the volley even when that says no.
  if (isShooting) return FirstOperator()->SetCharacterAnimationTime(shootAngleToRotate);
  if (!MayWork()) return;
  if (AngleToRotate == noAim) return GetNextAIAimDistance(false);
  if (!CheckSpoonRotation()) return FirstOperator()->SetCharacterAnimationTime(AngleToRotate);
  // The first frame on aim sets the flag and goes on; later ones leave here.
  if (std::exchange(delayStarted, true)) return;
  launcher->StartFire();
  isShooting = true;
  // A copy, so the gunner's pose does not follow later changes of AngleToRotate.
  shootAngleToRotate = AngleToRotate;
}

// The drum's clip runs on in a wreck.
void Enemy_Island_Ballista_4::ShootArrow(int /*slot*/) {
  if (isDestroyed) return;
  if (!projectile) LoadProjectileToCatapult();
  // Tested again, since loading may fail; that arrow is then left out.
  if (projectile) Shoot();
}

void Enemy_Island_Ballista_4::OnPartFrozen(WeaponPart& part) {
  if (&part == launcherPart.Get())
    for (const Ref<SceneObject>& arrow : launcherArrows) FrozenLook::AddTo(*arrow);
  // Asks for the drum's own state, whichever part the call is about, so a drum that is still
  // frozen is paused again.
  if (launcherPart->IsFrozen()) {
    launcher->PauseAnimation();
    launcherPart->SetPartStatic();
    SoundsManager::StopSound("Ballista_4_Rotation");
  }
  EnemyIslandHarpoon::OnPartFrozen(part);
}

void Enemy_Island_Ballista_4::OnPartUnFrozen(WeaponPart& part) {
  if (&part == launcherPart.Get()) ThawArrows();
  if (!launcherPart->IsFrozen()) {
    launcher->UnpauseAnimation();
    // The counterpart of SetPartStatic in OnPartFrozen.
    launcherPart->ResetRigidbody();
  }
  EnemyIslandHarpoon::OnPartUnFrozen(part);
}

void Enemy_Island_Ballista_4::ThawArrows() {
  for (const Ref<SceneObject>& arrow : launcherArrows) FrozenLook::RemoveFrom(*arrow);
}

}  // namespace Logic::Weapon::Ballista
