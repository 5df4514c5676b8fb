/*
 * Runs a calendar of 30 daily prizes. At the start it takes up the saved month or begins a new
 * one, then compares the date once a second to find today's index, count down to the next prize or
 * begin the next month. The prizes themselves are not saved: they are drawn from the seed and
 * level, so those must be set before GenerateRewards. Checks of the date have no effect until the
 * month's data is in place. Taking a prize grants it, marks the day in storage and starts the
 * countdown.
 */
#include "game/economy/daily/DailyRewardManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/GameTaskType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/rewards/PrizeGiving.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/timers/DailyRewardTimer.h"
#include "game/services/timers/ServerTimeManager.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/TimerQueries.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace {
std::string StateKeyOf(int day) { return DailyRewardManager::RewardTakenState + std::to_string(day); }

bool CountsServerTime(Logic::Global::Timers::Timer& timer) {
  return timer.Model() && timer.Model()->TimeType() == Logic::Global::Timers::TimeTypes::Server;
}

// The price of a piece of clothing or a tower that the player has already.
std::optional<int> GoldInPlaceOf(const DailyRewardSubItem& prize) {
  using enum DailyRewardPrizeType;
  if (prize.prizeType == Clothes && Prizes::Wardrobe().GetClothesProgress(prize.clothesSet, prize.clothesRegion) == 1)
    return prize.clothesSet->GetCostClothPart(prize.clothesRegion);
  if ((prize.prizeType == Tower || prize.prizeType == Emojis) && prize.towerData &&
      Prizes::TowerStock().GetTowerIsBoughtAndUpgraded(prize.towerData, 0) == 1)
    return prize.towerData->towerCost;
  return {};
}

// The gold a prize pays out: its own count, or the price of what the player has already. Empty
// means that no gold is due.
std::optional<int> GoldPaidFor(const DailyRewardSubItem& prize) {
  if (prize.prizeType == DailyRewardPrizeType::Emojis) return {};
  return prize.prizeType == DailyRewardPrizeType::Gold ? prize.prizeCount : GoldInPlaceOf(prize);
}

void GrantDailyPrize(const DailyRewardSubItem& prize) {
  using enum DailyRewardPrizeType;
  // Ownership is tested again at this moment, since dailyRewards keeps the prizes as drawn; an
  // item owned by now pays its price.
  if (std::optional gold = GoldPaidFor(prize)) return Prizes::Progress().AddMoney(*gold, true);
  int count = prize.prizeCount;
  switch (prize.prizeType) {
    case Clothes: return Prizes::GiveClothes(Prizes::Wardrobe().DataToIndex(prize.clothesSet), prize.clothesRegion);
    case Projectiels: return Prizes::Give(prize.projectileData->prefabType, count);
    case TowerWeapon: return Prizes::Give(prize.towerWeaponData->type, count);
    case Skills: return Prizes::Give(prize.skillData->skillType, count);
    case GroundDefence: return Prizes::Give(prize.defenceType->prefabType, count);
    case Jewel: return GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Jewel, count);
    case Ticket: return EndlessAccessModule::PurchaseTickets(count);
    case Tower:
      Prizes::TowerStock().BuyTowerPack(prize.towerData, 0, true);
      if (PlayerTasksManager::instance)
        PlayerTasksManager::instance->SavePlayerTasksStatistics(PlayerTasks::UpgradeTower, 1);
      return;
    default: return;
  }
}

// Only gold is paid a second time, so a type in this table just logs its number.
void RefuseToDouble(DailyRewardPrizeType type) {
  using enum DailyRewardPrizeType;
  static const std::map<DailyRewardPrizeType, int> codes = {{Tower, 1},       {Clothes, 2}, {GroundDefence, 4},
                                                            {Projectiels, 5}, {Skills, 5},  {TowerWeapon, 6},
                                                            {Ticket, 8},      {Jewel, 9}};
  if (codes.contains(type)) Log::Error("Can't double non gold " + std::to_string(codes.at(type)));
}
}  // namespace

void DailyRewardManager::OnStart() {
  dailyRewardTimer =
      Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::DailyRewardTimer>();
  if (rewardData) CallAfter(1, Clock::Game, this, [this] { InitializeReward(); });
}

void DailyRewardManager::OnFocus(bool focused) {
  if (focused) CheckCurrentDate();
}

// Empty without a timer, or while a timer on server time has no synced clock; callers must then
// wait or leave.
std::optional<DateTime> DailyRewardManager::GetNowDateTime() const {
  using Logic::Global::ServerTimeManager;
  if (!dailyRewardTimer) return {};
  if (!CountsServerTime(*dailyRewardTimer)) return Calendar::Now();
  if (!ServerTimeManager::IsTimeSynced()) return {};
  return ServerTimeManager::GetDateTime();
}

