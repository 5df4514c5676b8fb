/*
 * Opens one of four reward windows with contents, as the game would after a level. Reward picks
 * the window by its word, and the manager is given a function that fills it. Three of these draw
 * their loot through LevelLoot, anew for each window, while the fourth gets a fixed list of
 * notices. The chest and the presents also hold the currency counters still until the window
 * closes.
 */
#include "game/economy/display/RewardDataFactory.h"
#include "game/economy/loot/LootBox.h"
#include "game/economy/loot/LootBoxData.h"
#include "game/economy/loot/RandomRewardData.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/windows/UIItemOpenedWindow.h"
#include "game/economy/rewards/windows/UIPresentsWindow.h"
#include "game/economy/rewards/windows/UIRewardChestWithAdWindow.h"
#include "game/economy/rewards/windows/UIRewardWindow.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/notices/UnlockItem.h"
#include "runtime/content/Content.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace RewardCommands {

GamePrizeUniqueItemsContainer LevelLoot() {
  LootBox box{Content::Load<LootBoxData>("Data/Loot/LevelChest"),
              Content::Load<RandomRewardData>("Data/Loot/RandomRewards")};
  // The value is taken without a check, so a box that gives no loot throws here.
  return box.GetLoot().value();
}

// As every opener does: the counters stand still, and the flying coins count them up to the balance.
void HoldCounters(AWindowBase& window) {
  // The panels refresh by themselves again only when the window closes, so this must be paired
  // with the handler below.
  CurrencyPanels::ForEach([](ACurrencyPanel& panel) { panel.SetAutoRefresh(false); });
  window.Closed.Add(Ref(window), [](IWindow&) {
    CurrencyPanels::ForEach([](ACurrencyPanel& panel) { panel.SetAutoRefresh(true); });
  });
}

void FillChest(UI::Windows::UIRewardChestWithAdWindow& window) {
  // Held before the window is filled, or the counters could jump to the new balance before the
  // coins fly.
  HoldCounters(window);
  window.Initialize(LevelLoot(), window.ChestPrefabs().lootBoxLevel, true, true);
}

void FillPresents(Logic::Global::GameEvents::UIPresentsWindow& window) {
  std::vector<RewardData> rewards;
  // Comes before the rewards are received below, since receiving them changes the balance that the
  // counters show.
  HoldCounters(window);
  // The loot is drawn once and lives as long as the loop, so what is received and what is shown
  // are the same items.
  for (const GamePrizeRewardItem& item : LevelLoot()) {
    GamePrizeHelper::ReceiveReward(item, false, false, false, 1);  // the window only shows it
    rewards.push_back(RewardDataFactory::GetRewardData(item, {}));
  }
  window.Initialize(rewards, window.chestPrefabs.LootBoxSimple, true);
}

void FillList(UI::Rewarding::UIRewardWindow& window) {
  window.LoadData(UI::Rewarding::UIRewardWindow::ContentType::Reward, LevelLoot(), {"OpenedItems"}, "Rewards", {});
}

void FillNotices(UICanvas::Window::UIItemOpenedWindow& window) {
  using namespace Logic::Additional;
  // The first three have classes of their own, while the modes added below share the plain one.
  // Each is told apart by its group.
  std::vector<std::shared_ptr<UnlockItem>> notices{
      std::make_shared<BonusUnlockItem>(), std::make_shared<ShopUnlockItem>(), std::make_shared<SecretUnlockItem>()};
  notices[0]->GroupId = "BonusUnlock";
  notices[1]->GroupId = "ShopItem";
  notices[2]->GroupId = "SecretUnlock";
  for (const char* mode :
       {"TankModeUnlock", "MultiplayerUnlock", "TankEndless", "EndlessUnlock"})  // only the first chains fall
    notices.emplace_back(std::make_shared<UnlockItem>())->GroupId = mode;
  window.SetData(notices, true);
}

void Reward(Line& line) {
  Director::Start();
  std::string kind = line.Take("the window").text;
  // Closes the line before a window opens, so the check of the words comes first.
  line.End();
  if (kind == "chest") return WindowManager::CreateWindowImmediate(WindowHandler::RewardChestWithAdWindow, FillChest);
  if (kind == "presents")
    return WindowManager::CreateWindowImmediate(WindowHandler::ChristmasPresentsWindow, FillPresents);
  if (kind == "list") return WindowManager::CreateWindowImmediate(WindowHandler::RewardWindow, FillList);
  if (kind == "notices") return WindowManager::CreateWindowImmediate(WindowHandler::ItemOpenedWindow, FillNotices);
  // Reached only by an unknown word, as each known one has returned above.
  throw Failure("there is no reward window '" + kind + "'");
}

const bool known =
    Commands::Add("Rewards", {{"reward", "chest|presents|list|notices",
                               "opens that window with a level's loot, or the notices of the menu", &Reward}});

}  // namespace RewardCommands
