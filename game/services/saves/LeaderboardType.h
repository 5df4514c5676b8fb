/*
 * Defines the enum that Leaderboard.h declares ahead with int beneath it.
 */
#pragma once
#include "runtime/object/Enum.h"

ENUM(LeaderboardType, None, OldSingle, Multiplayer, Endless)
