#pragma once
#include "game/data/records/weapon/WeaponData.h"

// Where on the screen an enemy may appear; several together add their numbers.
ENUM(EnemySpawnRegions, None = 0, TopLeft = 1, TopCenter = 2, TopRight = 4, MiddleLeft = 8, MiddleCenter = 16,
     MiddleRight = 32, BottomLeft = 64, BottomCenter = 128, BottomRight = 256)

struct WaveSpawnSettings {
  bool unlimitedSpawn = false;  // it keeps coming, until the one with killEndsRound falls
  bool killEndsRound = false;
  RECORD(unlimitedSpawn, killEndsRound)
};

// One kind of enemy in a wave.
struct LevelWaveCatapult {
  std::string name;
  Ref<WeaponData> weaponName;
  int weaponCount = 1;
  int weaponLevel = 1;  // counted from 1: the upgrade is one less
  Ref<SceneObject> pathType;
  bool isStupid = false;  // it shoots wide
  bool shootInPlayer = false;
  int weaponCountPerMoment = 1;
  EnemySpawnRegions spawnRegions = EnemySpawnRegions::None;
  bool canSetSpawnRegion = false;
  bool useAdditionalSettings = false;
  WaveSpawnSettings settings;
  RECORD(name, weaponName, weaponCount, weaponLevel, pathType, isStupid, shootInPlayer, weaponCountPerMoment,
         spawnRegions, canSetSpawnRegion, useAdditionalSettings, settings)

  // For authors: the gold and the difficulty of all its units.
  int PriceCheck() const;
  int DifficultyCheck() const;
};

ENUM(ObstacleType, SimpleObstacle = 0, LObstacle = 1, HeartObstacle = 2)

struct ObstacleSpawnSettings {
  int obstaclesCount = 0;
  std::vector<ObstacleType> obstacleType;
  RECORD(obstaclesCount, obstacleType)
};

struct LevelWave {
  std::string name;
  float spawnDelayAfterKilling = 1;
  float multipleSpawnDelay = 1;
  float nextWaveSpawnDelay = 1;
  int catapultOnScreenPerMoment = 1;
  bool orderedSpawn = false;
  std::vector<LevelWaveCatapult> enemyInWave;
  ObstacleSpawnSettings obstacleSettings;
  bool hasGroundEnemy = false;
  float waveDifficulty = 0;
  RECORD(name, spawnDelayAfterKilling, multipleSpawnDelay, nextWaveSpawnDelay, catapultOnScreenPerMoment, orderedSpawn,
         enemyInWave, obstacleSettings, hasGroundEnemy, waveDifficulty)

  // For authors: the gold that it pays, the seconds spent waiting for it, and its difficulty, which it also notes.
  int PriceCheck(int waveIndex, float& time, float& difficulty);
};
