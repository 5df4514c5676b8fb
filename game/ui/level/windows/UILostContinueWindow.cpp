/*
 * Offers a lost level back for gold and an advert, and ends in one of two ways. OnStart fixes the
 * price and starts the countdown. ShowContinueAd asks for the advert, and its reward comes back
 * through AdRewarded to AdCallback, which takes the gold and lets the level go on.
 * CloseWindowAtCancel, reached from InternalBack or the end of the countdown, loads the window
 * "Lost" instead. The flags adWatched and rejected shut each other out, so whichever end comes
 * first stands.
 */
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/statistics/StatisticController.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {

// The older offer to go on with a lost level: an advert and most of the level's gold, within a few seconds.
class UILostContinueWindow : public AWindowBase, public GamePurchaseManager::IRewardedCallback {
 public:
  static inline Ref<UILostContinueWindow> instance;

  Ref<Text> coinsAmountText, titleText;
  Ref<Button> continueAdButton, cancelProposal;
  Ref<Text> offerTimer, continueCostText;
  Ref<Image> fillImage;
  FIELDS(UILostContinueWindow, AWindowBase, coinsAmountText, titleText, continueAdButton, cancelProposal, offerTimer,
         continueCostText, fillImage)

  virtual void CheckAdStatus();
  void ShowContinueAd();
  void AdRewarded() override { AdCallback(); }
  void CloseWindowAtCancel();
  OPERATIONS(AWindowBase, ShowContinueAd, CloseWindowAtCancel)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override;

 private:
  Routine WaitForUserDecision();
  void AdCallback();
  void CloseWindowAtContinue();

  bool adWatched = false, rejected = false, startWatchAds = false;
  // Set once in OnStart; the check, the charge and the reports all use this same figure.
  int continueCost = 0;
  Tween fillTween;
  RoutineHandle decision;
};

using ContinueReports = Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;

void UILostContinueWindow::OnCreated() {
  AWindowBase::OnCreated();
  instance = this;
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Register(this);
  coinsAmountText->text = LocalizationManager::GetTextByKey("Continue") + "?";
}

void UILostContinueWindow::OnEnabled() { GamePurchaseManager::adLoaded.Add(this, &Self::CheckAdStatus); }

void UILostContinueWindow::OnDisabled() {
  instance = nullptr;
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Unregister(this);
  GamePurchaseManager::adLoaded.Remove(this, &Self::CheckAdStatus);
  fillTween.Kill();
}

// The time runs once, and also without an advert: else the window would have no way out.
void UILostContinueWindow::OnStart() {
  fillImage->fill = 0;
  titleText->text =
      Format("{0} {1}", LocalizationManager::GetTextByKey("Defeat"), InitController::instance->GetLevelIndex() + 1);
  cancelProposal->object.SetActive(false);
  auto gold = static_cast<float>(Logic::Global::StatisticController::Instance().CoinsValueInLevel());
  // The cast drops the fraction: a share of 0.75 and 101 gold would give 75.75, so a price of 75.
  continueCost = static_cast<int>(GameConsts::continuePercentCost * gold);
  continueCostText->text = "-" + std::to_string(continueCost);
  CheckAdStatus();
  decision = StartRoutine(WaitForUserDecision());
}

void UILostContinueWindow::CheckAdStatus() {
  LevelEnding::Reporting("Lost window error ->", [this] {
    // Without a purchase manager the test stops at its first half, and the button is hidden.
    continueAdButton->object.SetActive(GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus());
  });
}

Routine UILostContinueWindow::WaitForUserDecision() {
  int whole = GameConsts::timeToShowLevelContinueProposal;
  fillTween = FieldTo(fillImage, &Image::fill, 1, static_cast<float>(whole)).Ease(Ease::Linear);
  // With a whole of 5 the text runs 5, 4, 3, 2, 1, 0. The cancel button appears at 3, two seconds
  // in, and the loop leaves at 0 without a further wait.
  for (int left = whole;; left--) {
    offerTimer->text = std::to_string(left);
    if (left == whole - 2) cancelProposal->object.SetActive(true);
    if (left <= 0) break;
    co_await Seconds(1);
  }
  // A tap on the advert's button grants one more second, in which the reward may still arrive.
  if (startWatchAds) co_await Seconds(1);
  CloseWindowAtCancel();
}

void UILostContinueWindow::ShowContinueAd() {
  if (rejected || adWatched) return;
  startWatchAds = true;
  // The gold is checked before the advert is asked for, but taken in AdCallback, so an advert
  // without a reward costs nothing.
  if (Logic::Global::DataManager::instance->CheckForEnoughMoney(continueCost))
    GamePurchaseManager::instance->RewardRequest(false);
}

// After a refusal the window of the loss is on its way already.
void UILostContinueWindow::AdCallback() {
  // The order counts: after a refusal adWatched stays false, and a second reward finds it true, so
  // the price is taken once.
  if (rejected || std::exchange(adWatched, true)) return;
  startWatchAds = false;
  Logic::Global::DataManager::instance->CheckoutMoney(continueCost);
  auto& statistics = Logic::Global::StatisticController::Instance();
  // The level's own count falls by the same sum as the purse, or the gold just spent would still
  // be shown as earned.
  statistics.SetCoinsValueInLevel(statistics.CoinsValueInLevel() - continueCost);
  CloseWindowAtContinue();
  LevelEnding::ReportGoldEarned(-continueCost);
}

void UILostContinueWindow::CloseWindowAtContinue() {
  // Ends the countdown, which would otherwise run on behind the level.
  decision.Stop();
  EventManager::continueLevel();
  CallAfter(0.25f, Clock::Real, this, [this] {
    HideWindow(false);
    GameMessages::LevelContinue(true, true, continueCost);
    ContinueReports::AdWatched("LevelContinue", continueCost);
    ContinueReports::ContinueClick(1, true, true, continueCost);
  });
}

void UILostContinueWindow::CloseWindowAtCancel() {
  // The countdown and a tap may both come here; the second finds rejected set and leaves.
  if (adWatched || std::exchange(rejected, true)) return;
  HideWindow(false);
  GameMessages::LevelContinue(false, true, continueCost);
  // Hung on the parent of the windows and not on this one, which is being hidden while the second
  // runs.
  CallAfter(1, Clock::Real, WindowManager::WindowsParent(), [] { LoadWindow("Lost", {}, true); });
  decision.Stop();
  ContinueReports::ContinueClick(1, false, true, continueCost);
}

void UILostContinueWindow::InternalBack() {
  // Until the cancel button is shown, going back does nothing, so the first two seconds can't be
  // skipped.
  if (cancelProposal->object.ActiveSelf()) CloseWindowAtCancel();
}

}  // namespace UICanvas::Window
