/*
 * Runs one spin from the tap to the next offer. A tap goes to FortuneWheel::TrySpin, whose
 * callback starts Spin: the prize is drawn and granted, the wheel turns to it, the highlight fades
 * in, TakeRewards plays the effects, and GetReady swaps the sectors and frees the buttons.
 * winIndex, set by the draw, links the turn, the highlight and the effects. spinIsActive locks the
 * controls during a spin and also while new rewards flip in.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/economy/display/UIFlyingReward.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/wheel/FortuneWheel.h"
#include "game/economy/wheel/FortuneWheelAnalytics.h"
#include "game/economy/wheel/FortuneWheelContainer.h"
#include "game/economy/wheel/FortuneWheelSpinType.h"
#include "game/meta/map/wheel/UIFortuneWheelItem.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/math/Random.h"

namespace UI::FortuneWheelWindow {

// Shows the wheel of fortune, turns it and hands out the prize. The rules are FortuneWheel's. The prize is granted
// before the wheel turns, so nothing that ends the window can lose it.
class UIFortuneWheel : public AAutoOpenWindow {
 public:
  // What the spin button shows for one kind of spin.
  struct ButtonSetupSetting {
    FortuneWheelSpinType spinType = FortuneWheelSpinType::None;
    Ref<SceneObject> target;
    RECORD(spinType, target)
  };

  Ref<Button> spinButton, exitButton;
  // Matched by position with the rewards: the first of ShownSectors is shown by items[0], and
  // winIndex counts in both.
  std::vector<Ref<UIFortuneWheelItem>> items;
  Ref<Transform> innerSectorsHolder;
  Ref<View::ToggleableObjects> spinButtonToggle;
  std::vector<ButtonSetupSetting> settings;
  Ref<Text> goldValueText, jewelValueText;
  Ref<Image> highlight;
  float highlightFadeDuration = 0.25f;
  Ref<SceneObject> timer;
  FIELDS(UIFortuneWheel, AAutoOpenWindow, spinButton, exitButton, items, innerSectorsHolder, spinButtonToggle, settings,
         goldValueText, jewelValueText, highlight, highlightFadeDuration, timer)

  void OnSpinButtonClicked();
  void OnExitButtonClicked();
  void OnPremiumButtonClicked();
  OPERATIONS(AAutoOpenWindow, OnPremiumButtonClicked)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override { OnExitButtonClicked(); }

 private:
  void LoadData();
  void SetupSpinButton();
  void SetSpinState(bool state);
  void OnRewardsGenerated();
  void FlipSectors();
  FortuneWheelContainer::List ShownSectors() const;

  Routine Spin();
  FortuneWheelReward CalculateWinner();
  Tween Turn();
  Tween FadeHighlight(float alpha);
  void TakeRewards(const FortuneWheelReward& winner, Ref<Transform> startPoint, int multiplier,
                   const std::string& customSound);
  Routine GetReady();

  ShopButtonOverlay shopButtonOverlay;
  // While this is true, spinning, leaving by the exit button or by going back, and the premium
  // offer are refused.
  bool spinIsActive = false;
  TapRest spins;
  Tween flip;
  int winIndex = 0;
};

namespace {
constexpr const char* coinSound = "GetDonateCoins";
constexpr float highlightOffset = 86.5f;

bool IsCounted(ShopPanelDataType kind) {
  return kind == ShopPanelDataType::Gold || kind == ShopPanelDataType::Jewel || kind == ShopPanelDataType::Tickets;
}

// Every kind but Gold and Jewel ends at the tickets panel, so ask IsCounted first.
Ref<ACurrencyPanel> CounterOf(ShopPanelDataType kind) {
  if (kind == ShopPanelDataType::Gold) return CurrencyPanels::Gold();
  if (kind == ShopPanelDataType::Jewel) return CurrencyPanels::Jewel();
  return CurrencyPanels::Tickets();
}

void Grant(const GamePrizeRewardItem& prize, int times) {
  GamePrizeHelper::ReceiveReward(prize, true, false, false, static_cast<float>(times));
}

// For a player who has left the wheel when his advert pays.
void SpinUnseen() {
  // The same order as in Spin and GetReady: use up the spin, draw, grant, then new rewards. With
  // no items to match, the whole container takes part.
  FortuneWheel::SpinUsed();
  int index = 0;
  FortuneWheelContainer::List sectors(FortuneWheel::Container().begin(), FortuneWheel::Container().end());
  if (auto winner = FortuneWheel::CalculateWinner(sectors, index, true)) Grant(winner->Reward(), 1);
  FortuneWheel::RegenerateRewards();
}
}  // namespace

void UIFortuneWheel::OnCreated() {
  AAutoOpenWindow::OnCreated();
  Opening.Add(Ref(*this), [this](IWindow&) { shopButtonOverlay.Open(this, true); });
  Closing.Add(Ref(*this), [this](IWindow&) { SoundsManager::StopSound(coinSound, Id(), 1); });
  Closed.Add(Ref(*this), [this](IWindow&) { shopButtonOverlay.Close(); });
  LoadData();
  spinButton->clicked.Add(this, &Self::OnSpinButtonClicked);
  exitButton->clicked.Add(this, &Self::OnExitButtonClicked);
  highlight->color.a = 0;
}

void UIFortuneWheel::OnEnabled() { FortuneWheel::rewardsGenerated.Add(this, &Self::OnRewardsGenerated); }

// Undoes what a spin cut short would leave behind in shared objects: the spin state, the blocked
// currency selection and the held panel refresh. The instance test covers a FortuneWheel that is
// gone before the window.
void UIFortuneWheel::OnDisabled() {
  FortuneWheel::rewardsGenerated.Remove(this, &Self::OnRewardsGenerated);
  if (FortuneWheel::instance) FortuneWheel::SetSpinState(false);
  CurrencyPanels::UnblockSelection(Id());
  CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(Id()); });
}

// Takes no more rewards than there are items, so 10 rewards and 8 items give 8. The loops can
// therefore index items without a check, and the draw, made from this same list, has an item for
// its winner.
FortuneWheelContainer::List UIFortuneWheel::ShownSectors() const {
  const FortuneWheelContainer& all = FortuneWheel::Container();
  return {all.begin(), all.begin() + std::min<int>(all.Count(), std::ssize(items))};
}

void UIFortuneWheel::LoadData() {
  for (size_t index = 0; const FortuneWheelReward& sector : ShownSectors()) items[index++]->SetData(sector);
  SetupSpinButton();
}

void UIFortuneWheel::FlipSectors() {
  for (size_t index = 0; const FortuneWheelReward& sector : ShownSectors()) items[index++]->ChangeData(sector);
}

// While waiting, the timer replaces the button and the rest is skipped, since there is no offer to
// show. Otherwise just the targets set for the current type are active.
void UIFortuneWheel::SetupSpinButton() {
  auto [type, price] = FortuneWheel::GetCurrentSpinSetup();
  bool isWaiting = type == FortuneWheelSpinType::Waiting;
  spinButton->object.SetActive(!isWaiting);
  timer->SetActive(isWaiting);
  if (isWaiting) return;
  for (const ButtonSetupSetting& setting : settings) setting.target->SetActive(setting.spinType == type);
  if (type == FortuneWheelSpinType::Gold) goldValueText->text = std::to_string(price);
  if (type == FortuneWheelSpinType::Jewel) jewelValueText->text = std::to_string(price);
  spins.ComeIntoSight();  // he may still tap at the turning wheel, or at an advert that is gone
}

void UIFortuneWheel::SetSpinState(bool state) {
  spinIsActive = state;
  FortuneWheel::SetSpinState(state);
  if (Ref<UIOverlayShopButton> overlay = shopButtonOverlay.Window()) overlay->ShopButton().SetIsInteractable(!state);
  if (state)
    CurrencyPanels::BlockSelection(Id());
  else
    CurrencyPanels::UnblockSelection(Id());
  spinButtonToggle->SetObjectState(!state);
}

void UIFortuneWheel::OnRewardsGenerated() {
  // During a spin this is ignored: GetReady flips the sectors itself.
  if (spinIsActive) return;
  SetSpinState(true);
  FlipSectors();
  SetupSpinButton();
  // A sector needs 0.25 + 0.25 seconds to flip, so the controls come back after the flips have
  // ended.
  flip = CallAfter(0.75f, Clock::Real, this, [this] { SetSpinState(false); });
}

void UIFortuneWheel::OnExitButtonClicked() {
  if (!spinIsActive) Close();
}

void UIFortuneWheel::OnPremiumButtonClicked() {
  if (spinIsActive) return;
  WindowManager::CreateWindowImmediate(WindowHandler::UIFortuneWheelPremiumPropose.AsBase());
  FortuneWheelAnalytics::PremiumButtonClick();
}

// Nobody pays for a wheel on which nothing can win.
void UIFortuneWheel::OnSpinButtonClicked() {
  // A chance above zero is needed because CalculateWinner takes value() of the draw, which throws
  // when there is no winner. none_of is also true for an empty list.
  if (spinIsActive || !spins.TakesTap() ||
      std::ranges::none_of(ShownSectors(), [](const auto& sector) { return sector.RewardChance() > 0; }))
    return;
  // The callback may come after the window is gone; then the Ref is null and SpinUnseen pays out
  // instead. The cast to void gives both branches of the conditional the same type.
  bool isAccepted =
      FortuneWheel::TrySpin([self = Ref(*this)] { self ? void(self->StartRoutine(self->Spin())) : SpinUnseen(); });
  if (!isAccepted) SetupSpinButton();
}

Routine UIFortuneWheel::Spin() {
  flip.Kill();  // new prizes that came while an advert ran: their end would free the button of the turning wheel
  FortuneWheel::SpinUsed();
  if (PlayerTasksManager::instance)
    PlayerTasksManager::instance->SavePlayerTasksStatistics(PlayerTasks::SpinWheelFortune, 1);
  EventManager::TriggerEvent(GameEventType::ON_WHEELFORTUNE_SPIN, {{"isSpin", true}});
  SetSpinState(true);
  FortuneWheelReward winner = CalculateWinner();

  co_await Turn().End();
  highlight->transform.SetLocalAngle(items[winIndex]->Rotation() + highlightOffset);
  co_await FadeHighlight(1).End();

  TakeRewards(winner, items[winIndex]->IconPosition(), 1,
              IsCounted(winner.Reward().itemType) ? "" : "FlyingItemReward");
  co_await GetReady();
}

// The panels' own refresh is held before Grant changes the balance, so that the counters do not
// run ahead of the flying prize; GetReady or OnDisabled lets them go.
FortuneWheelReward UIFortuneWheel::CalculateWinner() {
  FortuneWheelReward winner = FortuneWheel::CalculateWinner(ShownSectors(), winIndex, true).value();
  CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().Activate(Id()); });
  if (winner.IsJackpot()) FortuneWheelAnalytics::WheelSpinJackpotReward(1);
  Grant(winner.Reward(), 1);
  return winner;
}

Tween UIFortuneWheel::FadeHighlight(float alpha) {
  return FadeTo(highlight, alpha, highlightFadeDuration).Clock(Clock::Real);
}

// Brings the winning item to angle 0, give or take 16 degrees. With 9 turns, no scatter and the
// item at 45, target is -3240 - 45 = -3285; a holder now at 30 is turned by -3315. Subtracting the
// present angle keeps the stops of earlier spins from adding up.
Tween UIFortuneWheel::Turn() {
  Random& chance = Random::Shared();
  float turns = static_cast<float>(chance.Range(8, 10));
  float target = chance.Range(-16.f, 16.f) - turns * 360 - items[winIndex]->Rotation();
  // The leading :: is needed, as the member Spin hides the free function.
  Tween turn = ::Spin(innerSectorsHolder, target - innerSectorsHolder->LocalAngle(), chance.Range(6.f, 10.f))
                   .Ease(Ease::InOutQuart)
                   .Clock(Clock::Real);
  // Sent once the tween exists, since SFXFortuneWheel attaches to its updates.
  EventManager::TriggerEvent(GameEventType::ON_WHEELFORTUNE_INNER_LAUNCHED,
                             {{"holder", innerSectorsHolder}, {"tween", turn}});
  return turn;
}

// The first share was granted in CalculateWinner, so only multiplier - 1 more are granted here:
// for a multiplier of 3 and an itemCount of 50, count is 150 and Grant gets 2.
void UIFortuneWheel::TakeRewards(const FortuneWheelReward& winner, Ref<Transform> startPoint, int multiplier,
                                 const std::string& customSound) {
  if (!startPoint) return;
  GamePrizeRewardItem prize = winner.Reward();
  int count = multiplier * prize.itemCount;
  // Counted kinds fly to their own panel, others to the shop button; a missing panel or overlay
  // costs just the effect.
  if (IsCounted(prize.itemType)) {
    if (Ref<ACurrencyPanel> counter = CounterOf(prize.itemType))
      counter->StartFlyEffect(count, startPoint->Position(), true, {}, false, true);
  } else if (Ref overlay = shopButtonOverlay.Window(); overlay && prize.itemType != ShopPanelDataType::None) {
    UIFlyingReward::Fly(GamePrizeHelper::GetCardImage(prize), startPoint->Position(),
                        overlay->ShopButton().FlyEffectPositionProvider()->Position());
  }
  if (multiplier > 1) Grant(prize, multiplier - 1);
  FortuneWheelAnalytics::WheelSpinReward(prize.itemType, multiplier, winner.SlotName(), count);

  if (!customSound.empty()) return SoundsManager::PlaySound(customSound);
  SoundsManager::PlaySound(coinSound, Id(), SoundRepeat::Once);
  CallAfter(1, Clock::Real, this, [this] { SoundsManager::StopSound(coinSound, Id(), 1); });
}

Routine UIFortuneWheel::GetReady() {
  co_await RealSeconds(0.75f);
  FadeHighlight(0);  // it would frame a prize that nobody has won
  // New rewards must be there before FlipSectors reads the container.
  FortuneWheel::RegenerateRewards();
  FlipSectors();
  // Longer than the half second that the flip takes.
  co_await RealSeconds(0.6f);
  co_await While([] { return CurrencyPanels::Gold() && CurrencyPanels::Gold()->IsFlyingEffectPlaying(); });
  CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(Id()); });
  // The button shows the next offer before SetSpinState(false) lets taps through again.
  SetupSpinButton();
  SetSpinState(false);
  EventManager::TriggerEvent(GameEventType::ON_WHEELFORTUNE_SPIN, {{"isSpin", false}});
}

}  // namespace UI::FortuneWheelWindow
