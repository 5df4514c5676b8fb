/*
 * Runs the robber's looks and layers from setup through death to reuse. InitCharacter collects the
 * sprites that ResetCharacter makes opaque again, and a reset also takes back the layer that a
 * death may have given him. His death ends the unit as well.
 */
#include "game/characters/operators/lever/RobberCharacter.h"

#include "game/characters/CharacterPart.h"
#include "game/characters/looks/CharacterLinker.h"
#include "game/characters/looks/CharacterLinkerPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/time/Tween.h"

namespace Logic::Character {

void RobberCharacter::InitCharacter(Weapon::WeaponGeneric& weapon) {
  Simple_catapult_character::InitCharacter(weapon);
  // Inactive sprites are included, so that one hidden now is also opaque after a reset.
  allSprites = GetAllBelow<SpriteRenderer>(Inactive::Include);
}

void RobberCharacter::ResetCharacter() {
  Simple_catapult_character::ResetCharacter();
  MoveToLayer(defaultPhysicsLayer);
  for (const Ref<SpriteRenderer>& look : allSprites)
    if (look) look->color.a = 1;
  if (axeRenderer) axeRenderer->color.a = 1;
}

void RobberCharacter::MoveToLayer(int layer) {
  for (const Ref<CharacterPart>& part : partList) part->object.SetLayer(layer);
  if (axe) axe->SetLayer(layer);
}

void RobberCharacter::TryPickUpCart() {
  // Switching the animator off holds him in his present pose while he or the cart is frozen.
  if (IsCartFrozen() || isFrozen) animatorController->SetEnabled(false);
}

void RobberCharacter::CharacteKilled() {
  Simple_catapult_character::CharacteKilled();
  parentWeapon->WeaponDestroyed();
  if (characterLinker)
    for (const Ref<CharacterLinkerPart>& part : characterLinker->parts) part->ResetSortingOrderName();

  InfoGameplayController& level = *InfoGameplayController::instance;
  float x = transform.Position().x;
  // With the left edge at -20, this takes in deaths at x < -5, and only while he is moving or
  // attacking the door.
  if (IsAwayFromCart() && x < level.HorizontalExtendLeft() + 15) MoveToLayer(Layers::Number("DeadCharacter"));
  // Counted in real time, so slow motion does not lengthen the 0.1 seconds.
  if (x >= level.HorizontalExtendRight())
    CallAfter(0.1f, Clock::Real, this, [] { SoundsManager::StopSound("PlayerDeath"); });
}

}  // namespace Logic::Character
