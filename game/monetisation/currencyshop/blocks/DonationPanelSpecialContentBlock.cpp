/*
 * Ties a block to the progress of the campaign. It stays away until the player bundle is loaded
 * and the day in hiddenUntil is won, then shows a lock until the day in blockedUntil is won.
 * CanShow also sets the lock and its text, so asking changes the display.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/canvas/graphics/Text.h"

// Special items, which the campaign first brings into sight and then unlocks.
class DonationPanelSpecialContentBlock : public DonationPanelContentBlock {
 public:
  Ref<SceneObject> lockObject;
  Ref<Text> lockObjectText;               // may be missing
  // With 10 and 3 the block is absent until day 3 is won and locked until day 10 is.
  int blockedUntil = 0, hiddenUntil = 0;  // the day to be won, from 1; 0: none
  FIELDS(DonationPanelSpecialContentBlock, DonationPanelContentBlock, lockObject, lockObjectText, blockedUntil,
         hiddenUntil)

  bool CanShow() override;

 private:
  static bool WaitsFor(int day);
};

bool DonationPanelSpecialContentBlock::CanShow() {
  if (!AssetBundleManager::Instance().IsPlayerBundleLoaded() || WaitsFor(hiddenUntil)) return false;
  bool isLocked = WaitsFor(blockedUntil);
  lockObject->SetActive(isLocked);
  if (isLocked && lockObjectText)
    lockObjectText->text = LocalizationManager::GetTextByKey("UnlockedAfter") + " " + std::to_string(blockedUntil) +
                           " " + LocalizationManager::GetTextByKey("AfterDay");
  // A locked block is still shown if its cells have something to offer.
  return DonationPanelContentBlock::CanShow();
}

bool DonationPanelSpecialContentBlock::WaitsFor(int day) {
  // Days count from 1 but the statistics from 0, so day 5 looks at index 4, where 0 means not yet
  // won. A day of 0 asks for nothing and does not wait.
  return day > 0 && Logic::Global::DataManager::instance->GetLevelStatistics(day - 1) == 0;
}
