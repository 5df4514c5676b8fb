/*
 * Narrows the castle's clothes loader to the tank mode by overriding its set filter, its record
 * type and its report of the worn piece.
 */
#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/items/tank/TankModeClothesShopData.h"
#include "game/shop/loaders/castle/ClothesShopDataLoader.h"

// Lists what the tank's gunner can wear. He shares the castle's wardrobe.
class TankClothesShopDataLoader : public ClothesShopDataLoader {
 public:
  TankClothesShopDataLoader() : ClothesShopDataLoader(ShopPanelDataType::TankMode_Armour) {}

  AdditionalShopData AdditionalDataChanged() override;
  // A set that is also available in other modes still passes.
  bool ValidateClothesSet(const ClothesSetData& setData) const override {
    return HasFlag(setData.availableInModes, AvailableModes::Tank);
  }
  std::shared_ptr<ClothesShopData> Create() const override { return std::make_shared<TankModeClothesShopData>(); }
};
