/*
 * Dresses the shop model region by region, either in the player's own clothes or in a set he is
 * looking at. LoadRegionSkin brings his own back after PreviewPlayerArmor. The hit points that the
 * regions return are ignored, as the model only shows clothes.
 */
#include "game/characters/clothes/CharacterSkin.h"

#include "game/characters/clothes/CharacterClothRegion.h"

namespace Logic::Character {

void CharacterSkin::LoadSkin() {
  // The shorter list sets the count, so neither is read past its end.
  for (size_t i = 0; i < std::min(regionsToEquip.size(), regions.size()); i++) regions[i]->EquipPlayerClothes();
}

void CharacterSkin::LoadRegionSkin(CharacterBodyRegion region) {
  for (const Ref<CharacterClothRegion>& one : RegionsFor(region)) one->EquipPlayerClothes();
}

void CharacterSkin::PreviewPlayerArmor(CharacterBodyRegion region, int setIndex) {
  for (const Ref<CharacterClothRegion>& one : RegionsFor(region)) one->EquipPlayerBuyCloth(setIndex);
}

std::vector<Ref<CharacterClothRegion>> CharacterSkin::RegionsFor(CharacterBodyRegion region) const {
  if (region == CharacterBodyRegion::FullSet) return regions;
  for (const Ref<CharacterClothRegion>& one : regions)
    if (one->region == region) return {one};
  // A region the model lacks gives an empty list, and the callers then do nothing.
  return {};
}

}  // namespace Logic::Character
