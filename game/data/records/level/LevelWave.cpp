/*
 * Estimates what a wave pays, how long it takes to arrive and how hard it is. The wave's
 * PriceCheck sums the gold and difficulty of its entries, where one without a weapon or with a
 * level below 1 adds 0 to both.
 */
#include "game/data/records/level/LevelWave.h"

int LevelWaveCatapult::PriceCheck() const {
  return weaponName && weaponLevel >= 1 ? weaponName->GetGoldForDestroyUpgradeLevel(weaponLevel - 1) * weaponCount : 0;
}

int LevelWaveCatapult::DifficultyCheck() const {
  return weaponName && weaponLevel >= 1 ? weaponName->GetWeaponDifficulty(weaponLevel - 1) * weaponCount : 0;
}

int LevelWave::PriceCheck(int /*waveIndex*/, float& time, float& difficulty) {
  int price = 0, units = 0;
  // Reset first, so that checking the same wave again does not pile up difficulty.
  waveDifficulty = 0;
  for (const LevelWaveCatapult& enemy : enemyInWave) {
    price += enemy.PriceCheck();
    waveDifficulty += static_cast<float>(enemy.DifficultyCheck());
    // Units count towards the time even when their entry adds no gold or difficulty.
    units += enemy.weaponCount;
  }
  difficulty = waveDifficulty;
  // There is one gap fewer than there are units: 4 units with both delays at 1 take 1 * 3 + 1 = 4
  // seconds. An empty wave takes 0, without nextWaveSpawnDelay.
  time = units > 0 ? spawnDelayAfterKilling * static_cast<float>(units - 1) + nextWaveSpawnDelay : 0;
  return price;
}
