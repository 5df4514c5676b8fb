/*
 * Asks the endless mode's shared typization, not this level's own, for a boss of the wave's
 * difficulty; EndlessAccessModule::instance must be set by then.
 */
#include "game/modes/tankworld/models/framework/GameModeLevelScenario.h"

#include "game/modes/endless/EndlessAccessModule.h"

namespace Logic::Global::GameMode {
Ref<WeaponData> GameModeLevelScenario::GetEnemyBoss(const std::vector<std::string>& alreadySpawned,
                                                    int maxLevel) const {
  return EndlessAccessModule::instance->endlessTypization->RequestBoss(data.difficulty, alreadySpawned, maxLevel);
}
}  // namespace Logic::Global::GameMode
