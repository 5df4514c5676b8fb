/*
 * Without a data manager the layout counts as not right-handed.
 */
#include "game/ui/framework/hands/HandLayout.h"

#include "game/data/progress/DataManager.h"

bool IsRightHandLayout() {
  auto data = Logic::Global::DataManager::instance;
  return data && !data->IsLeftHandControl();
}
