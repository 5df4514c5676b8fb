/*
 * Flies an arrow point first until its tip touches something it can stick in, then holds it there
 * and returns it to the pool after a delay of 5. Hits come in through OnTriggerEnter or through
 * the reaction overrides, and end in StickInto or in one of ArrowFlight's bounces. Shoot clears
 * what the last flight left, so it has to run before the arrow can be judged as flying or stuck.
 */
#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// An arrow dipped in acid. It sticks in weapons too, and no shield throws it back once it does.
class StickmanProjectileArrowAcid : public BaseProjectile {
 public:
  Ref<Collider> triggerCollider;  // its tip
  FIELDS(StickmanProjectileArrowAcid, BaseProjectile, triggerCollider)

  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  // A flying arrow does a quarter of the base damage, so a base of 40 gives 10. Once stuck it does
  // none.
  float GetProjectileDefaultDamage() override { return IsStuck ? 0 : BaseProjectile::GetProjectileDefaultDamage() / 4; }
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void ArmorRicochet(bool fromSpoon) override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void StickInto(SceneObject& target);

  // Goes up at the very start of StickInto, before ArrowFlight::Stick runs, and comes down in
  // Shoot. ProjectileShieldReaction reads this flag, not IsStuck.
  bool isStartStucking = false;
};

void StickmanProjectileArrowAcid::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  ArrowFlight::JoinIfPlayersWeaponShootsArrows(*this);
  triggerCollider->SetEnabled(true);
  // A stale IsStuck would make the new shot do no damage, and a stale isStartStucking would let it
  // ignore castle reflectors.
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
  // There is no return here, so the tag tests below still run on the same object.
  if (met.HasTag(::Tags::Projectile)) ProjectileProjectileReaction(met);
  if (met.HasTag(::Tags::Platform)) relatedDisabler->EnableClearing(-1);
  // Weapons met by the tip hold the arrow whatever they are made of. The test for metal is made in
  // ProjectileCatapultReaction.
  bool isWeapon = met.HasTag(::Tags::TowerWeapon) || met.HasTag(::Tags::CatapultPart);
  if (isWeapon || met.HasTag(::Tags::Platform) || ArrowFlight::IsScenery(met) || ArrowFlight::IsWoodenPet(met))
    StickInto(met);
}

void StickmanProjectileArrowAcid::StickInto(SceneObject& target) {
  isStartStucking = true;
  ArrowFlight::Stick(*this, triggerCollider, target);
  ArrowFlight::BiteInto(*this, *triggerCollider, target);
  ArrowFlight::LaterInThisFlight(*this, 5, [this] { ReturnToPool(); });
}

void StickmanProjectileArrowAcid::ProjectileCatapultReaction(WeaponPart& part) {
  // Weapon parts mean nothing to an arrow that hasn't been launched yet.
  if (!isLaunched) return;
  part.partMaterial == WeaponPartMaterial::Metal ? ArmorRicochet(true) : StickInto(part.object);
}

void StickmanProjectileArrowAcid::ProjectileProjectileReaction(SceneObject& projectile) {
  ArrowFlight::BounceBack(*this, projectile);
}

void StickmanProjectileArrowAcid::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  // Skips just the reflectors, and just after sticking. Other shields still get the base reaction.
  if (isStartStucking && IsCastleReflector(shield.shieldType)) return;
  BaseProjectile::ProjectileShieldReaction(shield);
}

void StickmanProjectileArrowAcid::ArmorRicochet(bool fromSpoon) {
  ArrowFlight::Ricochet(*this, *triggerCollider, fromSpoon);
}

}  // namespace Logic::Projectile
