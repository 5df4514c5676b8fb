/*
 * Shows the gold of a lost level, doubles it where the player may have that, and leads out to a
 * replay, the shop or the exit. OnStart starts AddMoneyEffect, which shows the gold and pays an
 * owned doubling; a watched advert comes in through AdRewarded and doubles what is then shown. All
 * of them share moneyValue, which follows the figure on the screen even while it is counting.
 * Replay, shop and the usual exit pass through Leave, which first settles an owned doubling that
 * is still unpaid. UISingleLostWindow builds on this class and replaces OnStart and CheckAdStatus.
 */
#include "game/ui/level/windows/UILostWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/offers/GoldOfferModeData.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/map/windows/UISpecialOfferTimer.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offerwindows/UIPaywallIAPButton.h"
#include "game/monetisation/offerwindows/UIPaywallIAPPropose.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/LevelTitle.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "game/ui/level/windows/ending/LevelReports.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

using Logic::Global::DataManager;
using Logic::Global::StatisticController;

namespace UICanvas::Window {

namespace {
constexpr const char* replayHintKey = "FingerRestartForLostWindow";
// The comparison is strict: 5 kills bring no advert button, 6 may.
constexpr int mostKillsWithoutAdvert = 5;

LevelType LostLevelType() { return InitController::instance->levelType; }
// Null without a store manager or without a paywall in it, so callers test it before use.
Ref<Logic::IAP::PaywallIAPLogic> Paywall() {
  return IAPStoreManager::instance ? IAPStoreManager::instance->paywallIAP : nullptr;
}
bool IsPaywallRunning() { return Paywall() && Paywall()->IsTimerActive(); }
}  // namespace

void UILostWindow::OnCreated() {
  AWindowBase::OnCreated();
  instance = this;
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Register(this);
  Opening.Add(this, &UILostWindow::OpenOverlay);
  // Holds a Ref to the window, and the overlay may never have been made, hence the test.
  Closed.Add(Ref(this), [this](IWindow&) {
    if (shopButtonOverlay) shopButtonOverlay->Close();
  });
  // The animations read the gold and write it back through moneyValue and SetMoneyText, so they
  // work on the same figure as the doublings.
  endGameAnimations.emplace(
      this, CurrencyPanels::Gold(), [this]() -> auto& { return LevelEnding::BlockerOf(*this, shopButtonOverlay); },
      coinsAmountText->transform, [this] { return moneyValue; }, [this](float value) { SetMoneyText(value); },
      UIEndLevelWindowsUtils::AnimationTypes::OneLevelMoney, 0.5f);
  LevelEnding::MuteTankUnder(*this);
}

void UILostWindow::OpenOverlay(IWindow&) {
  if (!IsActive()) return;  // it ends before it has ever opened
  WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton,
                                       [self = Ref(this)](UIOverlayShopButton& overlay) {
                                         if (self) self->InitializeShopOverlayButton(overlay);
                                       });
}

void UILostWindow::InitializeShopOverlayButton(UIOverlayShopButton& overlay) {
  shopButtonOverlay = overlay;
  // The shop is reached through Leave too, so a tap here can't outrun the payment of an owned
  // doubling.
  overlay.ShopButton().Clicked = [self = Ref(this)] { self->Leave([self] { self->OnButtonClickShop(); }); };
  overlay.ShareButton().SetIsShown(false);
}

void UILostWindow::OnEnabled() {
  GamePurchaseManager::adLoaded.Add(this, &UILostWindow::CheckAdStatus);
  GoldOfferModeData::onGoldOfferTimerTick.Add(this, &UILostWindow::SpecialOfferTimer);
  GoldOfferModeData::onGoldOfferBlocked.Add(this, &UILostWindow::SpecialOfferBlocked);
  ScheduleReplayHint();
  // In event levels that count as combustible the replay button is taken away; other types of
  // level keep it.
  if (LostLevelType() != LevelType::Event || !ReplayButton) return;
  auto levels = Logic::Global::GameEvents::GameEventsManager::LevelsScenariosModel();
  if (levels->IsLevelIsCombustible(InitController::instance->GetLevelIndex())) ReplayButton->object.SetActive(false);
}

// The hint returns at each loss in the level scene until OnButtonClickRestart has saved its key.
void UILostWindow::ScheduleReplayHint() {
  if (!Helper::IsActiveScene(SceneIndex::LevelScene) || Saved::Has(replayHintKey) || !ReplayButton) return;
  if (TutorialManager::instance) TutorialManager::instance->TutorialRequest(replayHintKey);
  // The tween is kept so that OnDisabled can stop it; a window that goes early gets no finger.
  showFingerTween = CallAfter(animationShowDuration, Clock::Real, this,
                              [this] { tutorialFinger = LevelEnding::PointFingerAt(ReplayButton->transform); });
}

