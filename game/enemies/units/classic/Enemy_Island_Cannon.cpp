/*
 * Fires single shells from a hand-aimed cannon. OnFrame takes one step a frame: it loads a hidden
 * shell, picks an aim, turns the launcher until it is there and then starts ShootDelay, which ends
 * in Shoot. The projectile reference marks a loaded cannon, and delayStarted keeps the routine
 * from being started twice for one shell.
 */
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::Ballista {

void Enemy_Island_Cannon::SpawnWeapon() {
  EnemyBallistaBase::SpawnWeapon();
  delayStarted = false;  // a continue may have taken it away in mid-shot
  HoldLauncher(20000, barrelMass);
  DelayFirstShot(DelayAfterStartShooting, canShootTime);
}

void Enemy_Island_Cannon::StartWeaponAI() {
  EnemyBallistaBase::StartWeaponAI();
  TellArchersWhetherToMiss();
}

void Enemy_Island_Cannon::OnFrame() {
  if (!canShoot || !MayWork() || !IsWeaponInsideCameraView(0) || Time::game < canShootTime) return;
  if (!projectile) return LoadProjectileToCatapult();
  if (AngleToRotate == noAim) {
    GetNextAIAimDistance(false);
    return SetCharacterAnimationTime();
  }
  if (!CheckSpoonRotation()) return TurnLauncherBy(0.75f);
  if (!delayStarted) StartRoutine(ShootDelay());
}

void Enemy_Island_Cannon::LoadProjectileToCatapult() {
  projectile = BorrowProjectileFromPool(projectileType);
  // Cleared even if the pool has nothing to give; OnFrame then simply tries again on its next
  // pass.
  delayStarted = false;
  if (!projectile) return;
  projectile->SpawnProjectileAtCatapult(GameSide(), projectilePosition, projectileScaleFactor);
  projectile->object.SetActive(false);
}

void Enemy_Island_Cannon::GetProjectileData(float& mass, float& scale) {
  // Before loading there is no shell to measure, so the base class answers.
  if (!projectile) return EnemyBallistaBase::GetProjectileData(mass, scale);
  mass = projectile->GetBody()->Mass();
  scale = projectile->GetBody()->GravityScale();
}

void Enemy_Island_Cannon::SetCharacterAnimationTime() {
  for (const auto& man : weaponCharacters) man->SetCharacterAnimationTime(AngleToRotate);
}

Routine Enemy_Island_Cannon::ShootDelay() {
  delayStarted = true;
  co_await Seconds(0.3f);
  // A launcher frozen during the pause, or an operator who dances, holds back the shot rather than
  // cancelling it.
  co_await While([this] { return IsLauncherFrozen() || IsFirstOperatorDancing(); });
  if (!isDestroyed) Shoot();
}

void Enemy_Island_Cannon::Shoot() {
  if (projectile) {
    EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, projectilePosition->Position(), 3.0f);
    // The direction is read from the shell here, before FireShell empties the reference.
    FireShell(projectile->transform.Right());
  }
  SoundsManager::PlaySound("EnemyCannon_Shoot");
  EnemyBallistaBase::Shoot();
}

// Needs a loaded shell, as it uses it unchecked. Emptying projectile makes OnFrame load the next
// one.
void Enemy_Island_Cannon::FireShell(Vector2 direction) {
  Ref<Projectile::BaseProjectile> shell = std::exchange(projectile, nullptr);
  shell->object.SetActive(true);
  TellOperatorsOfShot();
  InitializeProjectile(shell);
  shell->Shoot(direction * ShootPower, true);
}

// One who lost his barrel while he was frozen flees now.
void Enemy_Island_Cannon::OnCharacterUnFrozen() {
  // An active launcher means that the barrel is still there, so the gunner stays; a dead one can't
  // flee.
  if (ballistaLauncher->IsActive() || weaponCharacters.empty() || weaponCharacters.front()->IsKilled()) return;
  weaponCharacters.front()->EscapingProcess();
}

void Enemy_Island_Cannon::WeaponDestroyed() {
  EnemyBallistaBase::WeaponDestroyed();
  // Given the same mass that HoldLauncher received at the spawn.
  LetLauncherFall(barrelMass);
}

}  // namespace Logic::Weapon::Ballista
