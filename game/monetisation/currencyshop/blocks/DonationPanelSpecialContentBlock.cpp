#include "game/monetisation/currencyshop/blocks/DonationPanelSpecialContentBlock.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/canvas/graphics/Text.h"

bool DonationPanelSpecialContentBlock::CanShow() {
  if (!AssetBundleManager::Instance().IsPlayerBundleLoaded() || WaitsFor(hiddenUntil)) return false;
  bool isLocked = WaitsFor(blockedUntil);
  lockObject->SetActive(isLocked);
  if (isLocked && lockObjectText)
    lockObjectText->text = LocalizationManager::GetTextByKey("UnlockedAfter") + " " + std::to_string(blockedUntil) +
                           " " + LocalizationManager::GetTextByKey("AfterDay");
  return DonationPanelContentBlock::CanShow();
}

bool DonationPanelSpecialContentBlock::WaitsFor(int day) {
  return day > 0 && Logic::Global::DataManager::instance->GetLevelStatistics(day - 1) == 0;
}
