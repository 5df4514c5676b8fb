/*
 * Sells two packs of tickets and shows the time left until the free refill. Both buttons lead into
 * Buy, which checks the lock, the tap rest, the purse and the ticket module before it takes any
 * money. A purchase raises the ticket count, and the window listens to count changes to refresh
 * canPurchase and the look of the buttons. Count and timer events are static, so they are joined
 * on enabling and left on disabling.
 */
#include "game/modes/endless/windows/UISingleBuyNewCards.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/data/records/endless/EndlessModePrices.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/text/Format.h"

namespace UI::SingleMode {
void UISingleBuyNewCardsItem::Show(const EndlessModePriceItem& pack) const {
  itemImage->sprite = pack.itemSprite;
  itemCountText->text = Format("+{0}", pack.itemCount);
  itemCurrencyIcon->sprite = CurrencyDataLoader::GetCurrencyIcon(pack.itemPurchaseCurrency);
  itemButtonText->text = std::to_string(pack.itemPurchaseCost);
}

void UISingleBuyNewCards::OnCreated() {
  AWindowBase::OnCreated();
  buyCardsButton->clicked.Add(this, &Self::OnBuyCardsButtonClicked);
  buyBoostButton->clicked.Add(this, &Self::OnBuyBoostButtonClicked);
  closeWindowButton->clicked.Add(this, &Self::OnButtonClickCloseWindow);
  LoadItems();
  CheckButtonsLock();
}

void UISingleBuyNewCards::OnEnabled() {
  EndlessAccessModule::onTicketCountChanged.Add(this, &Self::OnTicketCountChanged);
  EndlessAccessModule::onTicketTimerTick.Add(this, &Self::OnTimerTick);
  // Fills in the texts at once, or they would show old content until the next tick.
  OnTimerTick(EndlessAccessModule::instance->RequestTimerTimeLeft());
}

void UISingleBuyNewCards::OnDisabled() {
  EndlessAccessModule::onTicketCountChanged.Remove(this, &Self::OnTicketCountChanged);
  EndlessAccessModule::onTicketTimerTick.Remove(this, &Self::OnTimerTick);
  // Completing rather than killing puts the icons back at their resting scale, so a window closed
  // in mid-swing doesn't reopen with a swollen icon.
  itemEffect.Complete();
  itemPackEffect.Complete();
}

void UISingleBuyNewCards::LoadItems() {
  ticketItem.Show(EndlessAccessModule::instance->endlessPrices->ticketSmallPrice);
  boostItem.Show(EndlessAccessModule::instance->endlessPrices->ticketBigPrice);
}

void UISingleBuyNewCards::CheckButtonsLock() {
  // Buy reads this stored answer first, so it must be renewed whenever the ticket count changes.
  canPurchase = EndlessAccessModule::instance->CanPurchaseTickets();
  ticketItem.buttonToggle->SetObjectState(canPurchase);
  boostItem.buttonToggle->SetObjectState(canPurchase);
}

void UISingleBuyNewCards::OnTimerTick(int timeLeft) {
  // Zero and negative times both count as full: the clock is hidden and the text below changes.
  bool isFull = timeLeft < 1;
  timeLeftText->object.SetActive(!isFull);
  descriptionLabel->text = LocalizationManager::GetTextByKey(isFull ? "TicketRechargeEnd" : "EndlessBuyDescription");
  if (isFull) return;
  // 3725 seconds give 1 hour, 62 % 60 = 2 minutes and 5 seconds, shown as 01:02:05.
  timeLeftText->text =
      Format("{0} <b><color=#009500>{1:00}:{2:00}:{3:00}</color></b>", Wording::Label("TicketTimerLeft"),
             timeLeft / 3600 % 24, timeLeft / 60 % 60, timeLeft % 60);
}

void UISingleBuyNewCards::OnBuyCardsButtonClicked() {
  Buy(EndlessAccessModule::instance->endlessPrices->ticketSmallPrice, ticketItem, itemEffect);
}

void UISingleBuyNewCards::OnBuyBoostButtonClicked() {
  Buy(EndlessAccessModule::instance->endlessPrices->ticketBigPrice, boostItem, itemPackEffect);
}

void UISingleBuyNewCards::Buy(const EndlessModePriceItem& pack, const UISingleBuyNewCardsItem& item, Tween& effect) {
  if (!canPurchase || !sale.IsOver()) return;
  GameCurrencyManager& purse = GameCurrencyManager::Instance();
  if (!purse.CheckCurrency(pack.itemPurchaseCurrency, pack.itemPurchaseCost)) {
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", Model::CurrencyType::Jewel}});
    return NoMoneySound();
  }
  // The module is asked again just before paying, since canPurchase may be older than the present
  // count. Nothing has been subtracted yet, so leaving here costs the player nothing.
  if (!EndlessAccessModule::instance->CanPurchaseTickets()) return ClickSoundPlay();

  // The rest begins before the money is taken, so the second tap of a double tap finds the sale
  // not over and buys nothing.
  sale.Begin(TapRest::doubleTap);
  purse.SubtractCurrency(pack.itemPurchaseCurrency, pack.itemPurchaseCost);
  EndlessAccessModule::instance->PurchaseTickets(pack.itemCount);
  PurchaseSound();
  // The stopper of an earlier purchase would otherwise cut off the sound of this one, for both use
  // the same sound name.
  soundStopper.Kill();
  soundStopper = DoFlyEffect(pack.itemCount, CurrencyPanels::Tickets(), item.itemImage->transform.Position());
  // AnimateItem takes the icon's present scale as its resting one. If the last swing were still at
  // 1.05, the icon would come to rest there and grow with every quick purchase.
  effect.Complete();
  effect = AnimateItem(item.itemImage->transform, item.effect);
}

Tween UISingleBuyNewCards::DoFlyEffect(int amount, Ref<UITicketIndicator> indicator, Vector2 startPosition) {
  if (!indicator) return {};
  indicator->StartFlyEffect(amount, startPosition, false);
  SoundsManager::StopSound("GetDonateCoins");
  SoundsManager::PlaySound("GetDonateCoins");
  // Real time is used, so the sound ends after two seconds even when game time stands still.
  return CallAfter(2, Clock::Real, [] { SoundsManager::StopSound("GetDonateCoins"); });
}

Tween UISingleBuyNewCards::AnimateItem(Ref<Transform> item, Ref<ParticleSystem> particle) {
  constexpr float swing = 0.2f;
  Vector3 scale = item->LocalScale();
  auto sparkle = [particle] {
    if (!particle) return;
    particle->Stop();
    particle->Clear();
    particle->Play();
  };
  return Tween::Sequence()
      .Append(ScaleTo(item, scale * 1.1f, swing))
      .Join(Spin(item, -20, swing))
      .Call(sparkle)
      .Append(ScaleTo(item, scale, swing))
      .Join(Spin(item, 20, swing))
      .Clock(Clock::Real);
}

void UISingleBuyNewCards::OnButtonClickCloseWindow() {
  if (!IsOpened()) return;  // it would stay, with its buttons dead
  // Taps during the closing now end at Buy's first check, unless CheckButtonsLock renews the flag.
  canPurchase = false;
  AWindowBase::OnButtonClickCloseWindow();
}
}  // namespace UI::SingleMode
