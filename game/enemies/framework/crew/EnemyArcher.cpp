/*
 * Passes the unit's upgrade level and stupid flag on to the archers and spearmen of its crew,
 * around the work of EnemyCharacter. The level goes in before the base spawn resets the crew, the
 * flag after the base has started its AI.
 */
#include "game/enemies/framework/crew/EnemyArcher.h"

#include "game/characters/aiming/Single_Archer.h"
#include "game/characters/aiming/Single_Spearman.h"

namespace Logic::Weapon::Archer {

// The callback is a template parameter because it receives each shooter as its own class: a lambda
// taking auto& is compiled once for each of the two.
template <class Call>
static void EachShooter(const std::vector<Ref<Character::CharacterBase>>& crew, Call call) {
  // Characters of other kinds, and null references, fail both casts and are skipped.
  for (const auto& character : crew) {
    if (auto* archer = dynamic_cast<Character::Single_Archer*>(character.Get())) call(*archer);
    if (auto* spearman = dynamic_cast<Character::Single_Spearman*>(character.Get())) call(*spearman);
  }
}

// Their clothes add to the health that the reset gives them.
void EnemyArcher::SpawnWeapon() {
  EachShooter(characters, [this](auto& shooter) { shooter.SetUpgradeState(CatapultUpgrade()); });
  EnemyCharacter::SpawnWeapon();
}

void EnemyArcher::StartWeaponAI() {
  EnemyCharacter::StartWeaponAI();
  EachShooter(characters, [this](auto& shooter) { shooter.SetEnemyStupid(WeaponIsStupid()); });
}

}  // namespace Logic::Weapon::Archer
