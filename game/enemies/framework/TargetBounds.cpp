/*
 * Builds the box around a crew member and the sprites of his weapon, leaving out the aiming dots.
 */
#include "game/enemies/framework/TargetBounds.h"

#include <algorithm>

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Weapon {

BoundingBox BoundsWithWeapon(const Character::CharacterBase& player) {
  // The box starts at the character's own position, so one without a weapon still gives a usable
  // place to aim at.
  BoundingBox bounds(player.transform.Position(), {});
  Ref<WeaponGeneric> weapon = player.ParentWeapon();
  if (!weapon) return bounds;
  const std::vector<Ref<SceneObject>>& dots = InfoGameplayController::instance->aimingPoints;
  // Dots are recognized by their scene object, since they come up among the weapon's sprites like
  // any other.
  for (const Ref<SpriteRenderer>& look : weapon->GetAllBelow<SpriteRenderer>())
    if (std::ranges::find(dots, Ref(look->object)) == dots.end()) bounds.Encapsulate(BoundingBox(look->Bounds()));
  return bounds;
}

}  // namespace Logic::Weapon
