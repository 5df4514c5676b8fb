/*
 * Declares the component that holds the premium unlock and announces it through a static event, so
 * listeners need no reference to it.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

// Whether the wheel's premium unlock was bought.
class FortuneWheelPremium : public Component {
 public:
  static inline Event<bool> premiumStateChanged;

  std::string dummyPriceString;
  ::PurchaseType purchaseType = ::PurchaseType::PRODUCT_FortuneWheelPremium;
  FIELDS(FortuneWheelPremium, Component, dummyPriceString, purchaseType)

  bool IsPurchasedRaw() const { return isPurchased; }
  // Use IsPurchasedRaw to tell a purchase from a subscription.
  bool IsPurchased() const;  // or a subscription brings it

  void Initialize();
  void TryPurchase();
  void OnItemPurchased(::PurchaseType type);
  // Also takes the unlock away when given false, and fires the event even if nothing changed.
  void OverrideState(bool newState);

  void OnStart() override;

 private:
  void OnProductPaid(std::string id);

  bool isPurchased = false;
};
