#include "game/enemies/modules/UniversalWeaponWithProjectile.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Helper.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/physics/Physics.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponWithProjectile::LoadProjectileToWeapon() {
  ProjectileType type = projectileSettings.type;
  loadedProjectile = type == ProjectileType::Stone
                         ? projectileControll->GetProjectileFromAIPool()
                         : projectileControll->GetSpecialProjectileFromAiPool(Enemy().CatapultName(), type);
  if (loadedProjectile) {
    loadedProjectile->SpawnProjectileAtCatapult(GameSide::AI, projectileSpawnPosition, projectileSettings.scaleFactor);
    for (const auto& change : projectileSettings.overrideData)
      loadedProjectile->ContactsDetector->damagesData->OverrideData(change);
    loadedProjectile->object.SetActive(false);  // out of sight and reach until the shot
  }
  baseController->OnProjectileSpawnedAtLauncher(*this, loadedProjectile, type);
}

// The pool may have called it back meanwhile, for itself or for another weapon.
bool UniversalWeaponWithProjectile::IsProjectileLoaded() const {
  return loadedProjectile && loadedProjectile->transform.Parent() == projectileSpawnPosition;
}

void UniversalWeaponWithProjectile::Shoot(Vector2 impulse) {
  Ref<Projectile::BaseProjectile> projectile = std::exchange(loadedProjectile, nullptr);
  projectile->object.SetActive(true);
  projectile->Shoot(impulse, true);
  for (const Ref<Character::CharacterBase>& character : weaponCharacters) character->WeaponShooted();
  baseController->OnProjectileShooted(*this, projectile, projectileSettings.type);
}

void UniversalWeaponWithProjectile::FreeLoadedWeapon() {
  if (IsProjectileLoaded()) loadedProjectile->ReturnToPool();
  loadedProjectile = nullptr;
}

bool UniversalWeaponWithProjectile::IsTrajectoryPointInPlayerZone(Vector2 place, Vector2 velocity) const {
  constexpr float step = 1 / 60.0f, longest = 4;
  InfoGameplayController& info = *InfoGameplayController::instance;
  Vector2 gravity = Physics::gravity * loadedProjectile->GetBody()->GravityScale();
  for (float time = 0; time < longest; time += step) {
    Vector2 point = place + velocity * time + gravity * (time * time / 2);
    if (Helper::IsPointInPlayerZone(point)) return true;
    if (point.x < info.HorizontalExtendLeft() || point.y < info.VerticalExtendBottom()) return false;
  }
  return false;
}

}  // namespace Logic::Weapon::UniversalWeapon
