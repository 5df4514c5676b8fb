#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoreModule.h"

namespace Logic::Additional::SimplificationModule {
// Least form: holds what a simplified level changes; no level becomes one yet.
class SimplificationModule : public CoreModule {
 public:
  static inline Ref<SimplificationModule> instance;

  float simplifiedRechargeMultiplier = 1.5f;
  float simplifiedDamageMultiplier = 0.85f;
  FIELDS(SimplificationModule, CoreModule, simplifiedRechargeMultiplier, simplifiedDamageMultiplier)

  bool isLevelSimplified = false;

  static void SceneChanged(const std::string& sceneName) {
    if (instance && sceneName != ToText(SceneIndex::LevelScene)) instance->isLevelSimplified = false;
  }

  void OnCreated() override {
    if (!instance) instance = this;
  }
};
}  // namespace Logic::Additional::SimplificationModule
