#pragma once
#include "game/core/util/CoreModule.h"

enum class LevelType : int;

namespace Logic::Additional::Modules {

// Hooks for the course of a session; nothing is recorded of them.
class SessionAnalyticsModule : public CoreModule {
  FIELDS(SessionAnalyticsModule, CoreModule)

 public:
  static inline Ref<SessionAnalyticsModule> instance;

  void OnCreated() override {
    if (instance) return Destroy(Ref<Component>(this));
    instance = this;
  }

  static void OnLevelStarted(LevelType /*type*/) {}
  static void OnLevelEnded(LevelType /*type*/, bool /*result*/) {}
  static void SaveAccuracyStatistic(float /*value*/) {}
  static void OnSingleModeStarted() {}
  static void OnSingleModeEnded(bool /*result*/) {}
  static void OnPvPModeStarted() {}
  static void OnPVPModeEnded(bool /*result*/) {}
  static void OnMultiplayerModeStarted() {}
  static void OnMultiplayerModeEnded(bool /*result*/) {}
};

}  // namespace Logic::Additional::Modules
