/*
 * Gives the figure a contact's damage starts from: the set value, or the ram's speed, zero when it
 * has none.
 */
#include "game/modes/tank/traps/TankModeDamageByContactSource.h"

#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "runtime/Log.h"

float TankModeDamageByContactSource::Value() const {
  if (!convertSpeedInDamage) return value;
  if (handler) return handler->MovingSpeed().value_or(0);
  Log::Error("Trying convert speed in damage, but handler is not setted ");
  return std::max(value, 0.0f);
}
