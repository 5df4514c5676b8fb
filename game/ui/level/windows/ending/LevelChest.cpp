/*
 * Remembers which days still owe the player a chest, and opens such chests. Owe saves a mark under
 * the day's key, OfferOwed goes through the marks and queues a window for each chest that can be
 * opened, and Open shows one directly. Both ways fill the window through Filler, which removes the
 * mark when the loot is granted or the window closes.
 */
#include "game/ui/level/windows/ending/LevelChest.h"

#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "game/economy/rewards/windows/UIRewardChestWithAdWindow.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/storage/Saved.h"

namespace UICanvas::Window::LevelChest {

namespace {
void ExchangeOwnedForGold(GamePrizeUniqueItemsContainer& loot) {
  // Runs backwards so that removing an item does not shift those still to be looked at.
  // Consumables stay, as they can be owned more than once.
  for (int i = loot.Count() - 1; i >= 0; i--) {
    if (GamePrizeHelper::IsConsumable(loot[i]) || !GamePrizeHelper::CheckItemIsBought(loot[i])) continue;
    // Built before the removal, because afterwards loot[i] is no longer this item. An owned item
    // that costs 300 becomes 300 gold.
    GamePrizeRewardItem gold{.itemCount = GamePrizeHelper::GetPurchaseCost(loot[i]),
                             .itemType = ShopPanelDataType::Gold};
    loot.RemoveItem(i);
    loot.Add(gold);
  }
}

// Day 4 gives "OwedChest_4". The key is in the player's saved data, so with another prefix the
// chests owed so far would not be found.
std::string KeyOf(int day) { return "OwedChest_" + std::to_string(day); }

// The purse keeps its figures until the chest has been emptied into it.
auto Filler(int day, const LootBoxContainer& chest, std::function<void()> onClosed) {
  // Captures copies, since a queued window may be filled long after the caller has returned. The
  // loot is drawn only then.
  return [=](UI::Windows::UIRewardChestWithAdWindow& window) {
    GamePrizeUniqueItemsContainer loot = chest.lootBox.GetLoot().value();
    ExchangeOwnedForGold(loot);
    int id = window.Id();
    CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().Activate(id); });
    window.Initialize(loot, window.ChestPrefabs().lootBoxLevel, chest.isFree, true);
    window.Granted.Add(Ref(window), [day] { Forget(day); });
    window.Closed.Add(Ref(window), [=](IWindow&) {
      Forget(day);
      CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(id); });
      onClosed();
    });
  };
}
}  // namespace

bool CanBeOpened(const LootBoxContainer& chest) {
  // The advert is asked about only when the chest is not free.
  return chest.lootBox.relatedData && chest.lootBox.rewardData &&
         (chest.isFree || GamePurchaseManager::instance->CheckAdStatus());
}

void Open(int day, const LootBoxContainer& chest, std::function<void()> onClosed) {
  WindowManager::CreateWindowImmediate(WindowHandler::RewardChestWithAdWindow, Filler(day, chest, std::move(onClosed)));
}

void Owe(int day) {
  Ref<LevelData> data = InitController::GetLevelDataByIndex(day);
  // Owing the same day again writes the same mark, so it does not add a second chest.
  if (data && data->LootBoxContainer.useLootBox) Saved::SetInt(KeyOf(day), 1);
}

void Forget(int day) { Saved::Remove(KeyOf(day)); }

void OfferOwed() {
  // With 5 allowed levels this looks at days 0 to 4. A chest that cannot be opened now keeps its
  // mark and is considered again at the next call.
  for (int day = 0; day < Logic::Global::DataManager::instance->allowedLevelCount; day++) {
    Ref<LevelData> data = Saved::Has(KeyOf(day)) ? InitController::GetLevelDataByIndex(day) : nullptr;
    if (data && CanBeOpened(data->LootBoxContainer))
      WindowManager::EnqueueOrScheduleWindow(SceneType::SceneMainMenu, WindowHandler::RewardChestWithAdWindow,
                                             Filler(day, data->LootBoxContainer, [] {}),
                                             [day] { return Saved::Has(KeyOf(day)); });
  }
}

}  // namespace UICanvas::Window::LevelChest
