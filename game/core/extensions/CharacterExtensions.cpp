/*
 * Filters characters for a forced kill: the list form asks the camera form about each reference
 * that is not empty, and that one turns the view into a box for the tests of state, place and
 * weapon.
 */
#include "game/core/extensions/CharacterExtensions.h"

#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/characters/CharacterBase.h"
#include "game/core/extensions/CameraExtensions.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/extensions/VectorExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace {
bool ProtectsItsCrew(const Logic::Weapon::WeaponGeneric& weapon) {
  auto* protection = dynamic_cast<const IAnubisRetributionProtection*>(&weapon);
  return weapon.CheckAbilities(WeaponSpecialAbilities::IsBoss) ||
         (protection && protection->IsProtectsFtomAnubisRetributionSkill());
}
}  // namespace

bool IsCharacterAvailableForForcedKill(const Logic::Character::CharacterBase& character, const BoundingBox& box) {
  if (!character.object.IsActive() || character.IsKilled() || character.IsEscaping()) return false;
  Vector3 apart = Abs(character.transform.Position() - box.center);
  // Depth is ignored, and a character exactly on the edge counts as outside.
  if (apart.x >= box.extents.x || apart.y >= box.extents.y) return false;
  return !character.ParentWeapon() || !ProtectsItsCrew(*character.ParentWeapon());
}

// The view without 5 units at either side and 8 at the top.
bool IsCharacterAvailableForForcedKill(const Logic::Character::CharacterBase& character, Ref<Camera> camera) {
  // Extents are half sizes, so moving the centre down 4 and taking 4 off the extent keeps the
  // bottom and lowers the top by 8: a view from -20 to 20 becomes -20 to 12.
  BoundingBox view = ExGetBounds(camera ? *camera : *Camera::Main());
  return IsCharacterAvailableForForcedKill(character,
                                           BoundingBox(WithYAdd(view.center, -4), view.extents - Vector3(5, 4)));
}

std::vector<Ref<Logic::Character::CharacterBase>> GetCharactersAvailableForForcedKill(
    const std::vector<Ref<Logic::Character::CharacterBase>>& characters, Ref<Camera> camera) {
  return Where(characters, [&](const auto& one) { return one && IsCharacterAvailableForForcedKill(*one, camera); });
}
