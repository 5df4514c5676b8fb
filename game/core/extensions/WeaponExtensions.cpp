/*
 * Finds the transform that stands for a weapon, and the box around its parts and characters, by
 * walking its part list.
 */
#include "game/core/extensions/WeaponExtensions.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/BoundsExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"

Ref<Transform> GetRootTransform(const Logic::Weapon::WeaponGeneric& weapon) {
  // The order of the list decides when several critical parts stand, so the result can change as
  // parts are destroyed.
  for (const auto& part : weapon.weaponParts)
    if (part && !part->IsDestroyed() && part->isCriticalPart) return part->transform;
  return nullptr;
}

BoundingBox GetLossyBounds(const Logic::Weapon::WeaponGeneric& weapon) {
  std::vector<Ref<SceneObject>> objects = ObjectsOf(weapon.weaponParts);
  // Inactive characters are gathered as well.
  for (const auto& character : weapon.GetAllBelow<Logic::Character::CharacterBase>(Inactive::Include))
    for (const Ref<SceneObject>& part : ObjectsOf(character->PartList())) objects.push_back(part);
  return GetLossyBounds(objects);
}
