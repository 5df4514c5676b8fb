#pragma once
#include "game/combat/part/skin/IPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// A part of a weapon in the shop, which shows the sprite that it is given.
class WeaponPartShop : public Component, public Logic::Part::IWeaponPartSpriteIndexProvider {
 public:
  int indexSprite = 0;  // -1: it keeps its own
  FIELDS(WeaponPartShop, Component, indexSprite)

  std::string PartName() const override { return Logic::Part::ValidatePartName(Name()); }
  int SpriteIndexInAtlas() const override { return indexSprite; }

  void SetPlayerSprite(Ref<Sprite> sprite) {
    if (indexSprite == -1) return;
    object.SetActive(static_cast<bool>(sprite));
    if (sprite) Get<SpriteRenderer>()->sprite = sprite;
  }
};
