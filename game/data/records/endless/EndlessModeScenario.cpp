/*
 * Fills a wave with units drawn at random by weight, and picks bosses, both from the typization
 * that EndlessAccessModule holds, so its instance must exist before a call. DrawEnemies first
 * gathers candidates for each kind, then rolls for a kind and takes one of its units until the
 * wave is full or the rolls run out.
 */
#include "game/data/records/endless/EndlessModeScenario.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/data/records/endless/ChanceSettings.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/EndlessAccessModule.h"

std::vector<Ref<WeaponData>> EndlessModeScenarioWave::DrawEnemies(const EndlessModeEnemyTypization& typization,
                                                                  int maxLevel) const {
  std::vector<ChanceSettings> kinds;
  std::vector<std::vector<Ref<WeaponData>>> unitsOfKinds;
  for (const auto& [enemyType, entityCount, weight] : spawnChance) {
    if (weight <= 0) continue;
    auto candidates = typization.RequestEnemies(enemyType, entityCount, difficulty, maxLevel);
    // A kind with nobody to send is left out before the weights become percent, so the others
    // share its part.
    if (candidates.empty()) continue;
    kinds.push_back({enemyType, static_cast<float>(weight)});
    // Goes in step with kinds: the same index is used for both below.
    unitsOfKinds.push_back(std::move(candidates));
  }
  // Also keeps NormalizeChances from dividing by a sum of 0.
  if (kinds.empty()) return {};
  NormalizeChances(kinds);

  constexpr int mostRolls = 1001;
  std::vector<Ref<WeaponData>> units;
  for (int rolls = 0; rolls < mostRolls && std::ssize(units) < waveLength; rolls++) {
    auto roll = static_cast<float>(Random::Shared().Range(0, 100));
    auto kind = std::ranges::find_if(kinds, [roll](const ChanceSettings& each) { return each.CheckChance(roll); });
    // Weights 1 and 3 become 0 to 25 and 25 to 100, so a roll of 25 takes the second kind. The
    // unit stays in its list and may come again.
    if (kind != kinds.end()) units.push_back(RandomElement(unitsOfKinds[kind - kinds.begin()]));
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
