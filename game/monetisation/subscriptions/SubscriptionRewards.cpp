/*
 * Grants a subscriber one chest per server day and runs the countdown to the next. StartInitialize
 * waits for synced server time, then reads the stored date and starts the countdown, which
 * publishes each tick and the expiry through static events. TakeReward grants the loot, shows it,
 * moves the date and restarts the countdown. The date lives in nextRewardDate and in storage, and
 * SetNextRewardDate writes both.
 */
#include "game/monetisation/subscriptions/SubscriptionRewards.h"

#include "game/economy/display/RewardDataFactory.h"
#include "game/economy/loot/LootBoxData.h"
#include "game/economy/loot/RandomRewardData.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "game/economy/rewards/windows/UIPresentsWindow.h"
#include "game/monetisation/subscriptions/SubscriptionAnalytic.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/services/timers/ServerTimeManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/storage/Saved.h"

using Logic::Global::ServerTimeManager;

void SubscriptionRewards::StartInitialize(Ref<Subscriptions> owner) {
  subscriptions = owner;
  // A repeated call replaces the owner but starts no second wait.
  if (!isInitialized && !initialization.IsRunning()) initialization = StartRoutine(AwaitTrustedTime());
}

Routine SubscriptionRewards::AwaitTrustedTime() {
  co_await NextFrame();
  co_await Until([] { return ServerTimeManager::IsTimeSynced(); });
  // UISubscriptionButton asks for this flag before it offers the chest, because until then
  // nextRewardDate has not been read.
  isInitialized = true;
  CheckRewardTimer();
}

void SubscriptionRewards::CheckRewardTimer() {
  if (!subscriptions->IsSubscribed()) return Saved::Remove(NextRewardDateSave);
  // With no readable date the chest is due now: the countdown loop is skipped and timerExpired
  // fires at once.
  nextRewardDate = DateTime::FromStored(Saved::GetText(NextRewardDateSave)).value_or(ServerTimeManager::GetDateTime());
  CheckTimer();
}

void SubscriptionRewards::CheckTimer() {
  if (!countdown.IsRunning()) countdown = StartRoutine(CountDown());
}

Routine SubscriptionRewards::CountDown() {
  // The date is read again on each pass, so one set by OverrideSave during the wait moves the end
  // of a running countdown.
  while (nextRewardDate > ServerTimeManager::GetDateTime()) {
    timerTick((nextRewardDate - ServerTimeManager::GetDateTime()).ToText("hh\\:mm\\:ss"));
    co_await RealSeconds(1);
  }
  timerExpired();
}

// The owner is unset until StartInitialize, hence the first test.
bool SubscriptionRewards::CanTakeReward() const {
  return subscriptions && subscriptions->IsSubscribed() && ServerTimeManager::GetDateTime() >= nextRewardDate;
}

// The loot is granted in the frame that moves the date, so that no kill separates the two.
void SubscriptionRewards::TakeReward() {
  GamePrizeUniqueItemsContainer loot = lootBox.GetLoot().value();
  // Auto refresh stays disabled under this component's id until the chest window closes and
  // releases the same id.
  CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().Activate(Id()); });
  for (const GamePrizeRewardItem& item : loot) GamePrizeHelper::ReceiveReward(item, true, true, true, 1);
  ShowChest(loot);
  // The next chest comes at midnight, not 24 hours later: one taken at 15:30 is followed by
  // another after eight and a half hours.
  SetNextRewardDate(ServerTimeManager::GetDateTime().Date().AddDays(1));
  CheckTimer();
  rewardTaken();
  SubscriptionAnalytic::OnRewardChestTaken();
}

void SubscriptionRewards::ShowChest(const GamePrizeUniqueItemsContainer& loot) {
  using Logic::Global::GameEvents::UIPresentsWindow;
  // The loot and id are captured by value, so the callbacks do not need this component. The window
  // only displays what has already been granted.
  WindowManager::CreateWindowImmediate(WindowHandler::RewardsChestWindow, [loot, id = Id()](UIPresentsWindow& window) {
    std::vector<RewardData> cards;
    auto shopButton = [presents = Ref(window)] { return presents->ShopButtonOverlay(); };
    for (const GamePrizeRewardItem& item : loot) cards.push_back(RewardDataFactory::GetRewardData(item, shopButton));
    window.Initialize(cards, window.chestPrefabs.VIP, true);
    window.Closed.Add(Ref(window), [id](UIWindowManager::IWindow&) {
      CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(id); });
    });
  });
}

void SubscriptionRewards::OverrideSave(const std::string& date) {
  SetNextRewardDate(DateTime::FromStored(date).value_or(ServerTimeManager::GetDateTime()));
}

void SubscriptionRewards::SetNextRewardDate(DateTime date) {
  nextRewardDate = date;
  Saved::SetText(NextRewardDateSave, date.ToStored());
}
