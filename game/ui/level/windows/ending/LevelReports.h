#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"

// Short names for those whom a level's end is reported to.
namespace UICanvas::Window {
using LevelAnalytics = Grindle::Assets::Scripts::Analytics::Analytics;
using LevelHooks = Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
}  // namespace UICanvas::Window
