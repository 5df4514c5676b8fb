#pragma once
#include "game/characters/clothes/CharacterClothes.h"

class SpriteRenderer;

namespace Logic::Character {

// Puts the weapons of a stickman's set into his hands.
class CharacterClotherWeaponEquipper : public Component {
 public:
  Ref<SpriteRenderer> weaponRenderer, weapon2Renderer;
  FIELDS(CharacterClotherWeaponEquipper, Component, weaponRenderer, weapon2Renderer)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnEquipped(CharacterClothes::EquipEventArgs equipped);

  Ref<CharacterClothes> clothes;
};

}  // namespace Logic::Character
