/*
 * Keeps a steel core turned along its flight until it touches a character or catapult part, after
 * which it tumbles freely until the next shot.
 */
#include "game/core/Tags.h"
#include "game/projectiles/SteelProjectile.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A pointed core that flies point first until it has struck. It is drawn pointing left.
class SpikeProjectile : public SteelProjectile {
  FIELDS(SpikeProjectile, SteelProjectile)

 public:
  void Shoot(Vector2 shootVelocity, bool isSpent) override;

  void OnPhysicsStep() override;
  void OnContactStay(const Contact& contact) override { NoteStrike(contact); }
  void OnContactExit(const Contact& contact) override { NoteStrike(contact); }

 private:
  void NoteStrike(const Contact& contact);

  // Set on leaving a contact as well as during it, and lowered only by Shoot, so one touch ends
  // the steering for the whole flight.
  bool isStayInCollision = false;
};

void SpikeProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SteelProjectile::Shoot(shootVelocity, isSpent);
  isStayInCollision = false;
  followTrajectory = true;
}

void SpikeProjectile::OnPhysicsStep() {
  SteelProjectile::OnPhysicsStep();
  // Too slow a body, at 5 or less, is not turned. The 180 degrees make up for the drawing's
  // pointing left.
  if (body && followTrajectory && !IsOnGround && !isStayInCollision && body->Velocity().Length() > 5)
    FaceAlongFlight(*body, 180);
}

void SpikeProjectile::NoteStrike(const Contact& contact) {
  if (contact.object && HasAnyTag(*contact.object, {Tags::CharacterPart, Tags::CatapultPart})) isStayInCollision = true;
}

}  // namespace Logic::Projectile
