/*
 * Declares a panel that shows one reward at a time and pays it out on request. The caller passes a
 * callback that runs after the payout has ended and the panel has closed. WindowShowed() and
 * EffectStarted() tell how far it has got.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "runtime/object/SceneObject.h"

class Button;
class Canvas;
class Image;
class Text;
namespace View {
class ToggleableObjects;
}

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
  // Pays out the amount last given to ShowWindow(); calls made while a payout runs are ignored.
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
  // May be empty, in which case nothing is called at the end.
  std::function<void()> endCallback;
};
