/*
 * Puts a set of crumbs in the place of a projectile, and takes them back under their parent when
 * it is used again. InitParticle has to come first: it stores that parent, whose loss later tells
 * that nobody will fetch the crumbs.
 */
#include "game/combat/debris/ProjectileDebris.h"

#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/effects/FrozenLook.h"

namespace Logic::Projectile {

namespace {
// A projectile out of a pool fetches its crumbs when it is used again. But it may be gone by then, with whoever fired
// it.
Routine GoWithoutProjectile(Ref<ProjectileDebris> crumbs) {
  constexpr float longestInView = 10;
  // Waits before the first look, so crumbs whose projectile is already gone still get their 10
  // seconds. After that they are looked at every 10 seconds.
  do co_await Seconds(longestInView);
  while (crumbs->HasProjectile());
  Destroy(crumbs->object);
}
}  // namespace

void ProjectileDebris::InitParticle(Ref<Transform> parent) {
  initialParent = parent;
  if (particleList.empty()) particleList = GetAllBelow<ProjectileDebrisParticle>(Inactive::Include);
  for (const Ref<ProjectileDebrisParticle>& piece : particleList) piece->InitParticle();
  object.SetActive(false);
}

void ProjectileDebris::ActivateDebris(const Transform& projectile, Vector2 velocity, bool fasterDestroy) {
  // Off the projectile's parent, the crumbs don't move or vanish with it.
  transform.SetParent(nullptr);
  transform.SetPosition(projectile.Position());
  transform.SetRotation(projectile.Rotation());
  object.SetActive(true);
  for (const Ref<ProjectileDebrisParticle>& piece : particleList)
    if (piece) piece->ActivateParticle(velocity, fasterDestroy);
  StartRoutine(GoWithoutProjectile(this));
}

void ProjectileDebris::SetFrozen() {
  for (const Ref<ProjectileDebrisParticle>& piece : particleList)
    if (piece) FrozenLook::AddTo(piece->object);
}

void ProjectileDebris::DestroyAllParts() {
  // The mark takes effect in each crumb's OnDisabled, so those in view stay until then.
  for (const Ref<ProjectileDebrisParticle>& piece : particleList)
    if (piece) piece->markedForDestruction = true;
}

void ProjectileDebris::ForceDeactivate() {
  for (const Ref<ProjectileDebrisParticle>& piece : particleList)
    if (piece) piece->ForceDeactivate();
  transform.SetParent(initialParent);
  object.SetActive(false);
}

}  // namespace Logic::Projectile
