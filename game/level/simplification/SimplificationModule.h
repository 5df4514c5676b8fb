#pragma once
#include "game/core/util/CoreModule.h"

enum class ShopPanelDataType : int;

namespace Logic::Additional::SimplificationModule {

// Decides at the start of each day of the campaign whether its enemies reload more slowly and hit more softly: after
// several losses, on a return to a day that was lost twice, at the first fight since the launch, and after a purchase.
class SimplificationModule : public CoreModule {
 public:
  static inline Ref<SimplificationModule> instance;

  float simplifiedRechargeMultiplier = 1.5f;
  float simplifiedDamageMultiplier = 0.85f;
  int minRandomValue = 3, maxRandomValue = 5;  // the losses that it takes, the upper end left out
  int deathToActivateAdditional = 2;           // those after which the day is remembered
  int additionalSaveDefault = 99999;           // no day
  std::string additionalSystemSave = "AdditionalSimplify";
  FIELDS(SimplificationModule, CoreModule, simplifiedRechargeMultiplier, simplifiedDamageMultiplier, minRandomValue,
         maxRandomValue, deathToActivateAdditional, additionalSaveDefault, additionalSystemSave)

  bool isLevelSimplified = false;
  bool purchaseSimplification = false;  // the next level lets the player enjoy what he has bought

  static void LevelStarted();
  static void PlayerKilled();   // the lost window opens
  static void LevelFinished();  // the win window opens
  static void SceneChanged(const std::string& sceneName);
  static void PurchaseCompleted(ShopPanelDataType dataType);

  void ResetValues();
  void RecalculateTargetValue();
  void ActivateAdditionalSave();
  void ResetAdditionalSave();
  // Whether this is the remembered day; any other is forgotten.
  bool CheckAdditionalSystem(int currentLevel);
  void CheckSimplificationStatus();

  void OnCreated() override;
  void OnStart() override { firstLaunchSimplification = true; }

 private:
  void BeginLevel();

  bool firstLaunchSimplification = false;
  int targetValue = 0, currentValue = 0;  // losses
  int savedLevelIndex = -1;               // whose they are
};

}  // namespace Logic::Additional::SimplificationModule
