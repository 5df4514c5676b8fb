/*
 * Builds the gunner's regions and lets others reach them by region. The single regions must exist
 * before the full set, which subscribes to their changes when it is made.
 */
#pragma once
#include "game/data/records/CharacterBodyRegion.h"
#include "game/modes/tankworld/garage/clothes/ClothesShopActions.h"
#include "game/modes/tankworld/garage/clothes/FullSetRegion.h"

// What a stickman of tank mode wears, by region: the five of his body, then the full set.
class IEquippedClothes {
 public:
  virtual ~IEquippedClothes() = default;
  virtual const FullSetRegion::Regions& Regions() const = 0;
  virtual ClothesShopActions ShopActions() = 0;

  // Throws std::out_of_range for a region that the map doesn't hold.
  ClothesRegion& operator[](CharacterBodyRegion region) const { return *Regions().at(region); }
};

class EquippedClothes : public IEquippedClothes {
 public:
  explicit EquippedClothes(const std::string& prefix) {
    using enum CharacterBodyRegion;
    for (auto region : {Body, Head, Arms, Legs, Gloves})
      regions[region] = std::make_shared<ClothesRegion>(prefix, region);
    // Takes a copy of the map while it has just the five, so the full set doesn't list itself. The
    // pointers are shared, so both maps lead to the same regions.
    auto fullSet = std::make_shared<FullSetRegion>(prefix, regions);
    regions[FullSet] = fullSet;
  }

  const FullSetRegion::Regions& Regions() const override { return regions; }
  ClothesShopActions ShopActions() override { return ClothesShopActions(*this); }

 private:
  FullSetRegion::Regions regions;
};
