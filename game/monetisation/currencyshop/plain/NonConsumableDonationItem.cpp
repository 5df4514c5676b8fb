/*
 * Sets the state of one-time purchases and flashes the cell after the doubling is bought.
 */
#include "game/monetisation/currencyshop/plain/NonConsumableDonationItem.h"

#include "game/data/progress/DataManager.h"
#include "game/data/records/PurchaseType.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Tween.h"

void NonConsumableDonationItem::CheckStatus() {
  using enum PurchaseType;
  // Relies on the twelve special products standing together in the enum. Their state is left to
  // BonusIAPDonationItem, whose SetButtonsState() reads the flag the other way round.
  if (purchaseType >= PRODUCT_special_1 && purchaseType <= PRODUCT_special_12) return;
  if (purchaseType != PRODUCT_coins_x2) return SetButtonsState(false);
  bool isOwned = Logic::Global::DataManager::instance->MoneyDoublingActive();
  SetButtonsState(!isOwned);
  if (isOwned) ShowAsReceived();
}

void NonConsumableDonationItem::DoublingItemBought() {
  CheckStatus();
  StartRoutine(Flash());
}

Routine NonConsumableDonationItem::Flash() {
  itemLuminiscence->object.SetActive(true);
  ColorTo(itemLuminiscence, Color::White, 0.25f).Clock(Clock::Real);
  ScaleTo(itemImage->transform, 1.5f, 0.25f).Clock(Clock::Real);
  // Growth takes 0.25 of these 0.4 seconds, so the picture stays at full size for 0.15.
  co_await RealSeconds(0.4f);
  ScaleTo(itemImage->transform, 1, 0.5f).Clock(Clock::Real);
  ColorTo(itemLuminiscence, Color::White.WithAlpha(0), 0.25f).Clock(Clock::Real);
  itemLuminiscence->object.SetActive(false);
}
