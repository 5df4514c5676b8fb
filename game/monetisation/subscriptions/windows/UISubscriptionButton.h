#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"

class Image;
class Subscriptions;
class UIButton;

namespace UI::Subscriptions {

// The VIP button of the menu. It leads to the promo, the offer, the day's chest or the list of the player's perks.
class UISubscriptionButton : public Component {
 public:
  Ref<UIButton> button;
  Ref<Image> glow;
  Ref<SceneObject> defaultState, boughtState, chestState;
  FIELDS(UISubscriptionButton, Component, button, glow, defaultState, boughtState, chestState)

  void UpdateView();
  void OnButtonClick();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnSubscriptionPurchased(PurchaseType) { UpdateView(); }
  bool IsChestReady() const;

  Ref<::Subscriptions> subscriptions;
};

}  // namespace UI::Subscriptions
