/*
 * Records a part's parent and its local position, angles and scale, and puts them back on reset.
 * InitResetPart must run first, since ResetPart reads what it stored.
 */
#include "game/characters/CharacterRessettablePart.h"

#include "game/level/props/ObjectDisabler.h"

namespace Logic::Character {

void CharacterRessettablePart::InitResetPart(Ref<Character::CharacterBase> character) {
  initialPartParent = transform.Parent();
  initialPartPosition = transform.LocalPosition();
  initialPartRotation = transform.LocalAngles();
  initialPartScale = transform.LocalScale();
  relatedDisabler = View::ObjectDisabler::Of(object);
  characterBase = character;
}

void CharacterRessettablePart::ResetPart() {
  // The parent goes first, as the local values below are relative to it.
  transform.SetParent(initialPartParent);
  transform.SetLocalPosition(initialPartPosition);
  transform.SetLocalAngles(initialPartRotation);
  transform.SetLocalScale(initialPartScale);
  relatedDisabler->DisableClearing();
}

}  // namespace Logic::Character
