/*
 * Checks a level's waves when it is loaded, then answers questions about them by walking each wave
 * and its entries. OnLoaded refuses an entry without a weapon, which is why the later methods use
 * weaponName without testing it. Counts are summed afresh at each call, and nothing is cached.
 * GetAllWeaponsForLevel hands each entry to GatherWeapon, which fills the caller's dictionaries
 * and name list.
 */
#include "game/data/records/level/LevelData.h"

#include "game/data/records/UpgradeTable.h"
#include "game/data/records/scenery/Battlefield.h"
#include "runtime/content/Content.h"
#include "runtime/text/Format.h"

void LevelData::OnLoaded() {
  // Loops by index because the error names the place, such as waves[0].enemyInWave[2], counted
  // from 0.
  for (size_t w = 0; w < waves.size(); w++)
    for (size_t e = 0; e < waves[w].enemyInWave.size(); e++)
      if (!waves[w].enemyInWave[e].weaponName)
        throw ContentError(Path() + FormatFixed(".json: waves[{0}].enemyInWave[{1}]: it needs a \"weaponName\"", w, e));
}

std::string LevelData::WindParticlesName() const {
  // The order must follow the numbers of GameSeason, from Summer at 0 to Desert at 4.
  static const std::vector<std::string> ofSeasons{"levelwind_summer_particles", "levelwind_autumn_particles",
                                                  "levelwind_winter_particles", "levelwind_spring_particles",
                                                  "levelwind_desert_particles"};
  // NewSeason (5) and Event (6) lie past the end of the list, so they take windParticlesPath.
  return EntryOr(ofSeasons, static_cast<int>(daySeason), windParticlesPath);
}

int LevelData::GetTotalWeaponCount() const {
  int count = 0;
  for (const LevelWave& wave : waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave) count += enemy.weaponCount;
  return count;
}

int LevelData::GetTotalBossCount() const {
  int count = 0;
  // isBoss adds 0 or 1, so a boss entry with a weaponCount of 3 still counts once.
  for (const LevelWave& wave : waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave) count += enemy.weaponName->isBoss;
  return count;
}

int LevelData::GetSpecificWeaponCount(const std::string& weaponName) const {
  // With at least one wave the result rises to 0 or more, so 0 means that the level has waves but
  // this enemy is in none of them.
  int most = -1;
  for (const LevelWave& wave : waves) {
    int atOnce = 0;
    // Entries of one wave are added up, while waves compete for the maximum: 2 and 1 in one wave
    // and 2 in the next give 3.
    for (const LevelWaveCatapult& enemy : wave.enemyInWave)
      if (enemy.weaponName->prefabPath == weaponName) atOnce += enemy.weaponCountPerMoment;
    most = std::max(most, atOnce);
  }
  return most;
}

std::vector<std::string> LevelData::GetAllWeaponsForLevel(SpriteDictionary& fullDictionary,
                                                          SpriteDictionary& destDictionary) const {
  // Both must start empty, since try_emplace would keep an entry left from an earlier level.
  fullDictionary.clear();
  destDictionary.clear();
  std::vector<std::string> names;
  for (const LevelWave& wave : waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave)
      GatherWeapon(fullDictionary, destDictionary, names, *enemy.weaponName, enemy.weaponLevel - 1);
  return names;
}

void LevelData::GatherWeapon(SpriteDictionary& fullDictionary, SpriteDictionary& destDictionary,
                             std::vector<std::string>& names, const WeaponData& enemy, int upgrade) {
  auto gather = [&](const WeaponData& weapon) {
    // The key holds the upgrade but the name list does not: "Ram" at weapon levels 2 and 3 gives
    // the keys "Ram1" and "Ram2" and the single name "Ram".
    std::string key = weapon.prefabPath + std::to_string(upgrade);
    // An empty sheet leaves no entry, so a key may be missing from either dictionary.
    if (SpriteSheet whole = weapon.FullSprites(upgrade)) fullDictionary.try_emplace(key, whole);
    if (SpriteSheet destroyed = weapon.DestroyedSprites(upgrade)) destDictionary.try_emplace(key, destroyed);
    // The linear search keeps the order of first appearance, which a sorted set would lose.
    if (std::find(names.begin(), names.end(), weapon.prefabPath) == names.end()) names.push_back(weapon.prefabPath);
  };
  gather(enemy);
  // Goes one step deep: children take the upgrade of their parent, and their own children are not
  // followed.
  for (Ref<WeaponData> child : enemy.childEnemies) gather(*child);
}