void DailyRewardManager::InitializeReward() {
  generatorLevel = 0;
  rewardsState.assign(daysInMonth, 0);
  if (Saved::Has(IntializationSeed))
    StartRoutine(UseExistingRewards());
  else
    GenerateNewSeed();
  // While the routine still waits for the time, these prizes are provisional; it draws them again
  // once the saved seed is read.
  GenerateRewards();
  generationCompleted = true;
  if (!checking.IsRunning()) checking = StartRoutine(CheckingRoutine());
}

Routine DailyRewardManager::UseExistingRewards() {
  // The day's index can't be worked out before the time is known.
  co_await Until([this] { return GetNowDateTime().has_value(); });
  generatorSeed = Saved::GetInt(IntializationSeed);
  generatorLevel = Saved::GetInt(IntializationLastLevel);
  // A date that can't be read lies long ago, which ends the month.
  generationDate = DateTime::FromStored(Saved::GetText(InitializationDate)).value_or(DateTime());
  // The index counts from 0: a month begun on the 1st gives 3 on the 4th, the fourth prize.
  daysFromGeneration = (*GetNowDateTime() - generationDate).Days();
  if (daysFromGeneration < 0) co_return RestartAfterClockChange();
  for (int day = 0; day < daysInMonth; day++) rewardsState[day] = Saved::GetInt(StateKeyOf(day));
  // Set only now, as CheckCurrentDate would otherwise judge the month by a start date and states
  // not yet read.
  isSaveDataLoaded = true;
  GenerateRewards();
}

void DailyRewardManager::RestartAfterClockChange() {
  GameMessages::Report("Time pass detected in daily (1)!");
  GenerateNewSeed();
  GenerateRewards();
}

void DailyRewardManager::GenerateNewSeed() {
  std::optional now = GetNowDateTime();
  if (!now) return Log::Error("Failed generate new seed, now time not found");
  SetSeed(Random::Shared().Range(0, 1000000), Prizes::Progress().LastOpenedLevel);
  SetMonth(*now, 0, {});
}

// The level is saved with the seed, so progress made during the month does not change its prizes.
void DailyRewardManager::SetSeed(int seed, int level) {
  Saved::SetInt(IntializationSeed, generatorSeed = seed);
  Saved::SetInt(IntializationLastLevel, generatorLevel = level);
}

void DailyRewardManager::SetMonth(DateTime now, int day, const std::vector<int>& states) {
  // Cut to midnight, so the day changes at midnight and not at the hour of the draw. On 10 May at
  // 15:00 with day 3, the month starts on 7 May at 0:00.
  generationDate = DateTime(now.Year(), now.Month(), now.Day()).AddDays(-day);
  Saved::SetText(InitializationDate, generationDate.ToStored());
  daysFromGeneration = day;
  rewardsState = states;
  // Missing states become 0 and surplus ones are dropped, so a new month can pass an empty list.
  rewardsState.resize(daysInMonth);
  for (int index = 0; index < daysInMonth; index++) Saved::SetInt(StateKeyOf(index), rewardsState[index]);
  isSaveDataLoaded = true;
}

// Uses the seed and level in memory; SetSeed and GenerateNewSeed do not draw, so this must follow
// them.
void DailyRewardManager::GenerateRewards() { dailyRewards = rewardData->GetPrizePool(generatorSeed, generatorLevel); }

// Here date is the number of days since the month began, not a calendar date.
void DailyRewardManager::OverrideSave(int seed, int level, int date, const std::vector<int>& states) {
  SetSeed(seed, level);
  std::optional now = GetNowDateTime();
  if (!now) return Log::Error("Failed override save, now time not found");
  SetMonth(*now, date, states);
  GenerateRewards();
}

Routine DailyRewardManager::CheckingRoutine() {
  CheckCurrentDate();
  co_await NextFrame();
  for (;;) {
    if (generationCompleted && Saved::Has(IntializationSeed)) CheckCurrentDate();
    co_await RealSeconds(1);
  }
}

void DailyRewardManager::CheckCurrentDate() {
  std::optional now = GetNowDateTime();
  if (!now || !isSaveDataLoaded) return;
  daysFromGeneration = (*now - generationDate).Days();
  // Tested before the month's end: on index 29 a taken prize only starts the countdown. On index
  // 30 there is no state, GetRewardState gives 0, and the month is renewed below.
  if (GetcurrentRewardState() == 1) return LaunchTimerToNextReward();
  if (daysFromGeneration < daysInMonth) return;
  Saved::Remove(IntializationSeed);
  GenerateNewSeed();
  GenerateRewards();
  dailyRewardTimer->ForceStop(true);
}