void UILostWindow::OnStart() {
  // A lost secret level pays nothing, so its count starts from 0 and PayOwnedDoubling then finds
  // nothing to double.
  bool isGoldKept = LostLevelType() != LevelType::Secret;
  StartRoutine(AddMoneyEffect(isGoldKept ? StatisticController::Instance().CoinsValueInLevel() : 0));
  // Has to come before CheckAdStatus: HideGold sets checkLock here, and that check reads it.
  SetTitleAndReport();
  Logic::Additional::SimplificationModule::SimplificationModule::PlayerKilled();
  LevelEnding::HideTutorialFingers();
  CheckAdStatus();
  // Hidden until a tick of the offer's timer brings a time to show.
  if (offerButton) offerButton->SetActive(false);
  CheckIAPOfferStatus();
  // The factor for an advert. With 40 gold MultiplierMoney adds 40 * (2 - 1) = 40 to the
  // statistics and counts the text up to 80.
  multiplayer = 2;
  ProposePaywall();
  GoldOffersModule::LevelLost();
}

void UILostWindow::OnFrame() {
  // On the first level the finger hides while some other window lies on top; on later levels it is
  // left as it is.
  if (!tutorialFinger || InitController::instance->GetLevelIndex() != 0) return;
  tutorialFinger->SetActive(IsTopmostWindow() || (shopButtonOverlay && shopButtonOverlay->IsTopmostWindow()));
}

// Takes back the registration and the listeners, and stops what might still run on a window that
// is gone.
void UILostWindow::OnDisabled() {
  instance = nullptr;
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->Unregister(this);
  GamePurchaseManager::adLoaded.Remove(this, &UILostWindow::CheckAdStatus);
  GoldOfferModeData::onGoldOfferTimerTick.Remove(this, &UILostWindow::SpecialOfferTimer);
  GoldOfferModeData::onGoldOfferBlocked.Remove(this, &UILostWindow::SpecialOfferBlocked);
  tween.Kill();
  Destroy(tutorialFinger);
  showFingerTween.Kill();
  if (endGameAnimations) endGameAnimations->Dispose();
}

// The type of level decides how far this goes. A bonus level and a test drive send their own
// report and return at once. A secret level hides its gold and goes on, while an event level gets
// its title but neither of the last two reports.
void UILostWindow::SetTitleAndReport() {
  // Indices start at 0: index 4 is reported and shown as day 5.
  int number = InitController::instance->GetLevelIndex() + 1;
  titleText->text = LocalizationManager::GetTextByKey("LostWindowName");
  if (LostLevelType() == LevelType::Bonus) {
    GameMessages::EndBonusLevel();
    return LevelHooks::BonusLevelCompleted(number, false, 0, false);
  }
  if (WeaponTestDriveManager::IsInTestDrive()) {
    HideGold();
    return WeaponTestDriveManager::SendAnalyticEventLevelCompleted(WeaponTestDriveManager::LevelCompletionStatus::Lost);
  }
  if (LostLevelType() == LevelType::Secret) {
    HideGold();
    StatisticController::Instance().earnedGoldInSecretLevel = 0;  // only a win pays it, so the purse promises no more
    // Sent after the sum is set to 0, so that listeners who read it now find the new value.
    EventManager::TriggerEvent(GameEventType::ON_GAME_GOLD_CHANGE);
  }
  titleText->text = LostLevelType() == LevelType::Secret
                        ? LevelTitle()
                        : Format("{0} {1}", LocalizationManager::GetTextByKey("Day"), number);
  if (LostLevelType() == LevelType::Event) return;
  GameMessages::LevelLost(number);
  LevelHooks::LevelCompleted(number, false, 0, false);
}

void UILostWindow::HideGold() {
  checkLock = true;  // or the next look at the adverts would bring their button back
  coinsAmountText->transform.Parent()->object.SetActive(false);
  // Either name may be absent from the layout; what isn't found is skipped.
  for (const char* name : {"CoinsPanel", "ShopBtnChains"})
    if (Ref<Transform> found = FindDeepChildB(transform, name)) found->object.SetActive(false);
}

