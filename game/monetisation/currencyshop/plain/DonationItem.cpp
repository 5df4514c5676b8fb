/*
 * Switches a shop cell between its weekday and weekend looks, and locks or frees its buttons.
 */
#include "game/monetisation/currencyshop/plain/DonationItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

void DonationItem::SetWeekendState(bool isWeekend) {
  for (Ref<SceneObject> reduced : {discountImage, oldPriceHolder, weekendPriceHolder})
    if (reduced) reduced->SetActive(isWeekend);
  if (nonWeekendPriceHolder) nonWeekendPriceHolder->SetActive(!isWeekend);
  // The discount is written only for a weekend, when its holder is shown too.
  if (isWeekend && discountImageText) discountImageText->text = discountAmount;
}

void DonationItem::SetButtonsState(bool state) {
  for (const Ref<Button>& button : itemButtons) button->interactable = state;
}

void DonationItem::ShowAsReceived() { purchaseText->SetBoughtText(LocalizationManager::GetTextByKey("Received")); }
