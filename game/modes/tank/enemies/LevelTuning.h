#pragma once
#include "game/core/util/helper/Helper.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/enemies/TankModeAllWeaponsSettingsModel.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelComplexity.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "runtime/content/Content.h"

// What the level that is being played says about its enemies.
namespace LevelTuning {

inline Ref<TankModeLevelComplexity> Complexity() { return TankModeLevelLogic::Instance->CurrentLevelData->complexity; }

inline Ref<TankModeAllWeaponsSettingsModel> BossTable() {
  return TankModeLevelLogic::Instance->CurrentLevelData->bossWeaponSettings;
}

inline const WeaponSettings* OfBossWeapon(const std::string& name) {
  return BossTable() && BossTable()->Settings().contains(name) ? &BossTable()->Settings().at(name) : nullptr;
}

// The place of one row, by their probabilities.
template <class Row>
int DrawRow(const std::vector<Row>& rows) {
  std::vector<int> weights;
  for (const Row& row : rows) weights.push_back(row.probability);
  return rows.empty() ? 0 : Helper::GetRandomWeightedIndex(weights);
}

// A level that lists none gets the usual pace.
inline Ref<TankModeGroundUnitSettings> DrawGroundUnitSettings() {
  const auto& rows = Complexity()->groundUnitSettings;
  if (rows.empty()) return Content::Load<TankModeGroundUnitSettings>("Model/TankModeLevels/Common/Steady");
  return rows[static_cast<size_t>(DrawRow(rows))].settings;
}

}  // namespace LevelTuning
