/*
 * Lets the remote config switch a mode off: only 1 disables, a missing key doesn't.
 */
#include "game/modes/tankworld/models/framework/GameModeModel.h"

#include "game/services/config/RemoteConfigurator.h"

namespace Logic::Global::GameMode {
bool GameModeModel::IsDisabled() const { return RemoteConfigurator::GetInt(modeName + "_Disabled", 0) == 1; }
}  // namespace Logic::Global::GameMode
