#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoreModule.h"
#include "game/data/records/ShopPanelDataType.h"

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

  bool purchaseSimplification = false;  // the next level lets the player enjoy what he has bought
  static void PurchaseCompleted(ShopPanelDataType dataType) {
    using enum ShopPanelDataType;
    if (instance) instance->purchaseSimplification = dataType == Weapons || dataType == Shields || dataType == Towers;
  }
};
}  // namespace Logic::Additional::SimplificationModule
