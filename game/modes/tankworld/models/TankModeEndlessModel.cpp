/*
 * Turns the tables of the endless mode into answers for one stage, enemy number or player level.
 * Loading sorts the tables, and the lookups rest on that order: one searches a table backwards for
 * the last row reached, and the boss rotation uses a count of rows as an index. Rows changed later
 * must be sorted again by OnLoaded. Whether the mode is open is worked out on each call from the
 * player's progress and a saved flag.
 */
#include "game/modes/tankworld/models/TankModeEndlessModel.h"

#include <cmath>

#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/TankModeBossSettingsModel.h"
#include "game/modes/tank/enemies/TankModeAllWeaponsSettingsModel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelComplexity.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "game/modes/tankworld/terrain/noise/NoiseList.h"
#include "runtime/storage/Saved.h"

namespace {

constexpr const char* stageBelowOne = "should starts from 1";

template <class Row>
void KeepAndSortEnemies(std::vector<Row>& rows, bool areBosses) {
  // A row without an enemy counts as no boss, so it leaves the boss table but stays among the
  // enemies, where GetAvailableEnemies skips it.
  std::erase_if(rows, [areBosses](const Row& row) { return (row.Enemy && row.Enemy->isBoss) != areBosses; });
  std::ranges::stable_sort(
      rows, {}, [](const Row& row) { return std::pair(row.Level, row.Enemy ? row.Enemy->Name() : std::string()); });
}

}  // namespace

void TankModeEndlessModel::OnLoaded() {
  KeepAndSortEnemies(bosses, true);
  KeepAndSortEnemies(enemies, false);
  std::ranges::stable_sort(enemiesUpgrades, {}, [](const EnemyUpgradeSettings& row) {
    return std::tuple(row.EnemyNumber, row.Upgrades.minValue, row.Upgrades.maxValue);
  });
  std::ranges::stable_sort(wavesComplexity, {}, &EnemyComplexitySettings::WaveNumber);
}

bool TankModeEndlessModel::IsUnlocked() const {
  auto progress = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  // Without a manager there is no progress to ask, and the saved flag alone decides.
  return (progress && progress->LastOpenedLevel() >= unlockedWhenLevelOpened) || IsForceUnlocked();
}

bool TankModeEndlessModel::IsForceUnlocked() const { return Saved::GetInt(PlayerPrefsUnlockKey) == 1; }
void TankModeEndlessModel::SetIsForceUnlocked(bool unlocked) { Saved::SetInt(PlayerPrefsUnlockKey, unlocked); }

void TankModeEndlessModel::Unlock() {
  // Read before the flag is saved, so that ForceUnlocked is raised only when this call opened the
  // mode.
  bool wasUnlocked = IsUnlocked();
  SetIsForceUnlocked(true);
  if (!wasUnlocked) ForceUnlocked();
}

std::pair<int, int> TankModeEndlessModel::GetMainMaxLevels(int playerLevel, int enemyNumber) const {
  auto number = static_cast<float>(std::max(enemyNumber, 1)), level = static_cast<float>(std::max(playerLevel, 1));
  // With the default coefficients, enemy 1 and player level 10, reach is e^(36/22), about 5.14;
  // low is 5.14 - 2.5 = 2.64, under its cap of 7, and the result is {3, 5}.
  float reach = std::exp((coefficient2 + number) / coefficient1);
  float low = reach - coefficient3 * level;
  low = low < 1 ? 1 : std::min(low, minLevelCoefficient * level);
  return {RoundToInt(low), RoundToInt(std::min(reach, level))};
}

// When nobody fits, weaker ones are taken before stronger ones.
std::vector<Ref<WeaponData>> TankModeEndlessModel::GetAvailableEnemies(int playerLevel, int enemyNumber) const {
  auto [low, high] = GetMainMaxLevels(playerLevel, enemyNumber);
  const std::pair<int, int> windows[] = {{low, high}, {INT_MIN, high}, {low, INT_MAX}, {INT_MIN, INT_MAX}};
  std::vector<Ref<WeaponData>> found;
  for (auto [from, to] : windows) {
    for (const EnemySetting& row : enemies)
      if (row.Enemy && from <= row.Level && row.Level <= to) found.push_back(row.Enemy);
    if (!found.empty()) break;
  }
  return found;
}

RangedInt TankModeEndlessModel::GetEnemyUpgrade(int enemyNumber) const {
  return GetItemBasedOnLevel(enemiesUpgrades, &EnemyUpgradeSettings::EnemyNumber, enemyNumber).Upgrades;
}

Ref<TankModeLevelComplexity> TankModeEndlessModel::GetWaveComplexity(int waveNumber) const {
  if (waveNumber == 0) throw std::invalid_argument(stageBelowOne);
  return GetItemBasedOnLevel(wavesComplexity, &EnemyComplexitySettings::WaveNumber, waveNumber).Complexity;
}

auto TankModeEndlessModel::GetBoss(int playerLevel, int waveNumber) const -> const BossEnemySetting* {
  if (waveNumber <= 0) throw std::invalid_argument(stageBelowOne);
  int behind = waveNumber - 1;
  // With a frequency of 2, bosses come at stages 3, 5, 7 and so on; stage 3 takes place 0 of the
  // rotation and stage 5 place 1.
  if (behind == 0 || bossSpawnFrequency == 0 || behind % bossSpawnFrequency != 0) return nullptr;
  std::vector<const BossEnemySetting*> rotation = BossRotation(playerLevel);
  return rotation.empty() ? nullptr : rotation[(behind / bossSpawnFrequency - 1) % rotation.size()];
}

// The strongest that the player has reached, filled up with those that follow them in the sorted table.
auto TankModeEndlessModel::BossRotation(int playerLevel) const -> std::vector<const BossEnemySetting*> {
  auto reached = std::ranges::count_if(bosses, [=](const BossEnemySetting& boss) { return boss.Level <= playerLevel; });
  std::vector<const BossEnemySetting*> rotation;
  // With six bosses and four in turn, five reached gives rows 1 to 4, while two reached starts at
  // row 0 and takes in two that are still ahead of the player.
  for (auto i = std::max<std::ptrdiff_t>(reached - bossesCount_K, 0);
       i < std::ssize(bosses) && std::ssize(rotation) < bossesCount_K; i++)
    rotation.push_back(&bosses[i]);
  return rotation;
}
