#pragma once
#include "game/data/records/endless/EndlessModeEnemyTypization.h"

struct EndlessModeScenarioWaveSpawnChance {
  EndlessModeEnemyType enemyType = EndlessModeEnemyType::Easy;
  int entityCount = 0;  // how many different units of the kind
  int spawnChance = 0;  // its weight among the wave's kinds
  RECORD(enemyType, entityCount, spawnChance)
};

// What a generated wave is like.
struct EndlessModeScenarioWave {
  int difficulty = 0;  // added to the player's progress
  int waveLength = 50;
  float delayAfterWave = 1;  // after the one before
  bool haveBoss = true;
  int amountOnScene = 1;
  int minEnemyUpgrade = 1, maxEnemyUpgrade = 1;  // counted from 1
  std::vector<EndlessModeScenarioWaveSpawnChance> spawnChance;
  RECORD(difficulty, waveLength, delayAfterWave, haveBoss, amountOnScene, minEnemyUpgrade, maxEnemyUpgrade, spawnChance)

  // Its units in the order in which they come; none when no kind has a candidate.
  std::vector<Ref<WeaponData>> DrawEnemies(const EndlessModeEnemyTypization& typization, int maxLevel) const;
};

// The waves of the endless mode. Beyond the last, that one comes again.
class EndlessModeScenario : public Asset {
 public:
  std::vector<EndlessModeScenarioWave> endlessWaves;
  FIELDS(EndlessModeScenario, Asset, endlessWaves)

  int Length() const { return static_cast<int>(endlessWaves.size()); }
  const EndlessModeScenarioWave& operator[](int waveIndex) const {
    return endlessWaves.at(static_cast<size_t>(std::min(waveIndex, Length() - 1)));
  }

  std::vector<Ref<WeaponData>> GetEnemyList(int waveIndex, int maxLevel) const;
  Ref<WeaponData> GetEnemyBoss(int waveIndex, const std::vector<std::string>& alreadySpawned, int maxLevel) const;
};
