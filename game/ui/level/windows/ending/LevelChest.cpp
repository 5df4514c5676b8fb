#include "game/ui/level/windows/ending/LevelChest.h"

#include "game/data/records/level/LevelBonuses.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "game/economy/rewards/windows/UIRewardChestWithAdWindow.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UICanvas::Window::LevelChest {

namespace {
void ExchangeOwnedForGold(GamePrizeUniqueItemsContainer& loot) {
  for (int i = loot.Count() - 1; i >= 0; i--) {
    if (GamePrizeHelper::IsConsumable(loot[i]) || !GamePrizeHelper::CheckItemIsBought(loot[i])) continue;
    GamePrizeRewardItem gold{.itemCount = GamePrizeHelper::GetPurchaseCost(loot[i]),
                             .itemType = ShopPanelDataType::Gold};
    loot.RemoveItem(i);
    loot.Add(gold);
  }
}
}  // namespace

bool CanBeOpened(const LootBoxContainer& chest) {
  return chest.lootBox.relatedData && chest.lootBox.rewardData &&
         (chest.isFree || GamePurchaseManager::instance->CheckAdStatus());
}

void Open(const LootBoxContainer& chest, std::function<void()> onClosed) {
  GamePrizeUniqueItemsContainer loot = chest.lootBox.GetLoot().value();
  ExchangeOwnedForGold(loot);
  auto fill = [loot, isFree = chest.isFree, onClosed](UI::Windows::UIRewardChestWithAdWindow& window) {
    window.Initialize(loot, window.ChestPrefabs().lootBoxLevel, isFree, true);
    window.Closed.Add(Ref(window), [onClosed](IWindow&) { onClosed(); });
  };
  WindowManager::CreateWindowImmediate(WindowHandler::RewardChestWithAdWindow, fill);
}

}  // namespace UICanvas::Window::LevelChest
