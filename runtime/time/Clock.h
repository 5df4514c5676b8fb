#pragma once
#include "runtime/object/Enum.h"

// Which time something runs in: game time, which stands still in pause; real time; or game time in whole physics steps.
ENUM(Clock, Game, Real, Physics)