void UILostWindow::ProposePaywall() {
  if (!Paywall() || !Paywall()->CanShowItem() || !Helper::IsActiveScene(SceneIndex::LevelScene)) return;
  if (LostLevelType() == LevelType::Bonus || WeaponTestDriveManager::IsInTestDrive()) return;
  CallAfter(0.15f, Clock::Real, this, [this] {
    auto delay = [](Ref<SceneObject> offer) { offer->Get<UIPaywallIAPPropose>()->SetShowDelay(0.85f); };
    LoadWindow("PaywallIAPPropose", delay, true);
    // Counted from the loading of the offer, so the button comes 1.35 seconds after the call,
    // later than the offer with its delay of 0.85.
    CallAfter(1.2f, Clock::Real, this, [this] {
      if (iapOfferButton) iapOfferButton->object.SetActive(true);
    });
  });
}

void UILostWindow::CheckIAPOfferStatus() {
  if (!iapOfferButton || !Helper::IsActiveScene(SceneIndex::LevelScene)) return;
  if (IsPaywallRunning()) iapOfferButton->ForceUpdate();
  // Shown while the paywall's timer runs, hidden otherwise.
  iapOfferButton->object.SetActive(IsPaywallRunning());
}

void UILostWindow::SpecialOfferTimer(LevelType type, const std::string& time) {
  // A running paywall goes first: its button and the special offer's are not brought up together
  // from here. Ticks for other types of level are ignored.
  if (IsPaywallRunning() || type != LostLevelType() || !offerButton) return;
  // An empty time means that there is nothing to offer, and hides the button.
  offerButton->SetActive(!time.empty());
  if (offerTimer && !time.empty()) offerTimer->text = time;
}

void UILostWindow::SpecialOfferBlocked(LevelType type) {
  if (offerButton && type == LostLevelType()) offerButton->SetActive(false);
}

void UILostWindow::LoadSpecialOfferWindow() {
  ClickSoundPlay();
  LoadWindow("SpecialOffer", [](Ref<SceneObject> offer) {
    if (Ref timer = offer->GetBelow<UISpecialOfferTimer>()) timer->ForceDeactivate();
  });
}

// Shows the plain gold, waits, reports the loss and then pays the owned doubling. A player with 40
// gold sees 40, then the badge, then the text counting up to 80.
Routine UILostWindow::AddMoneyEffect(int coins) {
  multiplierCoins->SetActive(false);
  multiplierCoins->transform.SetLocalScale(LevelEnding::badgeScaleBeforeStrike);
  SetMoneyText(static_cast<float>(coins));
  co_await Seconds(0.65f);
  LogEndLevel();
  // The order matters. Where IsLossFinal is false, PayOwnedDoubling isn't called and its flag
  // stays unset, so StopEffect can still pay when the player leaves.
  if (IsLossFinal() && PayOwnedDoubling()) {
    LevelEnding::StrikeBadge(multiplierCoins);
    CountMoneyTo(moneyValue * 2);
  }
  co_await Seconds(0.5f);
  ScaleTo(multiplierCoins->transform, 0, LevelEnding::badgeTime);
  EventManager::endGameReceivedCoins();
}

// Pays at most once, since the first call sets isMoneyCheck whatever comes of it. The gold itself
// is the player's already, so just the extra share is paid: 40 for a shown 40.
bool UILostWindow::PayOwnedDoubling() {
  if (std::exchange(isMoneyCheck, true) || !DataManager::instance->MoneyDoublingActive() || moneyValue == 0)
    return false;
  StatisticController::Instance().CoinsAmountForX2 += moneyValue;
  LevelEnding::PayGold(moneyValue);
  return true;
}

// Settles at once what AddMoneyEffect may not have reached yet. The text jumps to the doubled sum
// instead of counting, and a second call changes nothing.
void UILostWindow::StopEffect() {
  if (PayOwnedDoubling()) SetMoneyText(static_cast<float>(moneyValue * 2));
  LogEndLevel();
}

// Each step goes through SetMoneyText, so moneyValue is an in-between figure until the tween ends.
// Whoever pays or reports from it has to complete the tween first.
void UILostWindow::CountMoneyTo(int value) {
  auto show = [this](double shown) { SetMoneyText(static_cast<float>(shown)); };
  tween = TweenValue(moneyValue, value, LevelEnding::badgeTime, show).Owner(this);
}

void UILostWindow::SetMoneyText(float value) {
  // The fraction is cut off, so a count that stands at 57.9 shows and stores 57.
  moneyValue = static_cast<int>(value);
  coinsAmountText->text = std::to_string(moneyValue);
}

