/*
 * Narrows the two inherited ways of taking hold. The general ProjectileStuck accepts only the
 * ground, while weapon parts are put to IsHeldBy, which a derived bolt may override.
 */
#include "game/projectiles/harpoons/PassingHarpoon.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void PassingHarpoon::Shoot(Vector2 shootVelocity, bool isSpent) {
  TrailedHarpoon::Shoot(shootVelocity, isSpent);
  // The tip's trigger, enabled by the base launch, still reports touches.
  physicCollider->SetEnabled(false);
  SoundsManager::PlaySound("PierceHarpoon_Shoot", {.volume = 0.8f, .maxAmountOnScene = 2});
}

void PassingHarpoon::ProjectileStuck(SceneObject& target) {
  if (target.HasTag(Tags::Ground)) TrailedHarpoon::ProjectileStuck(target);
}

void PassingHarpoon::ProjectileCatapultReaction(WeaponPart& part) {
  // Calls the base version by name, because this class's own would refuse a part that is not
  // tagged as ground.
  if (isLaunched && !IsStuck && IsHeldBy(part)) TrailedHarpoon::ProjectileStuck(part.object);
}

bool PassingHarpoon::IsHeldBy(const WeaponPart& part) const { return part.CheckIsBoss() && !part.Get<RotorRepel>(); }

}  // namespace Logic::Projectile
