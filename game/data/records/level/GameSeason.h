/*
 * Numbers the seasons explicitly, because LevelData::WindParticlesName uses the number as a list
 * index.
 */
#pragma once
#include "runtime/object/Enum.h"

ENUM(GameSeason, Summer = 0, Autumn = 1, Winter = 2, Spring = 3, Desert = 4, NewSeason = 5, Event = 6)
