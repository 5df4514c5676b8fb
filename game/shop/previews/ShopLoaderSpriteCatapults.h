#pragma once
#include "runtime/object/Component.h"

enum class CharacterBodyRegion : int;
class WeaponPartShop;
namespace Logic::Character {
class CharacterSkin;
}

// A weapon on show: its parts, its stickman's clothes, and the places of shields.
class ShopLoaderSpriteCatapults : public Component {
 public:
  std::vector<Ref<WeaponPartShop>> waeponPart;
  Ref<Logic::Character::CharacterSkin> skin;
  Ref<Transform> shieldPosition, arcShieldPosition;
  FIELDS(ShopLoaderSpriteCatapults, Component, waeponPart, skin, shieldPosition, arcShieldPosition)

  void ResetClothes(bool afterEquip, CharacterBodyRegion region);
  void PreviewPlayerArmor(CharacterBodyRegion region, int setIndex);
  void RecheckUpgrade(int catapult);
  void ClearPlayerWeaponSprites();
};

// Shows a thing exactly on its anchor, upright and at its own size.
void HangPreview(SceneObject& preview, Ref<Transform> anchor);
