/*
 * Sends in each enemy that has weapon data, checks that a pool holds the projectiles its modules
 * shoot, and then takes it apart to see that it dies and leaves the field. All runs share one
 * fixture, so the special pools are emptied before the next enemy is enlisted.
 */
#include "game/characters/CharacterBase.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "tests/enemies/EnemyTest.h"

using AllEnemies = EnemyTest;

TEST_F(AllEnemies, HaveWhatTheyShootAndCanBeBeaten) {
  for (const Ref<WeaponData>& data : Content::LoadAll<WeaponData>("Weapon Data/Enemy")) {
    const std::string& name = data->prefabPath;
    projectiles->PrepareEnemyProjectilesPool({});  // forgets what the last one shot
    Enlist(name);
    Spawn();
    for (const auto& module : unit->GetAllBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponWithProjectile>()) {
      ProjectileType type = module->projectileSettings.type;
      EXPECT_TRUE(type == ProjectileType::Stone || projectiles->GetSpecialProjectileFromAiPool(name, type))
          << name << " needs the ability SpecialProjectileOnly, and " << ToText(type)
          << " among its data's availableProjectilesToShoot";
    }
    Wait(2.5f);
    // Parts and crew are both dealt with, so the test need not know which of them an enemy's
    // defeat depends on.
    for (const Ref<WeaponPart>& part : unit->weaponParts) Break(*part);
    for (const auto& character : unit->GetAllCharacters()) character->CharacteKilled();
    EXPECT_TRUE(unit->IsDestroyed()) << name;
    Wait(5);
    EXPECT_FALSE(controller->object.IsActive()) << name << " is back in its pool";
  }
}
