/*
 * Adapts the data of a special pack to IPack, so that the manager and the window can treat it like
 * any other product. It adds the levels at which the pack is proposed.
 */
#pragma once
#include "game/monetisation/tankpacks/IPack.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/SceneObject.h"

namespace Logic::IAP::TankPacks {

// Goods for the tank, sold together and once for real money.
class TankPackData : public SpecialPackIAPData, public IPack {
 public:
  // The first list is matched against the level being played, the second against a level restarted
  // after its boss killed the player. With {3, 7} in the second, a restart of level 7 makes the
  // pack due.
  std::vector<int> ProposeOnLevels, ProposeOnRestartKilledByBoss;  // tank levels, from 1
  OptionalField<Ref<SceneObject>> mainIconPresenter;
  FIELDS(TankPackData, SpecialPackIAPData, ProposeOnLevels, ProposeOnRestartKilledByBoss, mainIconPresenter)

  int RecommendedItemsCount() const override { return 5; }
  ::PurchaseType PurchaseType() const override { return purchaseType; }
  Ref<Sprite> IconMain() const override { return mainImage; }
  OptionalField<Ref<SceneObject>> MainIconPresenter() const override { return mainIconPresenter; }
  Ref<Sprite> IconSmall() const override { return menuIcon; }
  std::string Title() const override { return tittleNameKey; }
  std::string Description() const override { return tittleNameKey; }
  std::string InitialPrice() const override { return initialPrice; }
  // A Discount is returned even for a share of 0, so the price that counts for a pack is
  // discountPrice.
  std::optional<TankPacks::Discount> Discount() const override {
    return TankPacks::Discount{discountAmount, discountPrice};
  }
  const ItemList& Items() const override { return prizeItems; }
};

}  // namespace Logic::IAP::TankPacks
