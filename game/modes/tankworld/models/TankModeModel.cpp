/*
 * Looks up rewards for several kills at once, with nothing given beyond the tables.
 */
#include "game/modes/tankworld/models/TankModeModel.h"

#include "game/data/progress/SavedInt.h"

namespace Logic::Global::GameMode::TankMode {
const RamMultikill* ExtraRewardsSettings::GetRamMultikillReward(int killsCount) const {
  // Two kills read place 0 and three read place 1; one kill gives -1 and so no reward.
  return IsIndexOf(ramMultikillRewards, killsCount - 2) ? &ramMultikillRewards[killsCount - 2] : nullptr;
}

int TankModeModel::GetMultikillCoinsReward(int amountKilled) const {
  return IsIndexOf(multikillCoinsReward, amountKilled) ? multikillCoinsReward[amountKilled] : 0;
}
}  // namespace Logic::Global::GameMode::TankMode
