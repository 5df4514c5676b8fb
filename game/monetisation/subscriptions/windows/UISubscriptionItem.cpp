/*
 * Fills one selectable subscription offer with its price and, if there is one, its discount. A
 * press reports the offer's purchase type to the callback; the highlight changes only through
 * OnSelectionChange.
 */
#include "game/monetisation/subscriptions/windows/UISubscriptionItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "game/monetisation/subscriptions/SubscriptionList.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UI::Subscriptions {

void UISubscriptionItem::Initialize(const SubscriptionListItem& item, std::function<void(PurchaseType)> callback) {
  // The handler reads the callback and type when pressed, so both may be set after it is added.
  selectionButton->onButtonClick.Add(Ref(this), [this] { selectionCallback(cachedType); });
  selectionCallback = std::move(callback);
  cachedType = item.Type();
  currencyControl->SetPrice(cachedType, item.DefaultPrice());
  // Without a discount the badge and the old price are hidden.
  if (item.Discount() == 0) {
    discountHolder->SetActive(false);
    oldPrice->object.SetActive(false);
    return;
  }
  // The share still paid: a discount of 20 gives 0.8. The cast keeps integer division from making
  // it 0.
  oldPrice->SetDataFromCode(cachedType, static_cast<float>(100 - item.Discount()) / 100,
                            item.DefaultPriceNonDiscount());
  discountAmount->text = Format(LocalizationManager::GetTextByKey("Subscription_Discount"), item.Discount());
}

void UISubscriptionItem::OnSelectionChange(bool selected) { selectionToggle->SetObjectState(selected); }

}  // namespace UI::Subscriptions