void DailyRewardManager::LaunchTimerToNextReward() {
  // CheckCurrentDate comes here every second once today's prize is taken, so a running countdown
  // is left alone.
  if (!dailyRewardTimer || IsRunning(dailyRewardTimer)) return;
  DateTime now = CountsServerTime(*dailyRewardTimer) ? Logic::Global::ServerTimeManager::GetDateTimeWithTimezoneOffset()
                                                     : Calendar::Now();
  // Seconds to the next midnight: 9000 at 21:30.
  int seconds = static_cast<int>((now.Date().AddDays(1) - now).TotalSeconds());
  if (seconds > 0) dailyRewardTimer->Launch(seconds);
}

std::string DailyRewardManager::GetDailyTimer() {
  // A clock set back is also noticed here, so asking for the text can begin a new month.
  if (daysFromGeneration < 0) RestartAfterClockChange();
  return IsValid(dailyRewardTimer) && GetcurrentRewardState() == 1 ? dailyRewardTimer->FormatTimespan() : "";
}

int DailyRewardManager::GetRewardState(int index) const { return EntryOr(rewardsState, index, 0); }

std::vector<DailyRewardSubItem> DailyRewardManager::GetRewards() const {
  // Only the copy is changed, so the stored prizes stay as drawn and ownership is judged again at
  // the next call.
  std::vector<DailyRewardSubItem> copy = dailyRewards;
  RecheckBuyState(copy);
  return copy;
}

void DailyRewardManager::RecheckBuyState(std::vector<DailyRewardSubItem>& rewards) const {
  // Starts at today if its prize waits, else at tomorrow: index 4 with state 1 starts at 5. Days
  // gone by keep what was drawn.
  for (int day = std::max(0, daysFromGeneration + GetcurrentRewardState()); day < std::ssize(rewards); day++)
    if (std::optional gold = GoldInPlaceOf(rewards[day])) ReplaceItemForGold(rewards[day], *gold);
}

void DailyRewardManager::ReplaceItemForGold(DailyRewardSubItem& item, int goldCount) {
  item = DailyRewardSubItem(DailyRewardPrizeType::Gold, goldCount);
}

const DailyRewardSubItem* DailyRewardManager::TodaysPrize() const {
  if (IsIndexOf(dailyRewards, daysFromGeneration)) return &dailyRewards[daysFromGeneration];
  GameMessages::Report(Format("No prize: {0}, {1}, {2}", daysFromGeneration, generatorSeed, generatorLevel));
  return nullptr;
}

void DailyRewardManager::RecieveReward() {
  if (const DailyRewardSubItem* prize = TodaysPrize()) GrantDailyPrize(*prize);
  OnRewardRecieved();
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::DailyCollect}, {"value", 1}});
}

// Adds the same gold once more, not twice: for a prize of 200 it gives 200, and RecieveReward
// gives the other 200.
void DailyRewardManager::RecieveDoubleReward() {
  if (const DailyRewardSubItem* prize = TodaysPrize()) {
    if (std::optional gold = GoldPaidFor(*prize))
      Prizes::Progress().AddMoney(*gold, true);
    else
      RefuseToDouble(prize->prizeType);
  }
  OnRewardRecieved();
}

void DailyRewardManager::OnRewardRecieved() {
  // The exchange marks the day and tells whether it was marked before, so a second call on the
  // same day saves nothing and starts nothing.
  if (!IsIndexOf(rewardsState, daysFromGeneration) || std::exchange(rewardsState[daysFromGeneration], 1) == 1) return;
  Saved::SetInt(StateKeyOf(daysFromGeneration), 1);
  IAPStoreManager::instance->paywallIAP->CheckItemsToBlock();
  LaunchTimerToNextReward();
  AutosavegameManager::Instance().SaveGame();
}

void DailyRewardManager::TryScheduleWindow() {
  if (forceOpenWindow || !CheckValid(dailyRewardTimer)) return;
  auto calendar = WindowHandler::DailyRewardCalendar.AsBase();
  if (!Helper::IsActiveScene(SceneIndex::MainScene) || LoadingScreen::instance->IsLoading())
    return WindowManager::ScheduleWindowCreation(SceneType::SceneMainMenu, calendar);
  if (LoadgameManager::IsLoadingScreenActive) return;
  // Set only past the returns above, so a call that came too early can be repeated; later ones do
  // nothing.
  forceOpenWindow = true;
  if (!WindowManager::Utility::IsWindowOpenedOrQueued(calendar)) WindowManager::CreateOrEnqueueWindow(calendar);
}
