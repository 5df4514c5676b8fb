/*
 * Reads the skill's state from the game controller and counts as off while there is none.
 */
#include "game/core/scenes/SlowMotion.h"

#include "game/core/scenes/InitController.h"

namespace SlowMotion {

bool IsOn() {
  Ref<InitController> game = InitController::instance;
  return game && game->isSlowmotionActive && !game->isSlowmotionPaused;
}

// At a time scale of 0.25 this gives 4; the test of the scale prevents a division by zero.
float Pace() { return IsOn() && Time::scale > 0 ? 1 / Time::scale : 1; }

}  // namespace SlowMotion
