/*
 * Shows an amount of currency beside a button, and lets coins fly to its icon while the amount
 * counts up. A flight goes from StartFlyEffect through BeginFlight to Fly, and leaves through
 * EndFlight, whether it has run its course, the panel was inactive from the start or OnDisabled
 * cut it short; so its callback and FlyEffectEnds come in each of these cases. An amount is only
 * stored when it is set, and reaches the label in OnLateFrame. Three disablers drive auto refresh,
 * visibility and selection through the listeners added in the constructor.
 */
#include "game/ui/framework/currency/ACurrencyPanel.h"

#include "game/combat/effects/EffectData.h"
#include "game/core/extensions/ComponentsExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/CurrencyType.h"
#include "runtime/Log.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/math/Random.h"

namespace UI::CurrencyPanelsBase {

// Both StartFlyEffect methods fill this by position, so the order of the fields has to match their
// arguments.
struct ACurrencyPanel::Flight {
  int amount = 0;
  FlyingReward coins;
  std::function<void()> onCompleted;
  bool addDelay = false, holdsAutoRefresh = false, counts = true, stopsSound = true;
  std::function<void(Ref<SceneObject>)> instanceInitializer{};
  RoutineHandle routine{};
};

ACurrencyPanel::ACurrencyPanel() {
  autoRefreshDisabler.StateShanged.Add(Ref(this), [this](bool held) { SetAutoRefresh(!held); });
  visibilityDisabler.StateShanged.Add(this, &ACurrencyPanel::SetHidden);
  selectionBlocker.StateShanged.Add(Ref(this), [this](bool) { UpdateSelection(); });
}

void ACurrencyPanel::OnCreated() {
  button->clicked.Add(this, &ACurrencyPanel::OnButtonClicked);
  // This call and the next are made for their side effect: they add the component if it is
  // missing.
  CanvasGroup();
  Raycaster();
}

::Raycaster& ACurrencyPanel::Raycaster() { return GetOrAddComponent<::Raycaster>(object); }
::CanvasGroup& ACurrencyPanel::CanvasGroup() { return GetOrAddComponent<::CanvasGroup>(object); }
Ref<Transform> ACurrencyPanel::FlyingEffectTarget() const { return iconCurrency->transform; }
bool ACurrencyPanel::IsShown() { return CanvasGroup().alpha > 0.001f; }

void ACurrencyPanel::SetHidden(bool hidden) {
  // The object itself stays active, so flights go on while the panel is hidden.
  Raycaster().SetEnabled(!hidden);
  CanvasGroup().alpha = hidden ? 0 : 1;
}

void ACurrencyPanel::SetAutoRefresh(bool on) {
  // localRefresh is the opposite of on, so its old value equals on just when the state changes.
  // While auto refresh is on it is false: a call with false finds false and reports the change, a
  // second one finds true and stays silent.
  if (std::exchange(localRefresh, !on) == on) AutoRefreshChanged();
}

void ACurrencyPanel::SetCurrencyAmount(float amount) {
  currencyAmount = amount;
  lateUpdateAction = true;
  CurrencyAmountChanged();
}

void ACurrencyPanel::OnLateFrame() {
  LateUpdating();
  // However often the amount was set since the last time, the label is written once. An amount set
  // by a LateUpdating listener still makes it into this frame.
  if (std::exchange(lateUpdateAction, false)) labelCurrencyAmount->text = FormatCurrencyAmount(currencyAmount);
  LateUpdated();
}

std::string ACurrencyPanel::FormatCurrencyAmount(float amount) const {
  // Clamped as a double, because a float can't hold INT_MAX exactly. The fraction is cut off: 12.9
  // gives 12, and 3e9 gives 2147483647.
  return std::to_string(static_cast<int>(std::clamp<double>(amount, INT_MIN, INT_MAX)));
}

int ACurrencyPanel::RemoveContext(Ref<Object> context) {
  // Drops each entry with the id of this context, so one that was entered twice gives 2.
  return static_cast<int>(std::erase_if(clickContext, [&](Ref<Object> entry) { return entry.Id() == context.Id(); }));
}

void ACurrencyPanel::OnButtonClicked() {
  std::erase(clickContext, nullptr);
  Ref<Object> context = clickContext.empty() ? Ref<Object>() : clickContext.back();
  std::unique_ptr<ClickedEventArgs> args = GetClickedEventArgs(std::make_unique<ClickedEventArgs>(this, context));
  Clicked(*args);
  // The listeners come first; the panel's own handling follows only if the args are still active
  // after them.
  if (args->IsActive()) InternalOnButtonClickedHandler(*args);
}

void ACurrencyPanel::PushSelectionState(Ref<Object> context, bool selected) {
  selectionStack.push_back({context, selected});
  UpdateSelection();
}

void ACurrencyPanel::RestoreSelectionState(Ref<Object> context) {
  // Entries go from anywhere in the stack, so contexts may leave in any order. If A pushed false
  // and then B true, B counts; when A leaves nothing changes, and when B leaves too, the empty
  // stack counts as selected.
  std::erase_if(selectionStack, [&](const SelectionState& state) { return state.context.Id() == context.Id(); });
  UpdateSelection();
}

void ACurrencyPanel::UpdateSelection() {
  button->object.SetActive(!selectionBlocker.IsActive() && (selectionStack.empty() || selectionStack.back().selection));
  // Has to follow SetActive, since the icon is chosen by the state that the button has now.
  if (iconPlus) iconPlus->sprite = button->object.IsActive() ? initialPusIcon : grayscalePlusIcon;
}

void ACurrencyPanel::PlayNotEnoughCurrencyAnimation() {
  float degrees = Random::Shared().Chance(0.5f) ? -7.5f : 7.5f;
  // Brings a running shake to its end, so that the new one does not start from a tilted panel.
  shaker.Complete();
  shaker = PunchRotation(transform, {0, 0, degrees}, 0.4f, 20, 1).Clock(Clock::Real).Ease(Ease::InOutCirc);
}

void ACurrencyPanel::StartFlyEffect(int currencyAmountToAdd, Vector2 firstPos, bool isSetLocalRefresh,
                                    std::function<void()> onCompleted, bool addDelay, bool useAutorefreshDisablerStack,
                                    bool amimateCounter, bool stopSound, Vector2 middlePos,
                                    std::function<void(Ref<SceneObject>)> instanceInitializer) {
  FlyingReward coins{.startPos = firstPos, .targetPos = {}, .middlePos = middlePos, .effectData = flyingCurrencyEffect};
  BeginFlight(std::make_shared<Flight>(currencyAmountToAdd, coins, onCompleted, addDelay, useAutorefreshDisablerStack,
                                       amimateCounter, stopSound, instanceInitializer),
              isSetLocalRefresh);
}

void ACurrencyPanel::StartFlyEffect(int currencyAmountToAdd, Model::CurrencyType currencyType, Vector2 firstPos,
                                    bool isSetLocalRefresh, std::function<void()> onCompleted, bool addDelay) {
  using Kind = EffectManager::EffectsType;
  // Currencies other than gold and jewels keep None: no coins are shown, but the amount still
  // counts up and the flight ends as usual.
  FlyingReward coins{.startPos = firstPos, .targetPos = {}, .effect = Kind::None};
  if (currencyType == Model::CurrencyType::Gold) coins.effect = Kind::FlyMoney;
  if (currencyType == Model::CurrencyType::Jewel) coins.effect = Kind::FlyJewels;
  BeginFlight(std::make_shared<Flight>(currencyAmountToAdd, coins, onCompleted, addDelay), isSetLocalRefresh);
}

void ACurrencyPanel::BeginFlight(std::shared_ptr<Flight> flight, bool isSetLocalRefresh) {
  // A hold on the disabler is given back in EndFlight, and isSetLocalRefresh is then ignored.
  // Otherwise auto refresh is set outright, off for true and on for false, and EndFlight does not
  // turn it back.
  if (flight->holdsAutoRefresh)
    autoRefreshDisabler.Activate();
  else
    SetAutoRefresh(!isSetLocalRefresh);
  flights.push_back(flight);
  FlyEffectStarts();
  // On an inactive panel the flight ends at once: no coins and no counting, but the callback is
  // still called.
  if (IsActive())
    flight->routine = StartRoutine(Fly(flight));
  else
    EndFlight(flight);
}

Routine ACurrencyPanel::Fly(std::shared_ptr<Flight> flight) {
  if (flight->addDelay) {
    co_await NextFrame();
    co_await RealSeconds(0.2f);
  }
  // Windows wait for the end, so it comes even if the coins can't be shown.
  Guarded("flying currency", [&] {
    FlyingReward& coins = flight->coins;
    // Leaves only the lambda; the counting and the end still follow.
    if (coins.effect == EffectManager::EffectsType::None) return;
    // Read after the delay, so the coins head for where the icon is by then.
    coins.targetPos = FlyingEffectTarget()->Position();
    coins.duration = 0.75f;
    coins.speedFly = 3333;
    coins.size = 400;
    coins.useScreenSpaceSize = true;
    coins.canvasScaler = Canvas::Of(*this)->Root().ScaleFactor();
    Ref<SceneObject> effect = Helper::FlyMoney(coins);
    if (flight->instanceInitializer) flight->instanceInitializer(effect);
  });
  co_await NextFrame();
  // Either branch takes about 1 s, the counting as 20 steps of 0.05 s. With the second after it, a
  // flight lasts about 2 s, or 2.2 s with the delay.
  if (flight->counts)
    co_await CountUp(flight->amount);
  else
    co_await RealSeconds(1);
  co_await RealSeconds(1);
  EndFlight(flight);
}

Routine ACurrencyPanel::CountUp(int amount) {
  constexpr int steps = 20;
  float start = currencyAmount;
  for (int step = 1; step <= steps; step++) {
    co_await RealSeconds(0.05f);
    // Reckoned from the start each time, so that rounding does not add up. From 100 with an amount
    // of 50, step 1 gives 102.5 and step 20 gives 150. The product is a double, as a large amount
    // times 20 would overflow an int.
    SetCurrencyAmount(start + static_cast<float>(static_cast<double>(amount) * step / steps));
  }
}

void ACurrencyPanel::EndFlight(std::shared_ptr<Flight> flight) {
  // Comes before the callback: if that disables the panel, OnDisabled no longer finds this flight
  // and can't end it twice. The parameter is a share of its own, which keeps the flight alive
  // after the erase.
  std::erase(flights, flight);
  if (flight->stopsSound && SoundsManager::instance) SoundsManager::StopSound("GetDonateCoins");
  if (flight->holdsAutoRefresh) autoRefreshDisabler.TryDeactivate();
  if (flight->onCompleted) Guarded("after flying currency", flight->onCompleted);
  FlyEffectEnds();
}

void ACurrencyPanel::OnDisabled() {
  // The list is emptied before the loop, so callbacks that begin or end flights do not change what
  // is being walked through.
  for (const std::shared_ptr<Flight>& flight : std::exchange(flights, {})) {
    // Stopped first, so that the routine does not go on to end the flight again. The amount stays
    // where the counting had got to.
    flight->routine.Stop();
    EndFlight(flight);
  }
}

}  // namespace UI::CurrencyPanelsBase
