/*
 * Looks up the sprites and health factors of weapon parts in WeaponDataLoader, by weapon, sprite
 * index and upgrade. The free functions do the lookups; the reskinner and scaler classes hand them
 * a part, or the unit that they were built with. Player health first asks whether the level lends
 * a weapon, while the enemy lookups need a unit that is an IEnemyWeapon and have a plain answer
 * for any other. Health factors that are not positive leave here as 1, whereas sprites are passed
 * on as they come.
 */
#include "game/combat/part/skin/LegacyDefaultProviders.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Part {

namespace {
// Missing data reads 0 or -1, and would leave a part without health.
float OneIfMissing(float factor) { return factor > 0 ? factor : 1; }
}  // namespace

// Null both without an InitController and when the override is off, so callers need one test.
Ref<BonusLevelData> LentWeaponLevel() {
  Ref<InitController> game = InitController::instance;
  return game && game->UseBonusLevelOverridedSettings() ? game->LoadBonusLevelData() : nullptr;
}

float PlayerHealthFactor() {
  Ref<BonusLevelData> level = LentWeaponLevel();
  if (!level) return OneIfMissing(WeaponDataLoader::instance->GetPlayerHPMultiplier());
  // The level's upgrade is passed one lower: 3 asks for the multiplier at 2. A level that lends no
  // weapon gives 1, not the factor of the player's own.
  return level->spawnedWeapon ? OneIfMissing(level->spawnedWeapon->GetHPMultiplier(level->weaponUpgrade - 1)) : 1;
}

float PlayerHealthFactor(int weaponIndex) {
  return OneIfMissing(WeaponDataLoader::instance->GetPlayerHPMultiplier(weaponIndex));
}

float EnemyHealthFactor(const Weapon::WeaponGeneric& unit) {
  auto* enemy = dynamic_cast<const IEnemyWeapon*>(&unit);
  // Without a catapult name there is no record to ask for, so the health stays unscaled.
  if (!enemy || enemy->CatapultName().empty()) return 1;
  return OneIfMissing(
      WeaponDataLoader::instance->GetEnemyHPMultiplier(enemy->CatapultName(), enemy->CatapultUpgrade()));
}

Ref<Sprite> OwnedWeaponSprite(int weaponIndex, int spriteIndex) {
  int upgrade = Global::DataManager::instance->GetWeaponUpgrade(weaponIndex);
  return WeaponDataLoader::instance->GetPlayerCatapultSprite(weaponIndex, spriteIndex, upgrade);
}

bool TryWearEnemySprite(WeaponPart& part, const Weapon::WeaponGeneric& unit) {
  auto* enemy = dynamic_cast<const IEnemyWeapon*>(&unit);
  if (!enemy) return false;
  const std::string& name = enemy->CatapultName();
  int upgrade = enemy->CatapultUpgrade();
  return part.Wear(WeaponDataLoader::instance->GetEnemyCatapultSprite(name, upgrade, part.spriteIndexInAtlas), name,
                   upgrade);
}

Ref<Sprite> LegacyDefaultPlayerWeaponReskinner::GetBrokenPartSpriteFor(const IWeaponPartSpriteIndexProvider& part) {
  return WeaponDataLoader::instance->GetPlayerDestroyedSprite(part.SpriteIndexInAtlas());
}

Ref<Sprite> LegacyDefaultPlayerWeaponReskinner::GetFullPartSpriteFor(const IWeaponPartSpriteIndexProvider& part) {
  return WeaponDataLoader::instance->GetPlayerCatapultSprite(part.SpriteIndexInAtlas());
}

bool LegacyDefaultPlayerWeaponReskinner::TrySetSpriteTo(WeaponPart& part) {
  return part.Wear(GetFullPartSpriteFor(part));
}

bool LegacyDefaultEnemyWeaponReskinner::TrySetSpriteTo(WeaponPart& part) {
  return TryWearEnemySprite(part, *weaponBase);
}

float LegacyDefaultEnemyWeaponHealthScaler::GetHealthScalerFor(const WeaponPart&) {
  return EnemyHealthFactor(*weaponBase);
}

}  // namespace Logic::Part
