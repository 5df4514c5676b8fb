#pragma once
#include <map>
#include <memory>

#include "game/modes/tankworld/garage/clothes/ClothesRegion.h"

// The set that the gunner wears whole. To put one on dresses every region, and to dress every region in one puts it on.
class FullSetRegion : public ClothesRegion {
 public:
  using Regions = std::map<CharacterBodyRegion, std::shared_ptr<ClothesRegion>>;

  FullSetRegion(const std::string& prefix, Regions singleRegions);
  ~FullSetRegion() override;

 private:
  void OnSetChanged(ClothesRegion&, int oldValue, int newValue);
  void OnRegionChanged(ClothesRegion&, int oldValue, int newValue);
  int SetThatIsWornWhole() const;

  Regions regions;
  bool isCoupling = false;  // one side is being made to follow the other, and must not answer
};
