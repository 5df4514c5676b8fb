/*
 * Holds a product as an asset whose fields answer the IPack calls directly, so the pack window can
 * list it next to real packs. Having no goods and no discount is what makes the window switch to
 * its layout for a single product.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/tankpacks/IPack.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/SceneObject.h"

namespace Logic::IAP::TankPacks {

// One product without goods that is offered beside the packs.
class SingleTankPack : public Asset, public IPack {
 public:
  OptionalField<Ref<SceneObject>> mainIconPresenter;
  ::PurchaseType purchaseType = ::PurchaseType::NONE;
  Ref<Sprite> iconMain, iconSmall;
  TextKey title, description;
  std::string initialPrice;
  FIELDS(SingleTankPack, Asset, mainIconPresenter, purchaseType, iconMain, iconSmall, title, description, initialPrice)

  ::PurchaseType PurchaseType() const override { return purchaseType; }
  Ref<Sprite> IconMain() const override { return iconMain; }
  OptionalField<Ref<SceneObject>> MainIconPresenter() const override { return mainIconPresenter; }
  Ref<Sprite> IconSmall() const override { return iconSmall; }
  std::string Title() const override { return title; }
  std::string Description() const override { return description; }
  std::string InitialPrice() const override { return initialPrice; }
  // With no discount the window hides the share and the full price, and TryGetPrice reads
  // InitialPrice.
  std::optional<TankPacks::Discount> Discount() const override { return std::nullopt; }
  const ItemList& Items() const override { return noItems; }

 private:
  // Items returns a reference, so the empty list must live as long as the pack; a temporary would
  // dangle.
  ItemList noItems;
};

}  // namespace Logic::IAP::TankPacks
