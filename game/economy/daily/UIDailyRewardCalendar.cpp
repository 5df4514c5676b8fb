/*
 * Shows the month's rewards, lets today's be claimed and gold be doubled, and keeps up with the
 * calendar while open. ReadMonth copies rewards, seed and date from DailyRewardManager, and the
 * cells are drawn from that copy. OnFrame compares it with the manager: a later day redraws the
 * states, while a changed seed refills the cells through BlockWindow and Refill. ShowState decides
 * what can be claimed, and a gold claim opens the way to doubling.
 */
#include "game/economy/daily/UIDailyRewardCalendar.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/economy/daily/DailyRewardManager.h"
#include "game/economy/daily/UIDaillyRewardCalendarItem.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
namespace {
using DayState = UIDaillyRewardCalendarItem::ItemState;

DailyRewardManager& Month() { return DailyRewardManager::Instance(); }
}  // namespace

void UIDailyRewardCalendar::OnCreated() {
  AWindowBase::OnCreated();
  instance = this;
  Opening.Add(Ref(*this), [this](IWindow&) { CenterScroll(); });
}

void UIDailyRewardCalendar::OnEnabled() {
  HideControls();
  // Inactive cells are included because cells without a prize are switched off, and a later refill
  // may need them again.
  calendar = prizeHolder->object.GetAllBelow<UIDaillyRewardCalendarItem>(Inactive::Include);
  InitializeCalendarItems();
  GameMessages::OnDailyRewardOpened();
}

void UIDailyRewardCalendar::OnDisabled() {
  instance = nullptr;
  if (SoundsManager::instance) SoundsManager::StopSound("GetDonateCoins");
}

void UIDailyRewardCalendar::OnFrame() {
  CheckItemTimer();
  CheckCurrentDate();
  CheckAdButton();
  RecheckGeneratorSeed();
}

void UIDailyRewardCalendar::HideControls() {
  canTakeReward = canDoubleReward = false;
  claimButton->object.SetActive(false);
  doubleButton->object.SetActive(false);
  nextRewardHolder->SetActive(false);
}

void UIDailyRewardCalendar::ReadMonth() {
  rewards = Month().GetRewards();
  savedGeneratorSeed = Month().GetGeneratorSeed();
  savedCurrentDate = Month().GetCurrentDay();
}

Ref<Sprite> UIDailyRewardCalendar::IconOf(int day) const {
  Ref<Sprite> icon = rewards[day].GetPrizeSprite();
  // A prize without a sprite of its own is shown as gold.
  return icon ? icon : goldSprite;
}

bool UIDailyRewardCalendar::ShowCellIfPrized(int day) {
  calendar[day]->object.SetActive(IsIndexOf(rewards, day));
  return IsIndexOf(rewards, day);
}

void UIDailyRewardCalendar::InitializeCalendarItems() {
  ReadMonth();
  // A mismatch is logged and tolerated: with 31 cells and 30 rewards, the last cell is hidden.
  if (rewards.size() != calendar.size())
    Log::Error("Daily calendar -> rewards and calendar items has different lengths");
  for (int day = 0; day < std::ssize(calendar); day++) {
    if (!ShowCellIfPrized(day)) continue;
    calendar[day]->SetItemInitial(day, IconOf(day), rewards[day].GetPrizeCount());
    ShowState(day, false);
  }
  rewardsSetted = true;
  CenterScroll();
}

void UIDailyRewardCalendar::ShowState(int day, bool withEffect) {
  bool isTaken = Month().GetRewardState(day) == 1;
  // Later days stay unclaimed and earlier ones are claimed or wasted; today alone goes on to set
  // the large cell and the controls.
  if (day > savedCurrentDate) return calendar[day]->SetItemState(DayState::NonClaimed, withEffect);
  if (day < savedCurrentDate)
    return calendar[day]->SetItemState(isTaken ? DayState::Claimed : DayState::Wasted, withEffect);

  selectedItem->SelectedItemChange(day, IconOf(day), rewards[day].GetPrizeCount(), rewards[day].GetPrizeDescription());
  for (auto cell : {calendar[day], selectedItem})
    cell->SetItemState(isTaken ? DayState::Claimed : DayState::Today, withEffect);
  canTakeReward = !isTaken;
  claimButton->object.SetActive(!isTaken);
  nextRewardHolder->SetActive(isTaken);
}

