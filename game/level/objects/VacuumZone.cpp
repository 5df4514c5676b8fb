/*
 * Slows projectiles that enter the trigger, marks them as stuck and keeps them from detonating
 * near the input point; when they leave, they get back their mass, gravity and flight. A tag with
 * the zone's id marks a held projectile, and a map of captures keeps a quick re-entry from slowing
 * it again.
 */
#include "game/level/objects/VacuumZone.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/core/Tags.h"
#include "game/level/objects/IAffectableByVacuumZone.h"
#include "game/projectiles/cores/ChainShotProjectile.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

Ref<Projectile::BaseProjectile> VacuumZone::ProjectileOf(const Collider& collider) {
  if (collider.object.HasTag(Tags::Projectile)) return collider.Get<Projectile::BaseProjectile>();
  return collider.object.HasTag(Tags::SawTeeth) ? collider.GetAbove<Projectile::BaseProjectile>() : nullptr;
}

void VacuumZone::OnTriggerEnter(Collider& other) {
  if (auto projectile = ProjectileOf(other)) DeactivateProjectile(*projectile);
}

void VacuumZone::OnTriggerStay(Collider& other) {
  if (!other.object.HasTag(Tags::Projectile) ||
      Vector2(other.transform.Position() - inputPoint->Position()).Length() > 5)
    return;
  if (auto projectile = ProjectileOf(other)) projectile->IsCanDetonate = false;
}

void VacuumZone::OnTriggerExit(Collider& other) {
  if (auto projectile = ProjectileOf(other)) ActivateProjectile(*projectile);
}

void VacuumZone::DeactivateProjectile(Projectile::BaseProjectile& projectile) {
  auto last = catchedProjectile.find(projectile.Id());
  // The same use of a projectile is not caught twice within 5 seconds: caught at 10, it is skipped
  // at 13 and caught again at 15. A new use from the pool counts as a new projectile.
  if (last != catchedProjectile.end() && last->second.use == projectile.UseId() && Time::real - last->second.time < 5)
    return;
  catchedProjectile[projectile.Id()] = {projectile.UseId(), Time::real};

  Body& body = *projectile.GetBody();
  if (body.Kind() == BodyKind::Dynamic) {
    // A velocity of (40, 20) becomes (2, 2).
    body.SetVelocity({body.Velocity().x * 0.05f, body.Velocity().y * 0.1f});
    body.SetMass(1);
    body.SetGravityScale(0.5f);
  }
  projectile.followTrajectory = false;
  projectile.IsStuck = true;
  // The links take their speed from the body after a dynamic one was slowed, so 2 becomes 0.3.
  if (auto chain = projectile.Get<Projectile::ChainShotProjectile>())
    for (const auto& link : chain->chainParts) link->Get<Body>()->SetVelocity(body.Velocity() * 0.15f);
  if (auto steering = projectile.Get<IAffectableByVacuumZone>()) steering->OnEnterVacuumZone(*this);
  // An old tag goes first, so a projectile has at most one from this zone.
  Untag(projectile);
  projectile.CustomTags.push_back(std::make_shared<DisabledByVacuumTag>(Id()));
}

void VacuumZone::ActivateProjectile(Projectile::BaseProjectile& projectile) {
  Body& body = *projectile.GetBody();
  // A static body is not released: it stays stuck and keeps its tag.
  if (body.Kind() == BodyKind::Static) return;
  body.SetMass(projectile.transform.LocalScale().x * static_cast<float>(projectile.defaultMass));
  // In slow motion the gravity follows the time scale, so a gravity of 1 becomes 0.5 at half
  // speed. The push below is then skipped, since a small value may come from the slow motion
  // alone.
  bool isSlowMotion = Time::scale > 0 && Time::scale < 1;
  body.SetGravityScale(projectile.DefaultGravityScale() * (isSlowMotion ? Time::scale : 1));
  // A weightless one would hang in the air for ever.
  if (!isSlowMotion && body.GravityScale() < 0.1f && body.Velocity().Length() < 40)
    body.SetVelocity({40, static_cast<float>(Random::Shared().Range(-10, 10))});
  projectile.IsStuck = false;
  projectile.followTrajectory = projectile.IsCanDetonate = true;
  if (auto steering = projectile.Get<IAffectableByVacuumZone>()) steering->OnExitVacuumZone(*this);
  Untag(projectile);
}

// Tags with the id of another zone stay.
void VacuumZone::Untag(Projectile::BaseProjectile& projectile) const {
  std::erase_if(projectile.CustomTags, [this](const auto& tag) {
    auto* own = dynamic_cast<const DisabledByVacuumTag*>(tag.get());
    return own && own->Id == Id();
  });
}

}  // namespace Logic::Additional
