#pragma once
#include "runtime/object/Component.h"

ENUM(EndlessBoosterScope, None = 0, Duration = 1, Kills = 2, Waves = 3, Uses = 4)

// A limit of an endless booster: so many seconds, kills, waves or runs.
struct BoosterScope {
  EndlessBoosterScope scope = EndlessBoosterScope::None;
  int scopeValue = 0;
  RECORD_AS("s, sv", scope, scopeValue)
};
