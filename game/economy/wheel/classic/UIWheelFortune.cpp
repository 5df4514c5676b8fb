/*
 * Runs the window of the classic wheel, with a free spin on a timer, an advert spin while that
 * timer runs, and a spin for gold. OnCreated restores the counter and picks the variant that
 * FillSectors draws from. The three kinds of spin all go through Spin, and isButtonSpinClick keeps
 * a second one from starting. Events from the timer and the adverts switch the buttons, and an
 * advert's reward comes back through SpinWheelAfterAds. The prizes are held by WheelFortuneManager
 * and not by the window, so they outlast it.
 */
#include "game/economy/wheel/classic/UIWheelFortune.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/wheel/classic/WheelFortuneFiller.h"
#include "game/meta/progression/TimeManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/TimerQueries.h"
#include "game/services/timers/WheelFortuneTimer.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

namespace {
constexpr const char* adSpinKey = "CanSpinForADS";
constexpr const char* freeSpinKey = "WheelFortuneTimeIsDone";
constexpr int goldSpinPrice = 500;
}  // namespace

void UIWheelFortune::OnCreated() {
  AWindowBase::OnCreated();
  selfTimer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::WheelFortuneTimer>();
  isCanSpinForADS = Saved::GetInt(adSpinKey) == 1;
  WheelFortuneManager& wheel = WheelFortuneManager::Instance();
  wheel.numberSpin = counterSpin = Saved::GetInt("CounterSpin");
  // The spin counter decides the variant, so it must be loaded first, and FillSectors needs the
  // variant in turn.
  variant = &WheelFortuneFiller::ChooseVariant(*wheel.LoadWheelFortuneData(), counterSpin);
  FillSectors();
  for (Ref<Image> slot : winSlot) slot->transform.Child(0)->Get<Text>()->text = "0";
  EventManager::TriggerEvent(GameEventType::ON_WHEELFORTUNE_OPEN, {{"isShow", true}});
  Opening.Add(Ref(*this), [this](IWindow&) { shopButtonOverlay.Open(this, true); });
  Closed.Add(Ref(*this), [this](IWindow&) { shopButtonOverlay.Close(); });
}

// The prizes stay until the wheel is spun, so that opening it again draws no better ones.
void UIWheelFortune::FillSectors() {
  WheelFortuneManager& wheel = WheelFortuneManager::Instance();
  // The flag is read and set in one step: the first opening draws the prizes, and later ones find
  // it true and reuse the manager's list.
  if (!std::exchange(wheel.isWheelFortuneOpen, true)) {
    WheelFortuneFiller filler(*variant, golds, jewel);
    for (const WheelFortunePrize& slot : variant->prizeSlots) wheel.prizes.push_back(filler.Fill(slot));
  }
  for (int index = 0; index < std::ssize(prize); index++) {
    // There must be a prize for each sector image, as at() throws when the list is shorter.
    const WheelFortunePrizeContainer& filling = wheel.prizes.at(index);
    prize[index]->sprite = filling.spritePrize;
    AmountOf(index)->text = filling.textPrize;
    Sector(index).prize = filling.prizeType;
  }
}

WheelFortunePrizeType& UIWheelFortune::Sector(int index) const {
  return *prize.at(index)->Get<WheelFortunePrizeType>();
}

// The amount's label must be the first child of the sector's image.
Ref<Text> UIWheelFortune::AmountOf(int index) const { return prize.at(index)->transform.Child(0)->Get<Text>(); }

void UIWheelFortune::OnEnabled() {
  GamePurchaseManager::adLoaded.Add(this, &Self::CheckADStatus);
  GamePurchaseManager::adWaiting.Add(this, &Self::ChangeTimerText);
  EventManager::wheelFortuneSpin.Add(this, &Self::SpinWheelAfterAds);
  EventManager::AddListener(GameEventType::ON_TIMER_TICK, this, &Self::OnTimerTick);
  EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, this, &Self::OnTimerCompleted);
}

// Removes what OnEnabled added, pair by pair, so a listener added there has to be removed here.
void UIWheelFortune::OnDisabled() {
  // The sound manager may already be gone, in which case there is nothing to stop.
  if (SoundsManager::instance) SoundsManager::StopSound("GetDonateCoins");
  GamePurchaseManager::adLoaded.Remove(this, &Self::CheckADStatus);
  GamePurchaseManager::adWaiting.Remove(this, &Self::ChangeTimerText);
  EventManager::wheelFortuneSpin.Remove(this, &Self::SpinWheelAfterAds);
  EventManager::RemoveListener(GameEventType::ON_TIMER_TICK, this, &Self::OnTimerTick);
  EventManager::RemoveListener(GameEventType::ON_TIMER_COMPLETED, this, &Self::OnTimerCompleted);
}

void UIWheelFortune::OnStart() {
  // While the loading screen is up, the opening animation is not started here.
  if (!LoadingScreen::instance->IsLoading()) ShowWindow(0.8f, 0.4f, 0.1f);
  // The other wheel writes this key too, so the timer has the last word.
  if (!IsRunning(selfTimer)) Saved::SetInt(freeSpinKey, 1);
  ShowFreeSpin(!IsRunning(selfTimer));
  CheckADStatus();
}

// Shows one of the two spin buttons and hides the other.
void UIWheelFortune::ShowFreeSpin(bool isReady) {
  if (isReady) timerSpinText->text = LocalizationManager::GetTextByKey("Spin_1");
  enableSpinButton->SetActive(isReady);
  disableSpinButton->SetActive(!isReady);
}

void UIWheelFortune::OnTimerTick(const Hashtable& args) {
  if (IsAbout(args, selfTimer)) timerText->text = selfTimer->FormatTimespan();
}

