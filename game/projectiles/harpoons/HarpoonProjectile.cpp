/*
 * Steers the harpoon along its path and decides at each trigger touch what becomes of it.
 * OnTriggerEnter is the way in: a shot of another side turns the harpoon over to Player1, a
 * "Detent" or hard material leads to OnStuckFailed, and another active solid body with a material
 * leads to ProjectileStuck. ProjectileUnstuck reverses a hold and brings back the steering.
 */
#include "game/projectiles/harpoons/HarpoonProjectile.h"

#include "game/combat/damage/IDamagedEntity.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void HarpoonProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  CanStuck = true;
}

void HarpoonProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  IsStuck = false;
  // A failed hold or a clash leaves the steering off, so each launch takes it afresh from the
  // setting.
  followTrajectory = isForceFollowTrajectory;
}

void HarpoonProjectile::SetAsFreeProjectile() {
  if (physicCollider) physicCollider->SetEnabled(false);
}

void HarpoonProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // The picture points left, so a flight to the right, at 0 degrees, needs it turned by 180.
  ArrowFlight::PointAlongFlight(*this, 180);
}

void HarpoonProjectile::OnTriggerEnter(Collider& other) {
  if (!ArrowFlight::IsFlying(*this)) return;
  // There is no return here: a shot that has been handled still goes through the tests below.
  if (other.object.HasTag(::Tags::Projectile)) ProjectileProjectileReaction(other.object);
  if (other.object.HasTag("Untagged") && other.Name() == "Detent") return OnStuckFailed();

  // A trigger gets no holder and so drops out at the null test, which leaves only solid shapes to
  // stop the harpoon.
  Ref<Body> holder = other.IsTrigger() ? nullptr : other.GetBody();
  Ref<IHasMaterial> thing = holder ? holder->Get<IHasMaterial>() : nullptr;
  if (!thing) return;
  if (thing->Material() == WeaponPartMaterial::Metal || thing->Material() == WeaponPartMaterial::Stone)
    return OnStuckFailed();
  if (!other.IsActive()) return;
  ProjectileStuck(holder->object);
  ArrowFlight::FallWith(*this, *thing);
}

void HarpoonProjectile::ProjectileStuck(SceneObject& target) {
  // A touch before launch, or a second one after the harpoon has stuck, leaves everything as it
  // is.
  if (IsStuck || !isLaunched) return;
  ArrowFlight::Stick(*this, nullptr, target);
  for (const Ref<Collider>& shape : GetAll<Collider>())
    if (shape->IsTrigger()) ArrowFlight::BiteInto(*this, *shape, target);
  relatedDisabler->EnableClearing(-1);
  Stuck();
}

void HarpoonProjectile::OnStuckFailed() {
  followTrajectory = false;
  // The locks go first, since a body whose rotation is locked would not answer to the torque. That
  // torque grows with the mass and turns either way with even chance: a mass of 2 gives 240 or
  // -240.
  body->SetLocks({});
  body->ApplyTorque(body->Mass() * (Random::Shared().Chance(0.5f) ? 120.0f : -120.0f));
  relatedDisabler->EnableClearing(5);
}

void HarpoonProjectile::ProjectileUnstuck() {
  ComeLoose(*this);
  followTrajectory = isForceFollowTrajectory;
  BaseProjectile::GetProjectileDefaultDamage();  // takes its speed anew
  physicCollider->SetEnabled(true);
  FrozenLook::RemoveFrom(*harpoonSprite);
  if (object.IsActive()) relatedDisabler->EnableClearing(-1);
  Unstuck();
}

void HarpoonProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  Ref<BaseProjectile> shot = projectile.Get<BaseProjectile>();
  if (!shot || shot->Side() == Side()) return;
  followTrajectory = false;
  ChangeLaunchedSide(GameSide::Player1);
}

void HarpoonProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) ReturnToPool();
}

float HarpoonProjectile::GetProjectileDefaultDamage() {
  return IsStuck ? 0 : BaseProjectile::GetProjectileDefaultDamage();
}

// One that pierces is stopped short, and whirls.
void HarpoonProjectile::RepelInternal(RepelSettings& settings) {
  // Other types pass the settings on untouched. Below this line the caller's own object is
  // changed, as it comes by reference.
  if (projectileType != ProjectileType::HarpoonPierce) return BaseProjectile::RepelInternal(settings);
  settings.integerVelocityScaler = settings.addTorque = true;
  settings.velocityScaler = RangedFloat(-1, 0.9f);
  settings.additionalVelocity = {};
  settings.torque = 1400;
  BaseProjectile::RepelInternal(settings);
  // Halved after the base call, so the cut applies to the speed the repel has left: 8 becomes 4.
  body->SetVelocity(body->Velocity() * 0.5f);
}

}  // namespace Logic::Projectile
