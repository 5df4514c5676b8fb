/*
 * Turns an object half round its vertical axis, depending on the hand the player steers with and
 * on dark mode.
 */
#include "game/level/touches/TankModeFlipObject.h"

#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"

void TankModeFlipObject::OnEnabled() {
  if (checkFlipOnEnable) CheckFlip();
}

void TankModeFlipObject::CheckFlip() {
  isFlipped = !Logic::Global::DataManager::instance->IsTankModeLeftHandControl();
  bool isNight = DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable;
  // With isNeedRotation off, a right-handed player's object stays unturned at night, although
  // IsFlipped still says true.
  transform.SetLocalAngles({0, isFlipped && (isNeedRotation || !isNight) ? 180.0f : 0.0f, 0});
}
