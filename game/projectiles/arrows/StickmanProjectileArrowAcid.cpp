#include "game/projectiles/arrows/StickmanProjectileArrowAcid.h"

#include "game/abilities/skills/shields/ShieldBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void StickmanProjectileArrowAcid::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  ArrowFlight::JoinIfPlayersWeaponShootsArrows(*this);
  triggerCollider->SetEnabled(true);
  IsStuck = isStartStucking = false;
  followTrajectory = true;
}

void StickmanProjectileArrowAcid::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  ArrowFlight::PointAlongFlight(*this);
}

void StickmanProjectileArrowAcid::OnTriggerEnter(Collider& other) {
  if (!ArrowFlight::IsFlying(*this)) return;
  SceneObject& met = other.object;
  if (met.HasTag(::Tags::Projectile)) ProjectileProjectileReaction(met);
  if (met.HasTag(::Tags::Platform)) relatedDisabler->EnableClearing(-1);
  bool isWeapon = met.HasTag(::Tags::TowerWeapon) || met.HasTag(::Tags::CatapultPart);
  if (isWeapon || met.HasTag(::Tags::Platform) || ArrowFlight::IsScenery(met) || ArrowFlight::IsWoodenPet(met))
    StickInto(met);
}

void StickmanProjectileArrowAcid::StickInto(SceneObject& target) {
  isStartStucking = true;
  ArrowFlight::Stick(*this, triggerCollider, target);
  ArrowFlight::LaterInThisFlight(*this, 5, [this] { ReturnToPool(); });
}

void StickmanProjectileArrowAcid::ProjectileCatapultReaction(WeaponPart& part) {
  if (!isLaunched) return;
  part.partMaterial == WeaponPartMaterial::Metal ? ArmorRicochet(true) : StickInto(part.object);
}

void StickmanProjectileArrowAcid::ProjectileProjectileReaction(SceneObject& projectile) {
  ArrowFlight::BounceBack(*this, projectile);
}

void StickmanProjectileArrowAcid::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  if (isStartStucking && IsCastleReflector(shield.shieldType)) return;
  BaseProjectile::ProjectileShieldReaction(shield);
}

void StickmanProjectileArrowAcid::ArmorRicochet(bool fromSpoon) {
  ArrowFlight::Ricochet(*this, *triggerCollider, fromSpoon);
}

}  // namespace Logic::Projectile
