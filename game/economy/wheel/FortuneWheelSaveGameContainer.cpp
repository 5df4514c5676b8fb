/*
 * Hands a loaded record to the wheel, which decides how much of it to apply.
 */
#include "game/economy/wheel/FortuneWheelSaveGameContainer.h"

#include "game/economy/wheel/FortuneWheel.h"

void FortuneWheelSaveGameContainer::ReadData() const { FortuneWheel::OverrideSave(*this); }