void UIWheelFortune::OnTimerCompleted(const Hashtable& args) {
  if (!IsAbout(args, selfTimer)) return;
  // The free spin is offered again. CheckADStatus also asks for a running timer, so the advert
  // spin is offered only while the free one is not.
  ShowFreeSpin(true);
  isCanSpinForADS = true;
  CheckADStatus();
}

void UIWheelFortune::CheckADStatus() {
  // Needs an earned advert spin, a loaded advert and a valid, running timer. With any of them
  // missing the button is swapped for its disabled twin.
  bool isOffered =
      isCanSpinForADS && GamePurchaseManager::instance->CheckAdStatus() && IsValid(selfTimer) && IsRunning(selfTimer);
  enableAdsButton->SetActive(isOffered);
  disableAdsButton->SetActive(!isOffered);
  btnWatchAds->interactable = isOffered;
}

// An exception is reported here, so that it doesn't travel back into the event that called this.
void UIWheelFortune::ChangeTimerText(const std::string& text) try {
  timerAdsButton->text = text;
} catch (const std::exception& error) {
  GameMessages::Report(std::string("Fortune error ->") + error.what());
}

void UIWheelFortune::SetAdSpinAllowed(bool allowed) {
  isCanSpinForADS = allowed;
  // The choice is saved as well, since OnCreated and OnButtonClickWatchAds read it from there.
  Saved::SetInt(adSpinKey, allowed);
  CheckADStatus();
}

void UIWheelFortune::OnButtonClickSpin() {
  // The free spin is there only when the timer is not running, so a running one ends the click
  // here.
  if (isButtonSpinClick || !CheckValid(selfTimer) || IsRunning(selfTimer)) return;
  WheelFortuneManager::Instance().SetNumberSpin(++counterSpin);
  ClickSoundPlay();
  Spin(false);
  GameMessages::WheelSpinSimple();
  StartRoutine(EnableAdSpin());
  // Marks the free spin as used; OnStart sets the key back to 1 if it finds the timer stopped.
  Saved::SetInt(freeSpinKey, 0);
  ShowFreeSpin(false);
  TimeManager::Instance().ResetWheelFortuneTime();
  EventManager::wheelFortuneTimerStart();
  selfTimer->Launch();
}

Routine UIWheelFortune::EnableAdSpin() {
  // Right after the click the prize window may not be up yet, and the next wait would then end at
  // once.
  co_await Seconds(5.5f);
  co_await While([this] { return winPrizeWindow->ActiveSelf(); });
  SetAdSpinAllowed(true);
  // The button may stay hidden for a while, for example until an advert has loaded, and the pulse
  // should be seen.
  co_await Until([this] { return enableAdsButton->ActiveSelf(); });
  co_await Seconds(0.1f);
  ScaleTo(enableAdsButton->transform, 1.25f, 0.25f).Loops(4, Tween::BackAndForth);
}

void UIWheelFortune::OnButtonClickWatchAds() {
  // Goes by the saved value. The spin does not start here: it follows when the reward is announced
  // to SpinWheelAfterAds.
  if (isButtonSpinClick || !CheckValid(selfTimer) || Saved::GetInt(adSpinKey) != 1) return;
  ClickSoundPlay();
  GamePurchaseManager::instance->RewardRequest(false);
}

// Every advert in the menu is announced to the wheel, also one that it has not earned a spin by.
void UIWheelFortune::SpinWheelAfterAds() try {
  if (isButtonSpinClick || !isCanSpinForADS) return;
  Spin(true);
  GameMessages::WheelSpinAds();
  // Comes after Spin, so if that throws, the earned advert spin is not used up.
  SetAdSpinAllowed(false);
} catch (const std::exception& error) {
  GameMessages::Report(std::string("WheelFortune problem with SpinWheelAfterAds ") + error.what());
}

void UIWheelFortune::OnButtonClickSpinForGold() {
  // Stops a click during a spin before any gold is taken.
  if (isButtonSpinClick) return;
  if (!Logic::Global::DataManager::instance->CheckForEnoughMoney(goldSpinPrice))
    return EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", Model::CurrencyType::Jewel}});
  ClickSoundPlay();
  // Slides the button to x 1200 as the spin begins.
  SlideGoldButton(1200);
  isSpecialBtnsHide = true;
  Spin(false);
  GameMessages::WheelSpinGold();
  SoundsManager::PlaySound("SlotProjectile_Buy");
  GameCurrencyManager::instance->SubtractCurrency(Model::CurrencyType::Gold, goldSpinPrice);
}

// Moves the button to x within a second. Its y is read anew at each step, so a change of height
// meanwhile is kept.
void UIWheelFortune::SlideGoldButton(float x) {
  Ref<RectTransform> button = RectTransform::Of(btnSpinForGold->transform);
  TweenValue(button->Place().x, x, 1, [button](float now) {
    button->SetPlace({now, button->Place().y});
  }).Owner(button);
}

bool UIWheelFortune::IsBusy() const { return isButtonSpinClick || winPrizeWindow->ActiveSelf(); }

void UIWheelFortune::OnButtonClickCloseWheelFortune() {
  // Stops only for a spin, so this button also works while the prize window is up, unlike the back
  // action.
  if (!isButtonSpinClick) Close();
}

void UIWheelFortune::InternalBack() {
  if (!IsBusy()) Close();
}

void UIWheelFortune::OnButtonClickShop() {
  // The shop also waits until no window is moving, so that two transitions don't overlap.
  if (!IsBusy() && !WindowManager::Utility::IsAnyWindowInMotion()) AWindowBase::OnButtonClickShop();
}
