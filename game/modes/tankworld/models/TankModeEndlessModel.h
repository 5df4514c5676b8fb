#pragma once
#include <algorithm>
#include <stdexcept>
#include <utility>
#include <vector>

#include "game/core/values/RangedInt.h"
#include "game/modes/tankworld/models/TanModeEndlessContinuationSettings.h"
#include "runtime/content/Asset.h"
#include "runtime/object/Event.h"

class TankModeAllWeaponsSettingsModel;
class TankModeBossSettingsModel;
class TankModeLevelComplexity;
class WeaponData;
namespace QuickTerrain2D {
class CustomBlock;
class NoiseList;
}  // namespace QuickTerrain2D

// What the tank's endless stages are drawn from, and when they open. The player's level is the furthest open tank
// level, and stages count from 1 as well; an enemy's number says how many the run has placed before it.
class TankModeEndlessModel : public Asset {
 public:
  using Block = Ref<QuickTerrain2D::CustomBlock>;

  struct EnemySetting {
    Ref<WeaponData> Enemy;
    int Level = 0;  // the player's, from which it may come
    RECORD(Enemy, Level)
  };
  struct BossEnemySetting : EnemySetting {
    Ref<TankModeBossSettingsModel> Landscape;
    Ref<TankModeAllWeaponsSettingsModel> WeaponSettings;
    RECORD_OF(EnemySetting, Landscape, WeaponSettings)
  };
  struct EnemyUpgradeSettings {
    int EnemyNumber = 0;
    RangedInt Upgrades;  // counted from 1
    RECORD(EnemyNumber, Upgrades)
  };
  struct EnemyComplexitySettings {
    int WaveNumber = 0;
    Ref<TankModeLevelComplexity> Complexity;
    RECORD(WaveNumber, Complexity)
  };

  static constexpr const char* PlayerPrefsUnlockKey = "PlayerPrefsUnlockKey";

  int unlockedWhenLevelOpened = 10;
  float coefficient1 = 22, coefficient2 = 35, coefficient3 = 0.25f, minLevelCoefficient = 0.7f;  // see GetMainMaxLevels
  int bossesCount_K = 4;                                                                         // that take turns
  float bridgeFirstPhaseDuration = 2;
  TanModeEndlessContinuationSettings continuationSettings;
  std::vector<Ref<WeaponData>> stickmans;  // who may stand on constructions
  std::vector<BossEnemySetting> bosses;
  std::vector<EnemySetting> enemies;
  std::vector<Block> heightCorrectionBlocks, constructions, barricades, customBlocks;
  std::vector<Ref<QuickTerrain2D::NoiseList>> landscapeNoises;
  Block firstSpawnPlace, bridgeDefault, bridgeBossGround, bridgeBossFlying;
  int maxNoiseRepeatingCount = 2, maxGroundWeaponsRepeatingCount = 2, maxIslandWeaponsRepeatingCount = 3;
  int minEnemiesCountBetweenStickmans = 2;
  int bossSpawnFrequency = 2;
  RangedInt enemiesCountInWave, constructionCountInWave, barricadesCountInWave, customBlocksCountInWave;
  std::vector<EnemyUpgradeSettings> enemiesUpgrades;
  std::vector<EnemyComplexitySettings> wavesComplexity;
  FIELDS(TankModeEndlessModel, Asset, unlockedWhenLevelOpened, coefficient1, coefficient2, coefficient3,
         minLevelCoefficient, bossesCount_K, bridgeFirstPhaseDuration, continuationSettings, stickmans, bosses, enemies,
         heightCorrectionBlocks, constructions, barricades, customBlocks, landscapeNoises, firstSpawnPlace,
         bridgeDefault, bridgeBossGround, bridgeBossFlying, maxNoiseRepeatingCount, maxGroundWeaponsRepeatingCount,
         maxIslandWeaponsRepeatingCount, minEnemiesCountBetweenStickmans, bossSpawnFrequency, enemiesCountInWave,
         constructionCountInWave, barricadesCountInWave, customBlocksCountInWave, enemiesUpgrades, wavesComplexity)

  Event<> ForceUnlocked;

  void OnLoaded() override;  // sorts the tables

  bool IsUnlocked() const;
  bool IsForceUnlocked() const;
  void SetIsForceUnlocked(bool unlocked);
  void Unlock();  // ahead of time, for an advert

  // The lowest and the highest level of enemies: both rise as the run goes on, but never above the player's.
  std::pair<int, int> GetMainMaxLevels(int playerLevel, int enemyNumber) const;
  std::vector<Ref<WeaponData>> GetAvailableEnemies(int playerLevel, int enemyNumber) const;
  RangedInt GetEnemyUpgrade(int enemyNumber) const;
  Ref<TankModeLevelComplexity> GetWaveComplexity(int waveNumber) const;
  const BossEnemySetting* GetBoss(int playerLevel, int waveNumber) const;  // there may be none

  // The last row that this level has reached, or the first one.
  template <class T, class Key>
  static const T& GetItemBasedOnLevel(const std::vector<T>& items, Key key, int level) {
    if (items.empty()) throw std::out_of_range("A table of the endless stages is empty");
    auto reached =
        std::find_if(items.rbegin(), items.rend(), [&](const T& item) { return std::invoke(key, item) <= level; });
    return reached == items.rend() ? items.front() : *reached;
  }

 private:
  std::vector<const BossEnemySetting*> BossRotation(int playerLevel) const;
};
