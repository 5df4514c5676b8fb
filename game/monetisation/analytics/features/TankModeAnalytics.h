#pragma once

namespace Logic::Additional::Modules::AnalyticAdditional {

// The hooks of the tank's levels. They are switched off.
class TankModeAnalytics {
 public:
  static void TankModeContinue(int /*cost*/) {}
  static void FirstLevelComplete(int /*levelIndex*/) {}
  static void LevelStarted() {}
  static void LevelCompleted(int /*level*/, bool /*result*/, int /*stars*/, bool /*first*/) {}
};

}  // namespace Logic::Additional::Modules::AnalyticAdditional
