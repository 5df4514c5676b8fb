/*
 * Declares the widget for one term in the subscription window. The window passes it a list entry
 * and a callback through Initialize, compares its CachedType with the chosen type, and tells it
 * the outcome through OnSelectionChange.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"

class DynamicPurchaseValue;
class ItemCurrencyControl;
class Text;
class UIButton;
struct SubscriptionListItem;
namespace View {
class ToggleableObjects;
}

namespace UI::Subscriptions {

// One term of the subscription with its price, to be chosen.
class UISubscriptionItem : public Component {
 public:
  Ref<UIButton> selectionButton;
  Ref<::View::ToggleableObjects> selectionToggle;
  Ref<ItemCurrencyControl> currencyControl;
  Ref<DynamicPurchaseValue> oldPrice;
  Ref<SceneObject> discountHolder;
  Ref<Text> discountAmount;
  FIELDS(UISubscriptionItem, Component, selectionButton, selectionToggle, currencyControl, oldPrice, discountHolder,
         discountAmount)

  void Initialize(const SubscriptionListItem& item, std::function<void(PurchaseType)> callback);
  void OnSelectionChange(bool selected);
  PurchaseType CachedType() const { return cachedType; }

 private:
  std::function<void(PurchaseType)> selectionCallback;
  // Starts as NONE, so before a type is set the item does not match a real term when the window
  // compares.
  PurchaseType cachedType = PurchaseType::NONE;
};

}  // namespace UI::Subscriptions
