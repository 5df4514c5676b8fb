/*
 * Runs the wheel's cycle of spins, draws the prizes of its sectors and keeps both across sessions.
 * StartUp restores the cycle from saved settings and the prizes from a file, and the free spin's
 * timer later starts the cycle again. For a spin, a caller asks GetCurrentSpinSetup for the kind
 * and price, pays through TrySpin and reports SpinUsed, which moves the cycle on and saves it. The
 * kind of the next spin, the gold price and the gold count are shared by these steps, so a change
 * to one has to keep the three saved values in agreement.
 */
#include "game/economy/wheel/FortuneWheel.h"

#include <cmath>
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/wheel/FortuneWheelSaveGameContainer.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/TimerQueries.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "runtime/Log.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/MainThread.h"

namespace {
constexpr const char* spinTypeKey = "Fortune_SpinType";
constexpr const char* goldIndexKey = "Fortune_SpinGoldIndex";
constexpr const char* goldPriceKey = "Fortune_SpinGoldPrice";

// A good may have left the game since its prize was drawn.
bool HoldsOnlyKnownPrizes(const FortuneWheelContainer::List& rewards) try {
  return !rewards.empty() && std::ranges::none_of(rewards, [](const FortuneWheelReward& reward) {
    GamePrizeRewardItem item = reward.Reward();
    return item.itemType == ShopPanelDataType::None || (item.NeedsRecord() && !item.Record());
  });
} catch (const std::exception&) {
  return false;
}
}  // namespace

Ref<Logic::Global::Timers::Timer> FortuneWheel::FreeSpinTimer() {
  return Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::FortuneWheelTimer>();
}

SafeJsonFile<FortuneWheelContainer::List> FortuneWheel::JsonFile() {
  SafeJsonFile<FortuneWheelContainer::List> file(std::filesystem::path(Saved::Folder()) /
                                                 "Common/Data/Customize/Wheel.dat");
  // The file is checked against a hash, so LoadRewards must be ready to get nothing back.
  file.SetCheckFileHash(true, "FortuneWheel_Main");
  return file;
}

Routine FortuneWheel::StartUp() {
  co_await Seconds(0.5f);
  EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, this, &FortuneWheel::OnTimerCompleted);
  PrepareSave();
  co_await Seconds(1.5f);
  // A timer that ran out while the game was closed is dealt with here, because OnTimerCompleted
  // ignores events until initialized is set.
  if (IsRunning(FreeSpinTimer()))
    LoadRewards();
  else
    TimerExpired();
  initialized = true;
}

void FortuneWheel::PrepareSave() {
  // With nothing saved, the cycle starts at a free spin and the default gold price.
  currentSpinType =
      static_cast<FortuneWheelSpinType>(Saved::GetInt(spinTypeKey, static_cast<int>(FortuneWheelSpinType::Free)));
  currentGoldSpinIndex = Saved::GetInt(goldIndexKey);
  currentGoldSpinPrice = Saved::GetInt(goldPriceKey, defaultGoldSpinPrice);
}

void FortuneWheel::LoadRewards() {
  std::optional rewards = JsonFile().ReadSaveFile();
  if (!rewards || !HoldsOnlyKnownPrizes(*rewards)) return GenerateNewRewards();
  container = FortuneWheelContainer(*rewards);
}

void FortuneWheel::OnTimerCompleted(const Hashtable& args) {
  // The event is shared by other timers, so the arguments are checked for this one.
  if (initialized && IsAbout(args, FreeSpinTimer())) TimerExpired();
}

void FortuneWheel::TimerExpired() {
  // A free spin that was not used stays, and so do its prizes; in any other state a new cycle
  // begins.
  if (currentSpinType == FortuneWheelSpinType::Free)
    LoadRewards();
  else
    RestartCycle();
}

void FortuneWheel::RestartCycle() {
  currentSpinType = FortuneWheelSpinType::Free;
  currentGoldSpinIndex = 0;
  currentGoldSpinPrice = defaultGoldSpinPrice;
  SaveCycle();
  // While a spin is active its prizes must not change under it, so the cycle is reset but the
  // sectors are left as they are.
  if (!spinIsActive) GenerateNewRewards();
}

void FortuneWheel::SaveCycle() const {
  Saved::SetInt(goldPriceKey, currentGoldSpinPrice);
  Saved::SetInt(spinTypeKey, static_cast<int>(currentSpinType));
  Saved::SetInt(goldIndexKey, currentGoldSpinIndex);
}

