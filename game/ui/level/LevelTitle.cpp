#include "game/ui/level/LevelTitle.h"

#include "game/core/scenes/InitController.h"

std::string LevelTitle() { return "Day " + std::to_string(InitController::instance->GetLevelIndex() + 1); }
