#pragma once
#include <string>

// What the level that is being played is called: "Day 3".
std::string LevelTitle();
