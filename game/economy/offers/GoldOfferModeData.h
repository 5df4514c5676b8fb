#pragma once
#include "game/core/scenes/LevelType.h"
#include "runtime/object/Event.h"

// Least form: only the events of an offer's countdown.
class GoldOfferModeData {
 public:
  static inline Event<LevelType, const std::string&> onGoldOfferTimerTick;
  static inline Event<LevelType> onGoldOfferBlocked;
};
