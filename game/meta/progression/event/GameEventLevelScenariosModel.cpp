/*
 * Finds the ends of a combustible block by walking from a level to its neighbours.
 */
#include "game/meta/progression/event/GameEventLevelScenariosModel.h"

#include "game/core/util/RefAs.h"
#include "game/meta/progression/event/GameEventsLevelScenario.h"

namespace Logic::Global::GameEvents {
bool GameEventLevelScenariosModel::IsLevelIsCombustible(int levelIndex) const {
  if (levelScenarios.empty()) return false;
  // A level that is not an IGameEventLevel gives null and counts as not combustible.
  Ref<IGameEventLevel> level = RefAs<IGameEventLevel>(levelScenarios[NearestLevel(levelIndex)]);
  return level && level->IsCombustible();
}

int GameEventLevelScenariosModel::GetFirstCombustibleLevelIndex(int currentLevelIndex) const {
  // The walk down needs its bound at 0: index -1 would be answered for level 0 again, without end.
  int first = NearestLevel(currentLevelIndex);
  if (!IsLevelIsCombustible(first)) return -1;
  while (first > 0 && IsLevelIsCombustible(first - 1)) first--;
  return first;
}

int GameEventLevelScenariosModel::GetLastCombustibleLevelIndex(int currentLevelIndex) const {
  // From 3 in a block of 3 to 5 this walks to 6 and gives 5. The bound is needed, as an index past
  // the end is answered for the last level.
  int beyond = NearestLevel(currentLevelIndex);
  while (beyond < AmountLevels() && IsLevelIsCombustible(beyond)) beyond++;
  return beyond - 1;
}
}  // namespace Logic::Global::GameEvents
