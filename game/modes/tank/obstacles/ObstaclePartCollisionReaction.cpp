/*
 * Hurts or kills an enemy character struck by a piece of an obstacle, depending on the speed of
 * the impact.
 */
#include "game/modes/tank/obstacles/ObstaclePartCollisionReaction.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/core/Tags.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/Collider.h"

void ObstaclePartCollisionReaction::OnCollision(const Contact& collision) {
  if (!collision.other || !collision.other->object.HasTag(Tags::CharacterPart)) return;
  auto limb = collision.other->Get<Logic::Character::CharacterPart>();
  if (!limb || limb->GetCharacterSide() != GameSide::AI) return;
  float speed = collision.relativeVelocity.Length();
  // The speed is relative, so a character thrown against a resting piece is hit too. At 1.5 the
  // damage is 7.5, above 2 the character dies, and up to 1 nothing happens.
  if (speed > 2)
    limb->CharacterController()->CharacteKilled();
  else if (speed > 1)
    limb->CharacterHitOutside(5 * speed, DamageType::Unknown);
}
