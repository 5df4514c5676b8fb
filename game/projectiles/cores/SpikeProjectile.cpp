#include "game/projectiles/cores/SpikeProjectile.h"

#include "game/core/Tags.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void SpikeProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SteelProjectile::Shoot(shootVelocity, isSpent);
  isStayInCollision = false;
  followTrajectory = true;
}

void SpikeProjectile::OnPhysicsStep() {
  SteelProjectile::OnPhysicsStep();
  if (body && followTrajectory && !IsOnGround && !isStayInCollision && body->Velocity().Length() > 5)
    FaceAlongFlight(*body, 180);
}

void SpikeProjectile::NoteStrike(const Contact& contact) {
  if (contact.object && HasAnyTag(*contact.object, {Tags::CharacterPart, Tags::CatapultPart})) isStayInCollision = true;
}

}  // namespace Logic::Projectile
