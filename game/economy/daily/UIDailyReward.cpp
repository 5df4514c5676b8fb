/*
 * Runs the pick of a box, the optional doubling by advert and the closing of the window, with a
 * one-time bonus beside them. A pick leads to OpenBox, which pays at once; closing or doubling
 * then ends in FlyCoinsAndHide, which merely animates money already paid. The flags pass the turn
 * along: isCanCloseWithoutReward gives way to isCanCloseWithReward at the pick, and whoever clears
 * the latter owns the ending. isRewardOpen marks that the amount is drawn and shown.
 */
#include "game/economy/daily/UIDailyReward.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/daily/DailyRewardManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace {
constexpr const char* weeklyBonusKey = "BonusDailyReward";
constexpr int weeklyBonus = 2000, bonusSteps = 20;

// The gold is in the purse already; the counter runs up to it.
void FlyEarnedCoins(Vector2 from, int amount, float speed, float countingSeconds) {
  auto counter = CurrencyPanels::Gold();
  if (!counter) return;
  Helper::FlyMoney(
      {.startPos = from, .targetPos = counter->FlyingEffectTarget()->Position(), .speedFly = speed, .size = 3});
  // The tween counts what is still missing. With 1200 in the purse after earning 200, the counter
  // starts at 1000 and ends at 1200. The purse is read at each step, so other changes meanwhile
  // are included.
  TweenValue(amount, 0, countingSeconds, [counter](float missing) {
    counter->SetCurrencyAmount(static_cast<float>(Logic::Global::DataManager::instance->PlayerMoney) - missing);
  }).Owner(counter);
}
}  // namespace

void UIDailyReward::OnEnabled() {
  GamePurchaseManager::adLoaded.Add(this, &Self::CheckAdButton);
  GamePurchaseManager::adStarted.Add(this, &Self::OnAdStarted);
}

void UIDailyReward::OnDisabled() {
  instance = nullptr;
  GamePurchaseManager::adLoaded.Remove(this, &Self::CheckAdButton);
  GamePurchaseManager::adStarted.Remove(this, &Self::OnAdStarted);
}

void UIDailyReward::OnStart() {
  Get<AWindowBase>()->BackRequested.Add(Ref(*this), [this](AWindowBase::RequestEventArgs& request) {
    // The default back action is refused so that a picked reward still gets its closing animation.
    request.DisallowAction();
    OnButtonClickCloseDailyReward();
  });
  const DailyRewardManager& days = DailyRewardManager::Instance();
  progressDayRewardText->text =
      Format("{0} {1}/{2}", LocalizationManager::GetTextByKey("Day"), days.DaysCountReward(), days.MaxDayOpenReward());
  // Must precede CheckWeeklyBonus, which may set the key to 1: the other way round, the panel
  // would vanish on the very visit that earns the bonus.
  if (Saved::GetInt(weeklyBonusKey) == 1) panelBonusMoney->SetActive(false);
  CheckWeeklyBonus();
  CheckAdButton();
}

void UIDailyReward::HideWindow(bool isForcibly) { Get<AWindowBase>()->HideWindow(isForcibly); }

void UIDailyReward::CheckWeeklyBonus() {
  if (Saved::Has(weeklyBonusKey)) return;
  canRecieveWeeklyReward =
      DailyRewardManager::Instance().DaysCountReward() >= DailyRewardManager::Instance().MaxDayOpenReward();
  // Saved when the bonus is offered, not when it is paid. From then on canRecieveWeeklyReward
  // alone carries the claim, and closing the window pays it if the button wasn't used.
  if (canRecieveWeeklyReward) Saved::SetInt(weeklyBonusKey, 1);
  progressDayRewardText->object.SetActive(!canRecieveWeeklyReward);
  btnGetBonusMoney->SetActive(canRecieveWeeklyReward);
}

void UIDailyReward::CheckAdButton() {
  btnAds->SetActive(isRewardOpen && !doubleRewardRecieved && !isAdsAlreadyShown &&
                    GamePurchaseManager::instance->CheckAdStatus());
  if (btnAds->ActiveSelf()) ScaleTo(btnAds->transform, 1, 1).Ease(Ease::OutElastic);
}

void UIDailyReward::OnButtonClickBox(int boxNumber) {
  // Clearing the flag makes the first box the single choice; later taps find it false.
  if (isRewardWindowClosing || !std::exchange(isCanCloseWithoutReward, false)) return;
  StartRoutine(OpenBox(boxNumber));
  FadeTo(chooiceRewardText, 0, 0.5f);
  isCanCloseWithReward = true;
  SoundsManager::PlaySound("GetDailyReward");
}

int UIDailyReward::DrawCoins() const {
  for (int coins : moneyRewards)
    if (coins > Random::Shared().Range(minRewardCoins, maxRewardCoins)) return coins;
  return maxRewardCoins;
}

