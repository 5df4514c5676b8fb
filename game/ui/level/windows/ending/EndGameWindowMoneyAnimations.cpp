/*
 * Moves a level's gold from the window into the purse on show, then lets the window go. The first
 * TryToLeaveWindow starts the show and puts the leaving off; a second one cuts it short through
 * ForceLeaveWindow. TakeRewardAnim counts the window's figure down while FillPurse, one frame
 * later, brings the purse's figure up. These are figures on show only: nothing here pays gold.
 */
#include "game/ui/level/windows/ending/EndGameWindowMoneyAnimations.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/level/coins/UIOneLevelCoinsPanel.h"

namespace UICanvas::Window::UIEndLevelWindowsUtils {

namespace {
constexpr float purseCountingTime = 0.3f;
}

EndGameWindowMoneyAnimations::EndGameWindowMoneyAnimations(
    Ref<Component> holder, Ref<UICurrencyIndicator> coinsIndicator, BlockerProvider raycastBlockerProvider,
    Ref<Transform> coinsPositionProvider, std::function<int()> moneyValueGetter,
    std::function<void(float)> coinsAmountSetter, AnimationTypes typeFlags, float onCompleteActionDelay,
    std::function<void(Ref<SceneObject>)> flyMoneyEffectInstanceInitializer)
    : holder(holder),
      coinsIndicator(coinsIndicator),
      oneLevelCoinsIndicator(coinsIndicator ? coinsIndicator->Get<UIOneLevelCoinsPanel>() : nullptr),
      raycastBlockerProvider(std::move(raycastBlockerProvider)),
      coinsPositionProvider(coinsPositionProvider),
      moneyValueGetter(std::move(moneyValueGetter)),
      coinsAmountSetter(std::move(coinsAmountSetter)),
      typeFlags(typeFlags),
      onCompleteActionDelay(onCompleteActionDelay),
      flyMoneyEffectInstanceInitializer(std::move(flyMoneyEffectInstanceInitializer)) {}

void EndGameWindowMoneyAnimations::TryToLeaveWindow(Action onCompleted) {
  // The flag is not cleared again, so each later call leaves at once with the action it brought.
  if (std::exchange(isLeavingWindow, true)) return ForceLeaveWindow(onCompleted);
  int money = moneyValueGetter();
  // Without gold there is nothing to show, so the window leaves without the delay.
  if (money == 0) return onCompleted();
  leaveWindowActionDelayer = InvokeDelayedUnscaled(holder, onCompleteActionDelay, std::move(onCompleted));
  TryStartFlyMoneyAnimation(money);
}

void EndGameWindowMoneyAnimations::ForceLeaveWindow(const Action& onCompleted) {
  // The waiting action has to be stopped first, or it would run later in addition to the one
  // called here.
  leaveWindowActionDelayer.Stop();
  TryStopFlyMoneyAnimation();
  onCompleted();
}

void EndGameWindowMoneyAnimations::TryStartFlyMoneyAnimation(int moneyValue) {
  // flyingMoney stays set after the routine has run out, so another flight can start only after
  // TryStopFlyMoneyAnimation has reset it.
  if (!flyingMoney) flyingMoney = holder->StartRoutine(TakeRewardAnim(moneyValue, coinsPositionProvider->Position()));
}

void EndGameWindowMoneyAnimations::TryStopFlyMoneyAnimation() {
  if (flyingMoney) flyingMoney->Stop();
  flyingMoney.reset();
}

Routine EndGameWindowMoneyAnimations::TakeRewardAnim(int valueMoney, Vector2 pos) {
  Logic::Global::StatisticController::Instance().isMoneyChange = false;
  auto show = [this](double value) { ShowWhatIsLeft(static_cast<float>(value)); };
  // Runs on the real clock, so the count takes its 0.3 seconds even when game time is slowed or
  // stopped.
  counterMoneyChange = TweenValue(valueMoney, 0, purseCountingTime, show).Clock(Clock::Real).Owner(holder);
  if (coinsIndicator)
    InvokeSkipOneFrame(coinsIndicator, [this, window = holder, valueMoney, pos] {
      if (window) FillPurse(valueMoney, pos);
    });
  SoundsManager::PlaySound("GetDonateCoins");
  co_await RealSeconds(1.5f);
  SoundsManager::StopSound("GetDonateCoins");
}

void EndGameWindowMoneyAnimations::ShowWhatIsLeft(float value) {
  // The two flags work independently: with both set, the window's own figure and the one-level
  // panel go down together.
  if (HasFlag(typeFlags, AnimationTypes::DecrementCounter)) coinsAmountSetter(value);
  if (HasFlag(typeFlags, AnimationTypes::OneLevelMoney) && oneLevelCoinsIndicator &&
      oneLevelCoinsIndicator->CanEditCurrencyAmount())
    oneLevelCoinsIndicator->SetCurrencyAmount(value);
}

void EndGameWindowMoneyAnimations::FillPurse(int valueMoney, Vector2 pos) {
  Ref<UICurrencyIndicator> purse = coinsIndicator;
  purse->SetAutoRefresh(false);
  if (HasFlag(typeFlags, AnimationTypes::FlyEffect)) {
    // Holds the purse itself and not this object, because it is called when the flight is over and
    // the window may have closed by then.
    auto refresh = [purse] {
      if (purse) purse->SetAutoRefresh(true);
    };
    return purse->StartFlyEffect(valueMoney, pos, true, refresh, false, false, true, true, {},
                                 flyMoneyEffectInstanceInitializer);
  }
  auto show = [purse](double value) { purse->SetCurrencyAmount(static_cast<float>(value)); };
  // Without the flight the figure climbs from what is on show: 500 with 150 gold coming in ends at
  // 650.
  float shown = purse->CurrencyAmount();
  TweenValue(shown, shown + static_cast<float>(valueMoney), purseCountingTime, show).Clock(Clock::Real).Owner(purse);
}

void EndGameWindowMoneyAnimations::Dispose() {
  leaveWindowActionDelayer.Stop();
  TryStopFlyMoneyAnimation();
  // Completing before killing brings the figure to its end value of 0; killing alone would leave
  // it wherever the count stood.
  counterMoneyChange.Complete();
  counterMoneyChange.Kill();
}

}  // namespace UICanvas::Window::UIEndLevelWindowsUtils
