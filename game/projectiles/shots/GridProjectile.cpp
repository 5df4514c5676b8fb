/*
 * Throws a net that unfolds when enabled and ends at what it touches. A touch is not judged at
 * once: OnTriggerEnter queues Meet for a few hundredths of a second later, and Meet decides
 * whether to ignore it, catch a shot or just end the net. The isCatch flag links these delayed
 * calls, so that one net takes one shot.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/shots/NettedProjectile.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Projectile {

// A net. It opens as it appears, and takes one of the player's shots out of the air. It is drawn flying left.
class GridProjectile : public BaseProjectile {
 public:
  float maxGridSize = 5;
  float delayDestroy = 0.05f;  // real seconds from a touch to what comes of it
  FIELDS(GridProjectile, BaseProjectile, maxGridSize, delayDestroy)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  float GetProjectileDefaultDamage() override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;

  void OnEnabled() override { StartRoutine(Open()); }
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Routine Open();
  void Meet(Ref<Collider> other);

  bool isCatch = false;
};

void GridProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // The net is reused, so the catch of its last flight must be forgotten or it could take nothing
  // more.
  isCatch = false;
}

Routine GridProjectile::Open() {
  constexpr float seconds = 0.3f;
  Vector3 folded = transform.LocalScale(), open{maxGridSize, maxGridSize, maxGridSize};
  for (float elapsed = 0; elapsed <= seconds; elapsed += Time::frame) {
    // The scale moves evenly from what it was on enabling to maxGridSize: from 1 to 5 it is 3
    // after 0.15 of the 0.3 seconds.
    transform.SetLocalScale(folded + (open - folded) * (elapsed / seconds));
    co_await NextFrame();
  }
}

// An eighth of the usual damage, so 80 becomes 10.
float GridProjectile::GetProjectileDefaultDamage() { return BaseProjectile::GetProjectileDefaultDamage() * 0.125f; }

void GridProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) ReturnToPool();
}

void GridProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  if (body) FaceAlongFlight(*body, 180);
}

void GridProjectile::OnTriggerEnter(Collider& other) {
  // A Ref is kept because the collider may be gone when the delay ends, which Meet checks for.
  InvokeDelayedUnscaled(this, delayDestroy, [this, met = Ref<Collider>(other)] { Meet(met); });
}

void GridProjectile::Meet(Ref<Collider> other) {
  if (other && HasAnyTag(other->object, {Tags::CheckingCapsule, Tags::Untagged})) return;
  if (other && other->object.HasTag(Tags::Projectile)) {
    // Several touches can be waiting at once; after a catch, the later ones that met projectiles
    // stop here.
    if (isCatch) return;
    Ref<BaseProjectile> shot = other->Get<BaseProjectile>();
    if (shot && IsPlayerSide(shot->Side()) && shot->IsLaunched()) {
      shot->SetIsCatch();
      isCatch = true;
    }
  }
  // A shot that cannot be caught, any other object, or a collider that has since vanished still
  // ends the net.
  ReturnToPool();
}

}  // namespace Logic::Projectile