Routine UIDailyReward::OpenBox(int boxNumber) {
  CheckWeeklyBonus();
  // Boxes are numbered from 1, the vector from 0; at() throws on a number out of range.
  Ref<SceneObject> box = boxReward.at(boxNumber - 1);
  for (Ref<SceneObject> other : boxReward)
    if (other != box) ScaleTo(other->transform, 0, 0.5f);
  box->SetActive(false);
  EffectManager::PlayEffect(EffectManager::EffectsType::DailyRewardBoxOpen, box->transform.Position(), 3.f);
  co_await Seconds(1);

  reward->SetPosition(box->transform.Position());
  reward->object.SetActive(true);
  rewardCoins = savedRewardCoins = DrawCoins();
  // Paid as soon as it is drawn, so closing the window early cannot lose it.
  Logic::Global::DataManager::instance->AddMoney(rewardCoins, true);
  reward->Child(0)->Get<Text>()->text = std::to_string(rewardCoins);
  MoveTo(reward, {0, 1.5f, reward->Position().z}, 0.5f);
  ScaleTo(reward, 2.5f, 0.5f);
  co_await Seconds(0.5f);
  // Releases FlyCoinsAndHide if the player has already asked to close, and lets the advert button
  // appear.
  isRewardOpen = true;
  CheckAdButton();
}

void UIDailyReward::CountReward(int from, int to) {
  TweenValue(from, to, 1, [this](float shown) {
    reward->Child(0)->Get<Text>()->text = std::to_string(std::lround(shown));
  }).Owner(this);
}

void UIDailyReward::OnButtonClickCloseDailyReward() {
  if (!Get<AWindowBase>()->IsOpened()) return;
  isRewardWindowClosing = true;
  // With no box picked there is nothing to animate, so the window hides directly.
  if (isCanCloseWithoutReward) HideWindow(false);
  // Taking the flag keeps a second tap from starting the animation again, or from starting it
  // while the doubling runs.
  if (std::exchange(isCanCloseWithReward, false)) StartRoutine(FlyCoinsAndHide());
  OnButtonClickTakeBonusReward();
  ClickSoundPlay();
}

Routine UIDailyReward::FlyCoinsAndHide() {
  // Closing may be asked while the box is still opening, before rewardCoins is drawn.
  co_await Until([this] { return isRewardOpen; });
  FlyEarnedCoins(reward->Child(1)->Position(), rewardCoins, 20, 1);
  CountReward(rewardCoins, 0);
  ScaleTo(x2Image->transform, 0, 0.5f);
  co_await Seconds(0.5f);
  btnAds->SetActive(false);
  co_await Seconds(1);
  HideWindow(false);
  // Covers the doubling path, which ends here without the close button. After that button the
  // claim is already cleared and this does nothing.
  OnButtonClickTakeBonusReward();
}

void UIDailyReward::OnButtonClickMultiplierReward() {
  if (isCanCloseWithReward && !isRewardWindowClosing) GamePurchaseManager::instance->RewardRequest(false);
}

void UIDailyReward::MultiplierVideoReward(bool result) {
  // The flag is taken last, so a failed advert leaves the reward closable as before.
  if (!result || !isRewardOpen || !std::exchange(isCanCloseWithReward, false)) return;
  doubleRewardRecieved = true;
  Logic::Global::DataManager::instance->AddMoney(savedRewardCoins, true);
  GameMessages::DailyRewardAds(savedRewardCoins);
  StartRoutine(ShowDoubling());
}

Routine UIDailyReward::ShowDoubling() {
  x2Image->SetActive(true);
  ScaleTo(x2Image->transform, 1, 1);
  MoveTo(x2Image->transform, reward->Position() + Vector3(4, -0.18f, 0), 1);
  // The second payment is already in the purse, so the flight must cover both: a reward of 150
  // counts up to 300 and the counter starts 300 short.
  rewardCoins = 2 * savedRewardCoins;
  CountReward(savedRewardCoins, rewardCoins);
  co_await Seconds(2);
  co_await FlyCoinsAndHide();
}

void UIDailyReward::OnButtonClickTakeBonusReward() {
  if (!std::exchange(canRecieveWeeklyReward, false)) return;
  Logic::Global::DataManager::instance->AddMoney(weeklyBonus, true);
  FlyEarnedCoins(bonusMonayImg->transform.Position(), weeklyBonus, 70, bonusSteps * 0.1f);
  StartRoutine(CountBonus());
}

Routine UIDailyReward::CountBonus() {
  // Twenty steps of 0.1 seconds match the counter's run. Step 1 shows 2000 - 100 = 1900 and step
  // 17 shows 300; from step 18 on, text and image are hidden.
  for (int step = 1; step <= bonusSteps; step++) {
    bonusMoneyTxt->text = std::to_string(weeklyBonus - step * weeklyBonus / bonusSteps);
    bonusMoneyTxt->object.SetActive(step < 18);
    bonusMonayImg->SetActive(step < 18);
    co_await Seconds(0.1f);
  }
  ScaleTo(panelBonusMoney->transform, 0, 0.5f);
}
