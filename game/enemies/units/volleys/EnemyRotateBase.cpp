/*
 * Drives an enemy wheel through a repeating cycle: a cooldown, the loading of the spoons, and one
 * turn in which they throw. The flags IsRecharged, ProjectilesLoaded and ShootingStarted hold the
 * stage, and OnFrame takes at most one step a frame. During the turn ShootStep empties the spoons,
 * and WeaponShooted clears the flags and starts the next cooldown. The throws of a turn share the
 * force that BeginTurn draws.
 */
#include "game/enemies/units/volleys/EnemyRotateBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::Rotate {

void EnemyRotateBase::SpawnWeapon() {
  RotateCatapultBase::SpawnWeapon();
  IsRecharged = ProjectilesLoaded = ShootingStarted = false;
  animatorController->SetEnabled(false);
  object.SetActive(true);
}

void EnemyRotateBase::StartWeaponAI() {
  IsRecharged = false;
  GetNextShootRechargeTime();
}

void EnemyRotateBase::GetNextShootRechargeTime() {
  ShootRechargeTime = ScaledRechargeTime(DrawCooldown());
  StartRoutine(WeaponRechareProcess());
}

Routine EnemyRotateBase::WeaponRechareProcess() {
  co_await Seconds(ShootRechargeTime);
  // A wheel wrecked during the wait stays unrecharged.
  if (!isDestroyed) IsRecharged = true;
}

void EnemyRotateBase::OnFrame() {
  if (Time::scale == 0 || !IsRecharged || !IsWeaponActive() || isDestroyed || IsCrewDancing()) return;
  bool isBlocked = IsBlocked();
  // Speed 0 holds the clip in its present pose, so a turn stopped halfway goes on from there once
  // the block lifts.
  animatorController->speed = isBlocked ? 0 : 1;
  if (isBlocked) return;
  if (!ProjectilesLoaded) return LoadProjectiles();
  if (!ShootingStarted) StartShooting();
}

// One frozen spoon or a frozen shaft is enough to stop the wheel, but the crew stops it only when
// each man is killed, frozen or inactive. An empty crew also counts as blocked, for all_of is true
// of an empty list.
bool EnemyRotateBase::IsBlocked() const {
  auto isJammed = [](const Ref<SceneObject>& spoon) { return spoon->Get<WeaponPart>()->IsFrozen(); };
  auto isOut = [](const auto& man) { return man->IsKilled() || man->IsFrozen() || !man->object.IsActive(); };
  return std::ranges::any_of(launchers, isJammed) || std::ranges::all_of(weaponCharacters, isOut) ||
         rotateVal->IsFrozen();
}

void EnemyRotateBase::LoadProjectiles() {
  for (size_t slot = 0; slot < loadedProjectiles.size(); slot++) {
    if (!isLauncherEnabled[slot]) continue;
    loadedProjectiles[slot] = BorrowProjectile();
    if (!loadedProjectiles[slot]) continue;
    loadedProjectiles[slot]->SpawnProjectileAtCatapult(GameSide(), projectilePositions[slot], projectileScaleFactor);
    // Set only once a slot has really been filled. If the pool gives nothing, OnFrame tries again
    // in the next frame.
    ProjectilesLoaded = true;
  }
}

void EnemyRotateBase::BeginTurn() {
  ShootingStarted = true;
  animatorController->SetEnabled(true);
  DrawShootForce();
  animatorController->Play("", 0, 0);
}

void EnemyRotateBase::DrawShootForce() {
  shootForce = GameMath::GetCatapultShootVector(transform.Position(), projectileScaleFactor, WeaponIsStupid());
}

void EnemyRotateBase::SetCrewPulling() {
  for (const auto& man : weaponCharacters) {
    man->WeaponLoaded();
    man->SetCharacterAnimationTime(
        Random::Shared().Range(GameMath::minAimingSwipeDistance, GameMath::maxAimingSwipeDistance));
  }
}

bool EnemyRotateBase::CanThrow(int spoonIndex) const {
  // A negative index becomes a huge number in the cast and fails the size test, so it needs no
  // check of its own.
  return !isDestroyed && static_cast<size_t>(spoonIndex) < isLauncherEnabled.size() && isLauncherEnabled[spoonIndex];
}

void EnemyRotateBase::ShootStep(int spoonIndex) {
  if (!CanThrow(spoonIndex)) return;
  // A vector shorter than 1 counts as no force, and a new one is drawn.
  if (shootForce.Length() < 1) DrawShootForce();
  // The slot is emptied before the throw, so a second call for the same spoon finds nothing to
  // shoot.
  Ref<Projectile::BaseProjectile> thrown = std::exchange(loadedProjectiles[spoonIndex], nullptr);
  if (!thrown) return;
  InitializeProjectile(thrown);
  thrown->Shoot(shootForce, true);
  // There may be fewer men than spoons: with two men, spoon 2 throws without anyone's gesture.
  if (spoonIndex < std::ssize(weaponCharacters)) weaponCharacters[spoonIndex]->WeaponShooted();
}

void EnemyRotateBase::WeaponShooted() {
  if (isDestroyed) return;
  animatorController->SetEnabled(false);
  IsRecharged = ProjectilesLoaded = ShootingStarted = false;
  GetNextShootRechargeTime();
}

}  // namespace Logic::Weapon::Rotate
