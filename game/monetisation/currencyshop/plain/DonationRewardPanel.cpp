/*
 * Presents a reward of gold or jewels and hands it over when the player takes it. ShowWindow()
 * stores currency, amount and callback; AddCoins() then starts Take(), which runs the handover,
 * waits, closes the panel and calls back. effectStarted marks the time in between and keeps the
 * panel from being hidden.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/monetisation/currencyshop/CurrencyHandover.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

// Hands over gold or jewels on a canvas of its own, where UIDonationPanelReward does it in a window.
class DonationRewardPanel : public Component {
 public:
  Ref<Image> rewardImage;
  Ref<Text> rewardText;
  Ref<Button> takeButton;
  Ref<Canvas> indicatorsCanvas, panelCanvas;
  Ref<View::ToggleableObjects> panelToggle;  // on for gold
  float coinMoveTime = 3, lifetime = 3, speed = 25;
  FIELDS(DonationRewardPanel, Component, rewardImage, rewardText, takeButton, indicatorsCanvas, panelCanvas,
         panelToggle, coinMoveTime, lifetime, speed)

  Event<bool> Showed;

  bool WindowShowed() const { return isWindowShowed; }
  bool EffectStarted() const { return effectStarted; }
  void ShowWindow(Model::CurrencyType currency, int value, std::function<void()> callback);
  void AddCoins();
  void StopEffect();
  OPERATIONS(Component, AddCoins, StopEffect)

 private:
  Routine Take();
  void HideWindow();
  void SetShown(bool shown);

  bool isWindowShowed = false, effectStarted = false;
  Model::CurrencyType targetCurrency = Model::CurrencyType::None;
  int coinToAdd = 0;
  std::function<void()> endCallback;
};

void DonationRewardPanel::ShowWindow(Model::CurrencyType currency, int value, std::function<void()> callback) {
  // A second reward is ignored while one is open, and its callback is dropped with it.
  if (isWindowShowed) return;
  targetCurrency = currency;
  coinToAdd = value;
  endCallback = std::move(callback);
  rewardText->text = std::to_string(value);
  takeButton->interactable = true;
  panelToggle->SetObjectState(currency == Model::CurrencyType::Gold);
  SetShown(true);
}

void DonationRewardPanel::AddCoins() {
  // exchange() returns the old value, so the first tap sees false and goes on, while a second sees
  // true and can't start another handover.
  if (std::exchange(effectStarted, true)) return;
  SoundsManager::PlaySound("Click");
  takeButton->interactable = false;
  StartRoutine(Take());
}

Routine DonationRewardPanel::Take() {
  CurrencyHandover handover{targetCurrency, coinToAdd, coinMoveTime, lifetime, speed};
  handover.Begin(*this, rewardText, rewardImage->transform.Position());
  // The wait is fixed at 3 seconds; changing coinMoveTime or lifetime doesn't alter it.
  co_await RealSeconds(3);
  handover.End();
  // Must come before HideWindow(), which refuses to close while the flag is set.
  effectStarted = false;
  HideWindow();
  // The member is emptied before the call, so the callback runs once and may itself open the next
  // reward without its new callback being lost.
  if (auto callback = std::exchange(endCallback, nullptr)) callback();
}

void DonationRewardPanel::StopEffect() {
  StopRoutines();
  HideWindow();
}

void DonationRewardPanel::HideWindow() {
  if (isWindowShowed && !effectStarted) SetShown(false);
}

void DonationRewardPanel::SetShown(bool shown) {
  isWindowShowed = shown;
  Showed(shown);
  panelCanvas->SetEnabled(shown);
  indicatorsCanvas->overridesSorting = shown;
  // The raised counters would otherwise catch touches meant for the panel. A canvas without a
  // Raycaster is accepted.
  if (Ref touches = indicatorsCanvas->Get<Raycaster>()) touches->SetEnabled(!shown);
}
