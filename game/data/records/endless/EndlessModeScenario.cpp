#include "game/data/records/endless/EndlessModeScenario.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/EndlessAccessModule.h"

namespace {
// One kind of a wave: its units, and the rolls from 0 to 99 that fall to it.
struct ChanceSettings {
  std::vector<Ref<WeaponData>> candidates;
  float spawnChance = 0;
  float minSpan = 0, maxSpan = 0;

  bool CheckChance(float chance) const { return minSpan <= chance && chance < maxSpan; }
};

void NormalizeChances(std::vector<ChanceSettings>& chanceSettings) {
  float sum = 0, total = 0;
  for (const ChanceSettings& kind : chanceSettings) sum += kind.spawnChance;
  for (ChanceSettings& kind : chanceSettings) {
    kind.spawnChance /= sum / 100;
    kind.minSpan = total;
    kind.maxSpan = total += kind.spawnChance;
  }
}
}  // namespace

std::vector<Ref<WeaponData>> EndlessModeScenarioWave::DrawEnemies(const EndlessModeEnemyTypization& typization,
                                                                  int maxLevel) const {
  std::vector<ChanceSettings> kinds;
  for (const auto& [enemyType, entityCount, weight] : spawnChance) {
    if (weight <= 0) continue;
    auto candidates = typization.RequestEnemies(enemyType, entityCount, difficulty, maxLevel);
    if (!candidates.empty()) kinds.push_back({std::move(candidates), static_cast<float>(weight)});
  }
  if (kinds.empty()) return {};
  NormalizeChances(kinds);

  constexpr int mostRolls = 1001;
  std::vector<Ref<WeaponData>> units;
  for (int rolls = 0; rolls < mostRolls && std::ssize(units) < waveLength; rolls++) {
    auto roll = static_cast<float>(Random::Shared().Range(0, 100));
    auto kind = std::ranges::find_if(kinds, [roll](const ChanceSettings& each) { return each.CheckChance(roll); });
    if (kind != kinds.end()) units.push_back(RandomElement(kind->candidates));
  }
  return units;
}

std::vector<Ref<WeaponData>> EndlessModeScenario::GetEnemyList(int waveIndex, int maxLevel) const {
  return (*this)[waveIndex].DrawEnemies(*EndlessAccessModule::instance->endlessTypization, maxLevel);
}

Ref<WeaponData> EndlessModeScenario::GetEnemyBoss(int waveIndex, const std::vector<std::string>& alreadySpawned,
                                                  int maxLevel) const {
  return EndlessAccessModule::instance->endlessTypization->RequestBoss((*this)[waveIndex].difficulty, alreadySpawned,
                                                                       maxLevel);
}
