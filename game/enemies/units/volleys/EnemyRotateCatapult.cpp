#include "game/enemies/units/volleys/EnemyRotateCatapult.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Weapon::Rotate {

bool EnemyRotateCatapult::IsCrewDancing() const {
  return std::ranges::any_of(weaponCharacters, [](const auto& man) { return man && man->IsPlayingForcedAnim(); });
}

Ref<Projectile::BaseProjectile> EnemyRotateCatapult::BorrowProjectile() {
  return LevelProjectileControl()->GetProjectileFromAIPool();
}

void EnemyRotateCatapult::StartShooting() {
  BeginTurn();
  SoundsManager::PlaySound("EnemyTwoSpoon_Shoot");
  SetCrewPulling();
}

}  // namespace Logic::Weapon::Rotate
