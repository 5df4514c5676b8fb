/*
 * Turns wind events into a physical force, drifting leaves and projectiles that change sides.
 * OnChangeWind fades the effector to its new force and angle and adjusts the leaves, which OnFrame
 * then pushes along. While the zone is switched on, OnTriggerStay watches for projectiles that
 * have been blown back and hands them to the other side.
 */
#include "game/level/weather/CustomWindZone.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/util/Logger.h"
#include "game/level/paths/FollowTweenPathByPhysics.h"
#include "game/level/statistics/IShotToken.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

void CustomWindZone::OnCreated() {
  areaEffector = Get<AreaEffector>();
  areaCollider = Get<Collider>();
  // OnChangeWind checks for the effector again and gives up without it, so such a zone never gets
  // any wind.
  if (!areaEffector) Dev::Logger::LogError("Area effector not found");
}

void CustomWindZone::OnEnabled() {
  changeWind.Add(this, &Self::OnChangeWind);
  changeWindParticles.Add(this, &Self::OnChangeWindParticles);
}

void CustomWindZone::OnDisabled() {
  changeWind.Remove(this, &Self::OnChangeWind);
  changeWindParticles.Remove(this, &Self::OnChangeWindParticles);
}

// An earlier lull that ran on would switch the new wind off at its end.
void CustomWindZone::OnChangeWind(Ref<SceneObject> zone, int newDirection, int force) {
  if (!areaEffector) return Dev::Logger::LogError("[WIND] Area effector was not found!");
  if (!IsMeant(zone)) return;
  direction = newDirection;
  actualForce = force;
  // Switched on before the force starts to grow. For a lull the zone stays on while the force
  // fades, and the end of that fade switches it off.
  if (force != 0) Switch(true);
  turning.Kill();
  swelling.Kill();
  swelling = FieldTo(areaEffector, &AreaEffector::force, static_cast<float>(force), changeDuration);
  if (force == 0) swelling.Owner(this).OnEnd([this] { Switch(false); });
  turning = FieldTo(areaEffector, &AreaEffector::angle, static_cast<float>(direction), changeDuration);
  UpdateParticles();
}

void CustomWindZone::OnChangeWindParticles(Ref<SceneObject> zone, Ref<SceneObject> particles) {
  if (!particles || !IsMeant(zone)) return;
  zoneParticles = Copy(particles, transform)->Get<ParticleSystem>();
  zoneParticles->transform.SetLocalPosition({});
  // During a lull the copy starts hidden; UpdateParticles shows it once the wind reaches a force
  // of 5.
  if (actualForce == 0) zoneParticles->object.SetActive(false);
}

void CustomWindZone::UpdateParticles() {
  if (!zoneParticles) return;
  // Below a force of 5 no new leaves appear, but the object stays active and particlesForce keeps
  // its last value, so leaves already in the air drift on. Listeners of windForceChange are not
  // told either.
  zoneParticles->emitting = actualForce >= 5;
  if (!zoneParticles->emitting) return;
  auto force = static_cast<float>(actualForce);
  zoneParticles->object.SetActive(true);
  zoneParticles->rate = force / particlesCountDivider;
  particlesForce = Direction(static_cast<float>(direction)) * (force / particlesSpeedDivider);
  EventManager::windForceChange(particlesForce);
}

// Each leaf catches its own share of the wind. The small digits of its lifetime serve as the lot that it keeps.
void CustomWindZone::OnFrame() {
  if (!zoneParticles) return;
  for (ParticleSystem::Particle& leaf : zoneParticles->Particles())
    leaf.velocity += Vector3(particlesForce * (Lerp(0.1f, 1, Repeat(leaf.life * 100, 1)) * Time::frame));
}

// The collider goes with the effector, so that projectiles are not tested for a change of side
// while there is no wind.
void CustomWindZone::Switch(bool on) const {
  areaEffector->SetEnabled(on);
  areaCollider->SetEnabled(on);
}

void CustomWindZone::OnTriggerStay(Collider& other) {
  auto projectile = other.Get<Projectile::BaseProjectile>();
  if (!other.object.HasTag(Tags::Projectile) || !projectile || !projectile->isCanChangeSideByWind) return;
  auto rocket = other.Get<Projectile::SelfDirectedRocketProjectile>();
  // A rocket that is still being moved along its path does not owe its direction to the wind.
  if (rocket && rocket->PhysicsMove() && rocket->PhysicsMove()->IsMoving()) return;
  float speed = projectile->GetBody()->Velocity().x;
  // Near a standstill the sign of the speed says little, and a projectile hovering in the wind
  // could change sides back and forth.
  if (std::fabs(speed) <= ignoreChangeSideVelocityThreshold) return;
  // What has only just bounced off has its hit still to come, and would spare whom it struck.
  if (speed * projectile->PreviousFixedUpdateVelocity().x < 0) return;
  // Only a projectile that flies towards its own side goes on: one of Player1 moving left, or one
  // of the AI moving right. At a speed of -4 one of Player1 passes to the AI, and the next call
  // with the same speed stops here, so each turn counts once.
  if (projectile->Side() != (speed < 0 ? GameSide::Player1 : GameSide::AI)) return;
  // A shot of the player that the wind turns back is counted as a hit, so it does not lower the
  // accuracy.
  if (auto token = projectile->StatisticsShotToken()) token->Hit();
  projectile->ChangeLaunchedSide(speed < 0 ? GameSide::AI : GameSide::Player1);
  projectile->DisableIgnoringShields();
}

}  // namespace Logic::Additional
