/*
 * Keeps two weapon renderers in step with the set that the stickman's CharacterClothes last
 * equipped. While enabled it listens to the Equipped event, and on enabling it also applies the
 * current set, so a change made while it was disabled is not missed. Both paths end in OnEquipped.
 */
#include "game/characters/clothes/CharacterClothes.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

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

void CharacterClotherWeaponEquipper::OnEnabled() {
  if (!clothes) clothes = Get<CharacterClothes>();
  clothes->Equipped.Add(this, &CharacterClotherWeaponEquipper::OnEquipped);
  OnEquipped({clothes->EquippedSet()});
}

void CharacterClotherWeaponEquipper::OnDisabled() {
  // Pairs with the Add in OnEnabled, so enabling it again does not leave two handlers.
  if (clothes) clothes->Equipped.Remove(this, &CharacterClotherWeaponEquipper::OnEquipped);
}

void CharacterClotherWeaponEquipper::OnEquipped(CharacterClothes::EquipEventArgs equipped) {
  // With no set the weapons already in his hands stay as they are.
  if (!equipped.setData) return;
  if (weaponRenderer) weaponRenderer->sprite = equipped.setData->weapon();
  if (weapon2Renderer) weapon2Renderer->sprite = equipped.setData->weapon2();
}

}  // namespace Logic::Character
