/*
 * Lets other commands read a road, tank or castle.
 */
#pragma once
#include "tools/source/director/Script.h"
#include "tools/source/player/Road.h"

namespace PlayerCommands {
AutoPlay::Road TakeRoad(Line& line);
}