void UILostWindow::LogEndLevel() {
  // The effect and an early exit both come here, and the first one reports. The flag is set before
  // the attempt, so a failed report isn't repeated.
  if (std::exchange(isReported, true)) return;
  Guarded("the report of a loss", [this] {
    if (LostLevelType() == LevelType::TankModeEndless)
      LevelAnalytics::Endless_Complete(TankModeEndlessLevelInitializer::Wave(), moneyValue);
    else
      LevelAnalytics::Level_Complete(LevelAnalytics::LevelResult::Lose, moneyValue, false);
  });
}

void UILostWindow::CheckAdStatus() {
  LevelEnding::Reporting("Lost window error ->", [this] {
    if (!rewardX2CoinsBtn) return;
    bool isEarned = StatisticController::Instance().enemiesKilledInLevel > mostKillsWithoutAdvert;
    bool isLoaded = GamePurchaseManager::instance && GamePurchaseManager::instance->CheckCampaignAdStatus();
    // With enough kills, one look that finds no advert loaded, or the reward already paid, locks
    // the button for the life of the window. With too few kills the lock isn't touched.
    if (isEarned && (!isLoaded || doubleVideoRewardRecieved)) checkLock = true;
    rewardX2CoinsBtn->object.SetActive(isEarned && !checkLock && LevelEnding::MayDoubleByAdvert());
  });
}

void UILostWindow::OnButtonClickMultiplierMoney() {
  tween.Complete();  // the whole figure counts
  LevelEnding::WatchToDouble(
      this, [this] { AdRewarded(); }, moneyValue);
}

void UILostWindow::AdRewarded() {
  DoubleVideoReward(false);
  LevelEnding::CountDoublingAdvert();
}

// Doubles what is shown, an owned doubling included: 40 gold already raised to 80 pays 80 more and
// ends at 160. The argument isn't read, and a second call returns at once.
void UILostWindow::DoubleVideoReward(bool) {
  if (std::exchange(doubleVideoRewardRecieved, true)) return;
  tween.Complete();  // the whole figure is paid, not where its counting stands
  LevelEnding::PayGold(moneyValue);
  // UISingleLostWindow has its own OnStart, which leaves the factor at 1; without this line its
  // text would count up to the same sum.
  if (Helper::IsActiveScene(SceneIndex::SingleScene)) multiplayer = 2;
  StartRoutine(MultiplierMoney());
  GameMessages::GameLostDoubling(moneyValue, multiplayer);
  LevelHooks::AdWatched("Lost", moneyValue);
  LevelAnalytics::Reward_ad(LevelAnalytics::RewardedAdSource::DoubleCoinsInLevel, moneyValue);
}

// The gold is paid by now. This adds the extra share to the statistics, moves the text and the
// badge, and shrinks the button away.
Routine UILostWindow::MultiplierMoney() {
  LevelEnding::Reporting("Level lost doubling error ->", [this] {
    LevelEnding::StrikeBadge(multiplierCoins);
    StatisticController::Instance().CoinsAmountForX2 += moneyValue * (multiplayer - 1);
    CountMoneyTo(moneyValue * multiplayer);
    // The button is held by a copy of its Ref, so the end of the scaling doesn't reach through the
    // window.
    if (Ref<Button> button = rewardX2CoinsBtn)
      ScaleTo(button->transform, 0, LevelEnding::badgeTime).OnEnd([button] { button->object.SetActive(false); });
  });
  co_await Seconds(1);
  ScaleTo(multiplierCoins->transform, 0, LevelEnding::badgeTime);
}

void UILostWindow::Leave(std::function<void()> way) {
  // While a scene is loading, further taps are dropped, or two ways out could run at once.
  if (LoadingScreen::instance->IsLoading()) return;
  StopEffect();  // who is quick must not lose the doubling that he has bought
  endGameAnimations->TryToLeaveWindow(std::move(way));
}

void UILostWindow::OnButtonClickRestart() {
  Destroy(tutorialFinger);
  Leave([this] {
    // The way out is taken first, then the hint is marked as learnt, so that it isn't shown after
    // later losses.
    AWindowBase::OnButtonClickRestart();
    if (Saved::Has(replayHintKey)) return;
    Saved::SetInt(replayHintKey, 1);
    if (TutorialManager::instance) TutorialManager::instance->TutorialClicked(replayHintKey, true);
  });
}

void UILostWindow::OnButtonClickUniversalExitLevel() {
  // A test drive doesn't go through Leave, as its gold is hidden, and it ends in the shop.
  if (WeaponTestDriveManager::IsInTestDrive()) {
    OnButtonClickExitBonusLevel();
    return OnButtonClickShop();
  }
  Leave([this] {
    OnButtonClickExitBonusLevel();
    AWindowBase::OnButtonClickUniversalExitLevel();
  });
}

}  // namespace UICanvas::Window
