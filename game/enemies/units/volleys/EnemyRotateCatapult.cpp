/*
 * Supplies the steps that the turn cycle of EnemyRotateBase leaves open: stones come from the
 * level's shared AI pool, and a turn begins with a sound and the crew's pull.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/volleys/EnemyRotateBase.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Weapon::Rotate {

// A wheel of spoons that throws the level's common stones.
class EnemyRotateCatapult : public EnemyRotateBase {
  FIELDS(EnemyRotateCatapult, EnemyRotateBase)

 protected:
  bool IsCrewDancing() const override;
  Ref<Projectile::BaseProjectile> BorrowProjectile() override;
  void StartShooting() override;
};

bool EnemyRotateCatapult::IsCrewDancing() const {
  // One man in a forced animation holds back both loading and the start of a turn. Empty places in
  // the crew are skipped.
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
