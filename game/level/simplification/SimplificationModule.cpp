/*
 * Counts deaths in a campaign level and, at a level start, marks the level simplified once they
 * reach a random target, or at once after a first launch or a purchase. Calls from outside go
 * through the one instance and do nothing without it. A level number in the saved data brings the
 * simplification back when that level is entered again, until it is finished.
 */
#include "game/level/simplification/SimplificationModule.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

namespace Logic::Additional::SimplificationModule {
namespace {

bool IsCampaignDay() { return InitController::instance->levelType == LevelType::Simpl; }

}  // namespace

void SimplificationModule::OnCreated() {
  // The first one stays, with its counts; a later one removes itself.
  if (instance)
    Destroy(Ref<Component>(this));
  else
    instance = this;
}

void SimplificationModule::LevelStarted() {
  // An exception is reported and goes no further, so the level can still start.
  try {
    if (instance) instance->BeginLevel();
  } catch (const std::exception& exception) {
    GameMessages::Report(std::string("Error in simplification => ") + exception.what());
  }
}

void SimplificationModule::BeginLevel() {
  if (!IsCampaignDay()) return ResetValues();
  if (int level = InitController::instance->GetLevelIndex(); level != savedLevelIndex) {
    if (!CheckAdditionalSystem(level)) ResetValues();
    // Stored after ResetValues, which sets it to -1, and before the check below, which may save
    // it. A restart finds the same number and keeps its count.
    savedLevelIndex = level;
  }
  CheckSimplificationStatus();
}

bool SimplificationModule::CheckAdditionalSystem(int currentLevel) {
  // The save holds for one level; starting another clears it.
  if (Saved::GetInt(additionalSystemSave, additionalSaveDefault) != currentLevel) {
    ResetAdditionalSave();
    return false;
  }
  currentValue = 999;
  return isLevelSimplified = true;
}

void SimplificationModule::CheckSimplificationStatus() {
  if (!isLevelSimplified) {
    bool isOccasion = firstLaunchSimplification || purchaseSimplification;
    // With a target of 3, two deaths are not enough and three are. An occasion needs none.
    if ((currentValue < targetValue && !isOccasion) || !IsCampaignDay()) return;
    isLevelSimplified = true;
    // An occasion is saved and so outlasts leaving the level; simplification by deaths alone
    // clears the save.
    isOccasion ? ActivateAdditionalSave() : ResetAdditionalSave();
  }
  // An occasion is used up by this start, even if the level was simplified already.
  firstLaunchSimplification = purchaseSimplification = false;
}

void SimplificationModule::PlayerKilled() {
  if (!instance || !IsCampaignDay()) return;
  // Enough deaths write the save as well, but isLevelSimplified changes only at the next start.
  if (++instance->currentValue >= instance->deathToActivateAdditional) instance->ActivateAdditionalSave();
  Ref<IAPStoreManager> store = IAPStoreManager::instance;
  if (store && store->paywallIAP)
    store->paywallIAP->RecheckPaywallItems(instance->savedLevelIndex, instance->currentValue);
}

void SimplificationModule::LevelFinished() {
  if (instance && IsCampaignDay()) instance->ResetAdditionalSave();
}

// A restart keeps the count.
void SimplificationModule::SceneChanged(const std::string& sceneName) {
  // Also forgets the level's number, so on return BeginLevel treats it as new and looks at the
  // save.
  if (instance && sceneName != ToText(SceneIndex::LevelScene)) instance->ResetValues();
}

void SimplificationModule::PurchaseCompleted(ShopPanelDataType dataType) {
  using enum ShopPanelDataType;
  // The last purchase decides: one of another type takes the occasion back.
  if (instance) instance->purchaseSimplification = dataType == Weapons || dataType == Shields || dataType == Towers;
}

void SimplificationModule::ResetValues() {
  isLevelSimplified = false;
  currentValue = 0;
  savedLevelIndex = -1;
  RecalculateTargetValue();
}

void SimplificationModule::RecalculateTargetValue() {
  targetValue = Random::Shared().Range(minRandomValue, maxRandomValue);
}

// Needs savedLevelIndex to be that of the running level.
void SimplificationModule::ActivateAdditionalSave() { Saved::SetInt(additionalSystemSave, savedLevelIndex); }

void SimplificationModule::ResetAdditionalSave() { Saved::SetInt(additionalSystemSave, additionalSaveDefault); }

}  // namespace Logic::Additional::SimplificationModule
