#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/shop/items/castle/ClothesShopData.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

// Lists what the castle's stickman can wear on one region of his body, or the full sets.
class ClothesShopDataLoader : public IndexedShopDataLoader {
 public:
  ClothesShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::Armour) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
  virtual bool ValidateClothesSet(const ClothesSetData& setData) const {
    return HasFlag(setData.availableInModes, AvailableModes::Tower);
  }
  virtual std::shared_ptr<ClothesShopData> Create() const { return std::make_shared<ClothesShopData>(); }

 protected:
  explicit ClothesShopDataLoader(ShopPanelDataType kind) : IndexedShopDataLoader(kind) {}
};
