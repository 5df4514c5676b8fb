/*
 * Holds the regions of the shop's model and dresses them when the scene starts. Later calls change
 * one region, or all of them when FullSet is asked for.
 */
#pragma once
#include "game/data/records/CharacterBodyRegion.h"
#include "runtime/object/Component.h"

namespace Logic::Character {

class CharacterClothRegion;

// The stickman who models the player's clothes in the shop.
class CharacterSkin : public Component {
 public:
  // The order matters: LoadSkin dresses from the front, and a search by region takes the first
  // match.
  std::vector<Ref<CharacterClothRegion>> regions;
  std::vector<CharacterBodyRegion> regionsToEquip;
  FIELDS(CharacterSkin, Component, regions, regionsToEquip)

  void LoadSkin();
  void LoadRegionSkin(CharacterBodyRegion region);
  void PreviewPlayerArmor(CharacterBodyRegion region, int setIndex);

  void OnStart() override { LoadSkin(); }

 private:
  std::vector<Ref<CharacterClothRegion>> RegionsFor(CharacterBodyRegion region) const;
};

}  // namespace Logic::Character
