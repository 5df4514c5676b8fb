#pragma once
#include <vector>

enum class EndlessModeEnemyType : int;

// The stretch of the rolls from 0 to 99 that brings an enemy of one kind.
struct ChanceSettings {
  EndlessModeEnemyType relatedType{};
  float spawnChance = 0;
  float minSpan = 0, maxSpan = 0;

  bool CheckChance(float roll) const { return minSpan <= roll && roll < maxSpan; }
};

// Turns weights into percent, and lays their stretches end to end.
inline void NormalizeChances(std::vector<ChanceSettings>& chanceSettings) {
  float sum = 0, total = 0;
  for (const ChanceSettings& kind : chanceSettings) sum += kind.spawnChance;
  for (ChanceSettings& kind : chanceSettings) {
    kind.spawnChance /= sum / 100;
    kind.minSpan = total;
    kind.maxSpan = total += kind.spawnChance;
  }
}
