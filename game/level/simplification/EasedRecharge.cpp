/*
 * Asks the InitController at each call, so a change counts at once; without one the factor is 1.
 */
#include "game/level/simplification/EasedRecharge.h"

#include "game/core/scenes/InitController.h"

float EasedRechargeFactor() {
  Ref<InitController> game = InitController::instance;
  return game && game->IsLevelSimplified() ? game->SimplifiedShootSpeedMultiplier() : 1;
}