// The base price grows by a share for each level, then is rounded to the nearest step. With base
// 100, level 25, a share of 0.025 and step 50, 162.5 is 3.25 steps, so the price is 150. At base
// 150 it is 243.75, which becomes 250.
int FortuneWheel::GoldPrice() const {
  int level = Logic::Global::DataManager::instance->LastOpenedLevel;
  float price = static_cast<float>(currentGoldSpinPrice * level) * goldMultiplierPerLevel +
                static_cast<float>(currentGoldSpinPrice);
  // Keeps a step of 0 from dividing by zero.
  int step = std::max(1, goldPriceRoundValue);
  return static_cast<int>(std::lround(static_cast<double>(price) / step)) * step;
}

FortuneWheel::SpinSetup FortuneWheel::GetCurrentSpinSetup() {
  using enum FortuneWheelSpinType;
  FortuneWheel& wheel = Instance();
  FortuneWheelSpinType& type = wheel.currentSpinType;
  // An advert and jewels are two ways to pay for the same spin. The choice is written back through
  // the reference, so the next TrySpin charges what was shown here.
  if (type == Ad || type == Jewel) type = wheel.IsAdAvailable() ? Ad : Jewel;
  switch (type) {
    case Free:
    case Ad:
    case Waiting: return {type, 0};
    case Gold: return {type, wheel.GoldPrice()};
    case Jewel: return {type, wheel.defaultJewelSpinPrice};
    default: return {};
  }
}

bool FortuneWheel::IsAdAvailable() const { return GamePurchaseManager::instance->CheckAdStatus(); }

bool FortuneWheel::TrySpin(std::function<void()> success) {
  using enum FortuneWheelSpinType;
  FortuneWheel& wheel = Instance();
  FortuneWheelSpinType type = wheel.currentSpinType;
  if (type == Ad) return wheel.CheckAd(success);
  // The type is tested before each CheckCurrency, since that call also takes the money. Waiting
  // and None match nothing and give false.
  bool isPaid = type == Free || (type == Gold && wheel.CheckCurrency(Model::CurrencyType::Gold, wheel.GoldPrice())) ||
                (type == Jewel && wheel.CheckCurrency(Model::CurrencyType::Jewel, wheel.defaultJewelSpinPrice));
  if (isPaid) success();
  return isPaid;
}

// Takes the price at once if the player can pay; otherwise it changes no balance, and announces
// the shortage with an event and a sound.
bool FortuneWheel::CheckCurrency(Model::CurrencyType type, int price) {
  if (GameCurrencyManager::instance->CheckCurrency(type, price)) {
    GameCurrencyManager::instance->SubtractCurrency(type, price);
    return true;
  }
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", type}});
  SoundsManager::PlaySound("NoEnoughMoney");
  return false;
}

bool FortuneWheel::CheckAd(std::function<void()> success) {
  if (!IsAdAvailable()) return false;
  // The free spin may come back while the advert runs. It is still there after this one.
  auto spin = [this, success] {
    // The type is set to Ad before success runs, so a SpinUsed called from there counts an advert
    // and not the free spin. If the type had become Free in the meantime, RestartCycle then brings
    // that spin back.
    bool isFreeSpinBack = std::exchange(currentSpinType, FortuneWheelSpinType::Ad) == FortuneWheelSpinType::Free;
    success();
    if (isFreeSpinBack) RestartCycle();
  };
  // The reward is passed on to the main thread, as it changes the wheel's state. True means that
  // the advert was requested, not that the spin was earned.
  GamePurchaseManager::instance->ShowRewardedAd([spin] { MainThread::Run(spin); }, [] {});
  return true;
}

void FortuneWheel::SpinUsed() {
  using enum FortuneWheelSpinType;
  FortuneWheel& wheel = Instance();
  FortuneWheelSpinType& type = wheel.currentSpinType;
  // The order is free, then advert or jewels, then gold, then waiting. The free spin also launches
  // the timer whose end restarts the cycle.
  if (type == Free) {
    FreeSpinTimer()->Launch(wheel.freeSpinDelay.TotalSeconds());
    EventManager::wheelFortuneTimerStart();
    type = Ad;
    wheel.currentGoldSpinIndex = 0;
  } else if (type == Ad || type == Jewel) {
    type = Gold;
    wheel.currentGoldSpinIndex = 0;
  } else if (type == Gold) {
    wheel.GoldSpinUsed();
  }
  wheel.SaveCycle();
}

void FortuneWheel::GoldSpinUsed() {
  // The price rises after the last gold spin too, until RestartCycle resets it. With the defaults
  // the base prices are 100, 150 and 200, and the third spin brings the index to 3 and the type to
  // Waiting.
  currentGoldSpinPrice += goldIncreasePerSpin;
  if (++currentGoldSpinIndex >= possibleGoldSpins) currentSpinType = FortuneWheelSpinType::Waiting;
}

