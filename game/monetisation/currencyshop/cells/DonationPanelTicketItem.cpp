/*
 * Sells a small or a big pack of endless mode tickets. Pack() looks the record up anew in the
 * module's price list at each call, so image, count, price and purchase all rest on the same
 * itemIndex. A click checks the purse and the module before it takes payment and hands out
 * tickets. While enabled, the cell restores its button whenever the ticket count changes.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelTicketItem.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/endless/EndlessModePrices.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/windows/UISingleBuyNewCards.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "runtime/text/Format.h"

const EndlessModePriceItem& DonationPanelTicketItem::Pack() const {
  // The module instance and its price list must exist before the cell is prepared, as neither is
  // checked here.
  const EndlessModePrices& prices = *EndlessAccessModule::instance->endlessPrices;
  return itemIndex == 0 ? prices.ticketSmallPrice : prices.ticketBigPrice;
}

void DonationPanelTicketItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  SetImage(Pack().itemSprite);
  SetCount(Format("+{0}", Pack().itemCount));
  priceButton->Setup(Model::CurrencyType::Jewel, Pack().itemPurchaseCost);
}

void DonationPanelTicketItem::OnEnabled() {
  EndlessAccessModule::onTicketCountChanged.Add(this, &Self::OnTicketCountChanged);
}

void DonationPanelTicketItem::OnDisabled() {
  EndlessAccessModule::onTicketCountChanged.Remove(this, &Self::OnTicketCountChanged);
}

bool DonationPanelTicketItem::IsPurchasable() const { return EndlessAccessModule::CanPurchaseTickets(); }

void DonationPanelTicketItem::ShowItem() {
  DonationPanelContentItem::ShowItem();
  RestoreButton();
}

void DonationPanelTicketItem::OnItemButtonClicked() {
  const EndlessModePriceItem& pack = Pack();
  GameCurrencyManager& purse = GameCurrencyManager::Instance();
  // The purse is checked first, so a player who is short gets the shortage event and sound even
  // when tickets can't be purchased.
  if (!purse.CheckCurrency(pack.itemPurchaseCurrency, pack.itemPurchaseCost)) {
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", Model::CurrencyType::Jewel}});
    return SoundsManager::PlaySound("NoEnoughMoney", {.chanell = SoundChanel::Ui});
  }
  // Must stay ahead of the subtraction, or the player could pay for tickets that may not be
  // bought.
  if (!IsPurchasable()) return;
  purse.SubtractCurrency(pack.itemPurchaseCurrency, pack.itemPurchaseCost);
  EndlessAccessModule::PurchaseTickets(pack.itemCount);
  SoundsManager::PlaySound("Purchase", {.chanell = SoundChanel::Ui});
  // Ends the effect of an earlier purchase before its handle is overwritten.
  soundStopper.Kill();
  soundStopper =
      UI::SingleMode::UISingleBuyNewCards::DoFlyEffect(pack.itemCount, CurrencyPanels::Tickets(), transform.Position());
}
