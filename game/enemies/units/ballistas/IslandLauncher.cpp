/*
 * Takes one projectile at a time from the pool to its launch. PrepareShot is meant to be called
 * again and again: a call loads, aims or turns, and the state left in `projectile` and
 * AngleToRotate picks the next step. Fire and TossHarpoon empty `projectile` as they let it go, so
 * the next PrepareShot loads again. TuckBehind saves the sprite's depth in fields that Untucking
 * then copies.
 */
#include "game/enemies/units/ballistas/IslandLauncher.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Weapon::Ballista {

// A continue may have taken it away in mid-shot, and given what it had loaded back to the pool.
void IslandLauncher::SpawnWeapon() {
  // A projectile that still hangs below this launcher is kept and needs no new loading. For one
  // that has gone elsewhere just the reference is dropped, since it is no longer ours to fire.
  if (projectile && !projectile->transform.IsBelow(transform)) projectile = nullptr;
  delayStarted = false;
  EnemyBallistaBase::SpawnWeapon();
}

bool IslandLauncher::PrepareShot(float turn, bool needInvert) {
  if (!projectile) {
    LoadProjectileToCatapult();
  } else if (AngleToRotate == noAim) {
    GetNextAIAimDistance(needInvert);
    SetCharacterAnimationTime();
  } else if (!CheckSpoonRotation()) {
    TurnLauncherBy(turn);
  } else {
    return true;
  }
  return false;
}

void IslandLauncher::LoadProjectileToCatapult() {
  projectile = BorrowProjectileFromPool(ProjectileType::None);
  delayStarted = false;
  // If the pool gives none, `projectile` stays null and the next PrepareShot tries again.
  if (projectile) projectile->SpawnProjectileAtCatapult(GameSide(), projectilePosition, projectileScaleFactor);
}

void IslandLauncher::HideInBarrel() {
  if (projectile) projectile->object.SetActive(false);
}

void IslandLauncher::TuckBehind(Ref<WeaponPart> front) {
  spriteProjectile = projectile ? projectile->GetBelow<SpriteRenderer>(Inactive::Include) : nullptr;
  if (spriteProjectile) {
    defaultSortingLayerName = spriteProjectile->sortingLayer;
    defaultSortingOrder = spriteProjectile->order;
    spriteProjectile->sortingLayer = "CatapultPart";
    // Just behind the front part: if that has order 5, the projectile gets 4. With no front part
    // it goes to -100.
    spriteProjectile->order = front ? front->GetSpriteRenderer()->order - 1 : -100;
  }
  if (projectile && projectile->transform.ChildCount() > 0) projectile->transform.Child(0)->object.SetActive(false);
}

std::function<void()> IslandLauncher::Untucking() const {
  // The values are copied, so the function restores this sprite even if another projectile has
  // been tucked since. It must be made after TuckBehind.
  return [look = spriteProjectile, layer = defaultSortingLayerName, order = defaultSortingOrder] {
    if (!look) return;
    look->sortingLayer = layer;
    look->order = order;
  };
}

void IslandLauncher::GetProjectileData(float& mass, float& scale) {
  if (!projectile) return EnemyBallistaBase::GetProjectileData(mass, scale);
  mass = projectile->GetBody()->Mass();
  scale = projectile->GetBody()->GravityScale();
}

void IslandLauncher::SetCharacterAnimationTime() {
  for (const auto& man : weaponCharacters) man->SetCharacterAnimationTime(AngleToRotate);
}

void IslandLauncher::Fire(float powerFactor) {
  // Emptied first, so a second call finds nothing and returns.
  Ref<Projectile::BaseProjectile> fired = std::exchange(projectile, nullptr);
  if (!fired) return;
  // HideInBarrel may have switched it off.
  fired->object.SetActive(true);
  TellOperatorsOfShot();
  InitializeProjectile(fired);
  fired->Shoot(Vector2(fired->transform.Right()) * (ShootPower * powerFactor), true);
}

void IslandLauncher::FireFromBarrel() {
  if (!projectile) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, projectilePosition->Position(), 3.0f);
  Fire();
}

bool IslandLauncher::TossHarpoon(float speed, float torque) {
  if (!projectile || CatapultName() != "Enemy_island_ball_3") return false;
  std::exchange(projectile, nullptr)->ProjectileFallAfterDestor({0, speed}, torque, true);
  return true;
}

}  // namespace Logic::Weapon::Ballista
