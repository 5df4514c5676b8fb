#pragma once
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class ParticleSystem;
struct EndlessModePriceItem;
namespace View {
class ToggleableObjects;
}

namespace UI::SingleMode {
// How one pack of tickets is shown.
struct UISingleBuyNewCardsItem {
  Ref<Image> itemImage;
  Ref<Text> itemCountText, itemButtonText;
  Ref<Image> itemCurrencyIcon;
  Ref<View::ToggleableObjects> buttonToggle;
  Ref<ParticleSystem> effect;
  RECORD(itemImage, itemCountText, itemButtonText, itemCurrencyIcon, buttonToggle, effect)

  void Show(const EndlessModePriceItem& pack) const;
};

// Sells a small and a big pack of tickets, and tells when the tickets will be full by themselves.
class UISingleBuyNewCards : public AWindowBase {
 public:
  UISingleBuyNewCardsItem ticketItem, boostItem;
  Ref<Button> buyCardsButton, buyBoostButton, closeWindowButton;
  Ref<Text> timeLeftText, descriptionLabel;
  FIELDS(UISingleBuyNewCards, AWindowBase, ticketItem, boostItem, buyCardsButton, buyBoostButton, closeWindowButton,
         timeLeftText, descriptionLabel)

  void LoadItems();
  void CheckButtonsLock();
  void OnTicketCountChanged(int /*count*/) { CheckButtonsLock(); }
  void OnTimerTick(int timeLeft);
  void OnBuyCardsButtonClicked();
  void OnBuyBoostButtonClicked();
  void OnButtonClickCloseWindow() override;

  // Gives the tween that will stop the sound.
  static Tween DoFlyEffect(int amount, Ref<UITicketIndicator> indicator, Vector2 startPosition);
  static Tween AnimateItem(Ref<Transform> item, Ref<ParticleSystem> particle);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Buy(const EndlessModePriceItem& pack, const UISingleBuyNewCardsItem& item, Tween& effect);

  bool canPurchase = false;
  TapRest sale;
  Tween itemEffect, itemPackEffect, soundStopper;
};
}  // namespace UI::SingleMode
