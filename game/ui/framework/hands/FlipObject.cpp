/*
 * Works out the object's turn from the hand layout and night mode.
 */
#include "game/ui/framework/hands/FlipObject.h"

#include "game/level/night/DarkModeManager.h"
#include "game/ui/framework/hands/HandLayout.h"

void FlipObject::CheckFlip() {
  isFlipped = IsRightHandLayout();
  bool isNight = DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable;
  // At night isFlipped can be true while the angle stays 0.
  bool turns = isFlipped && (isNeedRotation || !isNight);
  transform.SetLocalAngles({0, turns ? 180.0f : 0, 0});
}
