#include "game/data/records/level/LevelData.h"

namespace {
void AddOnce(std::vector<std::string>& names, const std::string& name) {
  if (std::find(names.begin(), names.end(), name) == names.end()) names.push_back(name);
}
}  // namespace

int LevelData::GetTotalWeaponCount() const {
  int count = 0;
  for (const LevelWave& wave : waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave) count += enemy.weaponCount;
  return count;
}

int LevelData::GetTotalBossCount() const {
  int count = 0;
  for (const LevelWave& wave : waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave) count += enemy.weaponName->isBoss;
  return count;
}

int LevelData::GetSpecificWeaponCount(const std::string& weaponName) const {
  int most = -1;
  for (const LevelWave& wave : waves) {
    int atOnce = 0;
    for (const LevelWaveCatapult& enemy : wave.enemyInWave)
      if (enemy.weaponName->prefabPath == weaponName) atOnce += enemy.weaponCountPerMoment;
    most = std::max(most, atOnce);
  }
  return most;
}

std::vector<std::string> LevelData::GetAllWeaponsForLevel() const {
  std::vector<std::string> names;
  for (const LevelWave& wave : waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave) {
      AddOnce(names, enemy.weaponName->prefabPath);
      for (const Ref<WeaponData>& child : enemy.weaponName->childEnemies) AddOnce(names, child->prefabPath);
    }
  return names;
}