void UIDailyRewardCalendar::CheckItemTimer() {
  if (!nextRewardHolder->ActiveSelf()) return;
  nextRewardTimer->text = Month().GetDailyTimer();
  // An empty text hides the holder, and the check above then stops asking for the time.
  nextRewardHolder->SetActive(!nextRewardTimer->text.empty());
}

void UIDailyRewardCalendar::CheckCurrentDate() {
  // Skipped during a refill, when rewardsSetted is false and the cells don't yet match the copied
  // month.
  if (!rewardsSetted || Month().GetCurrentDay() <= savedCurrentDate) return;
  // Clears yesterday's claim and doubling before ShowState offers today's.
  HideControls();
  savedCurrentDate = Month().GetCurrentDay();
  rewards = Month().GetRewards();  // yesterday's prize may have made today's one gold
  for (int day = 0; day < std::ssize(calendar) && day < std::ssize(rewards); day++) ShowState(day, true);
  CenterScroll();
}

void UIDailyRewardCalendar::CheckAdButton() {
  if (!canDoubleReward) return;
  doubleButton->object.SetActive(true);
  bool isReady = GamePurchaseManager::instance->CheckAdStatus();
  // Besides a loaded advert, the rest begun by the claim must be over before a tap counts.
  doubleButton->interactable = isReady && doubling.IsOver();
  doubleButtonText->text = LocalizationManager::GetTextByKey(isReady ? "DoubleMoney" : "Loading");
}

void UIDailyRewardCalendar::RecheckGeneratorSeed() {
  if (Month().GetGeneratorSeed() != savedGeneratorSeed) BlockWindow();
}

void UIDailyRewardCalendar::BlockWindow() {
  // The seed differs on each frame until Refill reads the new one, so without this flag each frame
  // would start another refill.
  if (std::exchange(windowBlocked, true)) return;
  rewardsSetted = false;
  HideControls();
  StartRoutine(Refill());
}

Routine UIDailyRewardCalendar::Refill() {
  co_await Seconds(0.25f);
  ReadMonth();
  co_await Seconds(0.1f);
  for (int day = 0; day < std::ssize(calendar); day++) {
    if (ShowCellIfPrized(day)) {
      // The prize is changed before the state, so the new state is drawn over the new prize.
      calendar[day]->ChangeItemAtPoolChange(IconOf(day), rewards[day].GetPrizeCount());
      ShowState(day, true);
    }
    // The short pause makes the cells change one after another.
    co_await Seconds(0.01f);
  }
  CenterScroll();
  CheckAdButton();
  windowBlocked = false;
  // Date checks resume here, and a day that began during the refill is picked up on the next
  // frame.
  rewardsSetted = true;
}

void UIDailyRewardCalendar::FlyTo(Ref<UICurrencyIndicator> counter) {
  if (counter)
    counter->StartFlyEffect(rewards[savedCurrentDate].prizeCount, selectedItem->transform.Position(), true, {}, true,
                            true);
}