void FortuneWheel::GenerateNewRewards() {
  FortuneWheelContainer::List rewards;
  for (const std::string& slot : slotOrder) {
    auto [item, weight, name] = GenerateItem(slot);
    // A sector without a prize keeps its place, and never wins.
    rewards.push_back(item ? FortuneWheelReward(name == JackpotSlotName, *item, weight, name) : FortuneWheelReward());
  }
  // The container is replaced before the event, so that listeners already read the new prizes from
  // Container().
  container = FortuneWheelContainer(rewards);
  rewardsGenerated();
  JsonFile().WriteSaveFile(rewards);
}

// Several pairs may share a slot name. They are tried in order, and the first drawn category that
// yields an item wins; if none does, a fallback prize is used.
FortuneWheel::SectorItem FortuneWheel::GenerateItem(const std::string& slot) const {
  std::optional<int> firstWeight;
  for (const FortuneWheelRewardPair& pair : rewardPairs) {
    if (pair.slotName != slot) continue;
    const FortuneWheelRewardStage& stage = pair.chances->DefaultReward();
    // Remembers the weight of the first matching stage with any chances, so that a fallback prize
    // keeps its sector's weight. With no such stage the weight is 1.
    if (!firstWeight && stage.Count() > 0) firstWeight = stage.SectorChance();
    auto draws = RandomRewardHelper::GetRandomCategoriesEnumerable(stage);
    while (std::optional category = draws.Next())
      if (std::optional item = pair.rewards->GetReward(*category)) return {item, stage.SectorChance(), slot};
  }
  Log::Error("There is no any reward for stage of " + slot + " reward. Using fallback rewards");
  return {fallbackRewards.GetRandom(), firstWeight.value_or(1), slot};
}

std::optional<FortuneWheelReward> FortuneWheel::CalculateWinner(const FortuneWheelContainer::List& rewards,
                                                                int& winIndex, bool allowJackpot) {
  winIndex = RandomRewardHelper::DrawPlace(rewards, [=](const FortuneWheelReward& reward) {
    // A barred jackpot weighs 0 whatever its own chance, and a negative chance is raised to 0.
    return reward.IsJackpot() && !allowJackpot ? 0 : std::max(0, reward.RewardChance());
  });
  if (winIndex < 0) return {};
  return rewards[winIndex];
}

void FortuneWheel::RequestSave(FortuneWheelSaveGameContainer& record) {
  FortuneWheel& wheel = Instance();
  // The multiplier and premium fields are filled with the fixed values -1 and 0, as the wheel
  // keeps no such state here.
  record.CollectData(static_cast<int>(wheel.currentSpinType), -1, wheel.currentGoldSpinIndex,
                     wheel.currentGoldSpinPrice, 0);
}

void FortuneWheel::OverrideSave(const FortuneWheelSaveGameContainer& record) {
  FortuneWheel& wheel = Instance();
  wheel.currentSpinType = static_cast<FortuneWheelSpinType>(record.spinType);
  // A record that was never filled has type 0, which is None. It is taken as a fresh start, with
  // the free spin ready.
  if (wheel.currentSpinType == FortuneWheelSpinType::None) {
    wheel.currentSpinType = FortuneWheelSpinType::Free;
    FreeSpinTimer()->ForceStop(true);
  }
  // Without a running timer the free spin is due, so the record's gold values are dropped and a
  // new cycle starts.
  if (!IsRunning(FreeSpinTimer())) return wheel.RestartCycle();
  wheel.currentGoldSpinIndex = record.goldSpin;
  // The saved price is never taken below the default: 0 becomes 100, and with the premium flag at
  // 1 a price of 250 becomes 400.
  wheel.currentGoldSpinPrice =
      std::max(record.goldPrice, record.premium == 1 ? wheel.defaultPremiumGoldSpinPrice : wheel.defaultGoldSpinPrice);
  wheel.SaveCycle();
}

void FortuneWheel::OnNotificationClicked() {
  auto window = WindowHandler::UIFortuneWheel.AsBase();
  // Outside the main scene, or while it loads, the window is scheduled for the main menu instead
  // of being opened now.
  if (!Helper::IsActiveScene(SceneIndex::MainScene) || LoadingScreen::instance->IsLoading())
    return WindowManager::ScheduleWindowCreation(SceneType::SceneMainMenu, window, {}, {}, true);
  if (LoadgameManager::IsLoadingScreenActive || !CheckValid(FreeSpinTimer())) return;
  // Keeps a second click from queueing the same window twice.
  if (!WindowManager::Utility::IsWindowOpenedOrQueued(window))
    WindowManager::CreateOrEnqueueWindow(window, {}, {}, true);
}
