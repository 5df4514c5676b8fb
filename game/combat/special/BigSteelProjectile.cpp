/*
 * Checks at each physics step, once switched on by SetStateOverlayPoint, whether the shell's
 * centre lies in something of the player's, and explodes if so.
 */
#include "game/combat/special/BigSteelProjectile.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace {
bool BelongsToPlayer(const Ref<Collider>& collider) {
  const SceneObject& object = collider->object;
  // Component and tag must both be there; with only one of them the object goes on to the next
  // test.
  if (auto part = object.Get<Logic::Character::CharacterPart>(); part && object.HasTag(Tags::CharacterPart))
    return part->GetCharacterSide() == GameSide::Player1;
  if (auto part = object.Get<WeaponPart>(); part && object.HasTag(Tags::CatapultPart))
    return part->GetWeaponSide() == GameSide::Player1;
  // These tags count as the player's without a look at the side.
  return object.HasTag(Tags::TowerPart) || object.HasTag(Tags::TowerWeapon) || object.HasTag(Tags::PlayerPetPart);
}
}  // namespace

void BigSteelProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BertaSteel::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // Each launch starts with the check off, even if an earlier flight had switched it on, so it
  // must be switched on after spawning.
  isCanOverlayPoint = false;
}

void BigSteelProjectile::OnPhysicsStep() {
  BertaSteel::OnPhysicsStep();
  if (isCanOverlayPoint && std::ranges::any_of(Physics::OverlapPoint(transform.Position()), BelongsToPlayer)) Explode();
}
