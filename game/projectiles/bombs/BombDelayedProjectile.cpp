/*
 * Plants a bomb in the ground and detonates it when its fuse runs out. OnPhysicsStep looks ahead
 * for the ground and OnContactEnter catches what that misses, and both go through TryStick. A
 * contact that TryStick refuses goes to BombProjectile. ReturnToPool must stop both timers before
 * the bomb is used again.
 */
#include "game/core/Tags.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/projectiles/bombs/BombProjectile.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Projectile {

// A bomb that sticks in the ground and lets its fuse burn down. On anything else it goes off at once.
class BombDelayedProjectile : public BombProjectile {
 public:
  Ref<Transform> stuckPosition;  // its point, which enters the ground
  float DetonatingDelay = 3;
  FIELDS(BombDelayedProjectile, BombProjectile, stuckPosition, DetonatingDelay)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;

 private:
  bool TryStick(Collider& collider, Vector2 hitPoint);

  int stuckLayers = 0;
  Tween settling, fuse;
};

void BombDelayedProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  IsStuck = false;
  followTrajectory = true;
  // Lifts the rotation lock that TryStick set in the last flight.
  body->SetLocks({});
  stuckLayers = Layers::Mask({"Ground"});
}

// Its point looks for the ground a step ahead, so that it doesn't bounce first.
void BombDelayedProjectile::OnPhysicsStep() {
  BombProjectile::OnPhysicsStep();
  // The fuse is tested as well because IsStuck goes up 0.05 after the bomb has stuck.
  if (isDetonated || !isLaunched || IsStuck || fuse) return;
  Vector2 velocity = body->Velocity();
  // The ray is as long as the way covered in one step: at speed 20 and a step of 0.02 it is 0.4.
  RayHit hit = Physics::Ray(stuckPosition->Position(), velocity.Normalized(), velocity.Length() * Time::step,
                            {.layers = stuckLayers, .triggers = false});
  if (hit) TryStick(*hit.collider, hit.place);
}

void BombDelayedProjectile::OnContactEnter(const Contact& contact) {
  if (isDetonated) return;
  // Without a contact point there is no place to stick, so such a contact gets the base reaction.
  if (contact.points.empty() || !TryStick(*contact.other, contact.points.front().place))
    BombProjectile::OnContactEnter(contact);
}

// True means the contact is dealt with, also when the bomb was already stuck. False means the
// thing isn't tagged as ground.
bool BombDelayedProjectile::TryStick(Collider& collider, Vector2 hitPoint) {
  if (IsStuck || fuse) return true;
  if (!collider.object.HasTag(Tags::Ground)) return false;
  settling = CallAfter(0.05f, Clock::Real, this, [this] { IsStuck = true; });
  fuse = CallAfter(DetonatingDelay, Clock::Game, this, [this] { DetonateProjectile(); }).TimeScale(&SlowMotion::Pace);
  followTrajectory = false;
  // Takes the parent of the ground's collider, so that the bomb moves along with it.
  transform.SetParent(collider.transform.Parent());
  body->Stop();
  body->SetKind(BodyKind::Kinematic);
  body->SetLocks({.rotation = true});
  physicCollider->SetEnabled(false);
  // Moves the bomb by the gap between its point and the hit. With the bomb at height 5, its point
  // at 4 and the hit at 3.5, it goes to 4.5 and the point lands on 3.5.
  transform.SetPosition(Vector2(transform.Position()) + hitPoint - Vector2(stuckPosition->Position()));
  return true;
}

void BombDelayedProjectile::ReturnToPool() {
  std::exchange(settling, {}).Kill();
  // A fuse left running would set off the bomb in its next flight. The empty value also makes the
  // fuse tests fail again, so that it can stick anew.
  std::exchange(fuse, {}).Kill();
  BombProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