void UIDailyRewardCalendar::OnClaimRewardClicked() {
  // Taking the flag first lets a double tap claim once.
  if (!std::exchange(canTakeReward, false)) return;
  claimButton->object.SetActive(false);
  doubling.Begin(TapRest::newSight);
  DailyRewardPrizeType kind = rewards[savedCurrentDate].prizeType;
  // The cell itself is kept for the delayed call, since savedCurrentDate may move on within those
  // 0.2 seconds.
  auto today = calendar[savedCurrentDate];
  canDoubleReward = kind == DailyRewardPrizeType::Gold;
  if (canDoubleReward || kind == DailyRewardPrizeType::Jewel) {
    FlyTo(canDoubleReward ? CurrencyPanels::Gold() : CurrencyPanels::Jewel());
    CallAfter(0.2f, Clock::Real, this, [today] { today->SetItemState(DayState::Claimed, true); });
  } else {
    today->SetItemState(DayState::Claimed, true);
    selectedItem->SetItemState(DayState::Claimed, true);
  }
  // After a gold claim the countdown waits, leaving the doubling offer in view; AdCallback brings
  // it back.
  nextRewardHolder->SetActive(!canDoubleReward);
  Month().RecieveReward();
  GameMessages::OnDailyRewardTaken();
  SoundsManager::PlaySound("GetDailyReward");
}

void UIDailyRewardCalendar::OnDoubleRewardClicked() {
  if (!GamePurchaseManager::instance->CheckAdStatus()) return;
  ClickSoundPlay();
  // Copied before the advert, because rewards may belong to another day by the time it ends.
  int gold = rewards[savedCurrentDate].prizeCount;
  auto reward = [this, gold] {
    // If the day has changed or the offer is gone, the watched advert still pays the copied
    // amount, without marking the new day.
    if (canDoubleReward && Month().GetCurrentDay() == savedCurrentDate)
      AdCallback(true);
    else
      LevelEnding::PayGold(gold);
    LevelEnding::CountDoublingAdvert();
  };
  LevelEnding::WatchToDouble(this, reward, gold);
}

// The day may have changed during the advert: doubling would then use up the new day.
void UIDailyRewardCalendar::AdCallback(bool result) {
  doubleButton->object.SetActive(false);
  // The flag is tested last, so a failed advert keeps the offer, and CheckAdButton shows the
  // button again on the next frame.
  if (!result || Month().GetCurrentDay() != savedCurrentDate || !std::exchange(canDoubleReward, false)) return;
  FlyTo(CurrencyPanels::Gold());
  CallAfter(0.2f, Clock::Real, this, [this] { selectedItem->SetItemState(DayState::Claimed, true); });
  Month().RecieveDoubleReward();
  nextRewardHolder->SetActive(true);
  GameMessages::OnDailyRewardDoubled(rewards[savedCurrentDate].prizeCount);
}

void UIDailyRewardCalendar::CenterScroll() {
  // An earlier centring is dropped, or two of them would pull the list to different places.
  centring.Stop();
  scrollTween.Kill();
  if (IsIndexOf(calendar, savedCurrentDate)) centring = StartRoutine(Center());
}

// Measured in the list's own units, which don't change while the window springs up.
Routine UIDailyRewardCalendar::Center() {
  co_await RealSeconds(0.25f);
  // Waits until the list has nearly stopped, so the tween doesn't fight its own movement.
  co_await Until([this] { return std::abs(scrollRect->Velocity().y) < 100; });
  float view = maskTransform->Height();
  // Positions run negative down the list, so the sign is turned to get a depth from the top.
  float depth = -calendar[savedCurrentDate]->transform.LocalPosition().y;
  // Leaves the list alone if the cell's position is already in view. With a view of 600 and the
  // list at 0, depth 500 gives 200 <= 300 and stays; depth 900 gives 600 and scrolls.
  if (std::abs(depth - scrollContent->Place().y - view / 2) <= view / 2) co_return;
  // Puts the cell mid-view within the list's ends: with a content height of 1400, depth 900 gives
  // 600, while 1300 gives 1000, cut to 800. The inner max keeps the upper bound from falling below
  // 0 when the content is shorter than the view.
  float target = std::clamp(depth - view / 2, 0.f, std::max(0.f, scrollContent->Height() - view));
  scrollTween = TweenValue(scrollContent->Place().y, target, 0.15f,
                           [this](float y) {
                             scrollContent->SetPlace({scrollContent->Place().x, y});
                           })
                    .Clock(Clock::Real)
                    .Owner(this);
}

}  // namespace UICanvas::Window
