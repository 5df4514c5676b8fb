/*
 * Runs a projectile that acts through trigger contacts while its physical collider stays disabled.
 * Shoot speeds it up, starts its growth and detaches a particle object; from then on
 * OnTriggerEnter sorts what it meets by tag and passes it to a small handler for shots, shields,
 * stickmen or pets, or hits the part directly. ReturnToPool undoes what Shoot set up, so the
 * trail, the tween and the particle must be back in order before the next spawn.
 */
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/MagneticSunProjectile.h"
#include "game/core/Tags.h"
#include "game/data/tuning/GameConsts.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "game/projectiles/common/OwnTrail.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// The enemy's icy whirl. It grows on its way and passes through everything: it hurts what is the player's, and freezes
// his shots and throws them back.
class FrozenVortexProjectile : public BaseProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;  // its trail
  // The growth in Shoot runs to maxSize, while forceMultiplier scales both the launch velocity and
  // the tilt.
  float forceMultiplier = 10, maxSize = 5;
  // A stickman takes a fraction of the damage: with damage 50 and the default 0.1 he loses 5.
  float damage = 0, multiplierStickmanDamage = 0.1f;
  Ref<SceneObject> particle;  // stays where it was shot from
  FIELDS(FrozenVortexProjectile, BaseProjectile, emitControl, forceMultiplier, maxSize, damage,
         multiplierStickmanDamage, particle)

  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  // Empty, so that another vortex or frost effect cannot freeze this one.
  void SetFrozen(float /*frozenTime*/) override {}

  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  void RepelInternal(RepelSettings&) override {}

 private:
  void ThrowBack(Ref<BaseProjectile> shot) const;
  void HitShield(const SceneObject& met) const;
  void HitStickman(Ref<Character::CharacterPart> limb) const;
  void HitPet(const SceneObject& met);
  void RecallParticle();

  OwnTrail trail;
  Tween scaleTween;
};

void FrozenVortexProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  // Repeated after the base calls in spawn and Shoot, so the collider ends up disabled whatever
  // those calls do with it.
  physicCollider->SetEnabled(false);
  trail.Bind(emitControl, transform);
}

void FrozenVortexProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  // Takes back the trail that ReturnToPool left behind, before the base places the projectile
  // anew.
  trail.Recall();
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  physicCollider->SetEnabled(false);
  emitControl->InitializeParticle(side);
}

void FrozenVortexProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  // With the default multiplier of 10, a shot of (3, 2) leaves at (30, 20). The lines below still
  // use the unscaled velocity.
  BaseProjectile::Shoot(shootVelocity * forceMultiplier, isSpent);
  object.SetLayer(Layers::Number("Default"));
  body->SetMass(0);
  // Once detached, the particle no longer follows the vortex or grows with it; RecallParticle
  // attaches it again.
  particle->transform.SetParent(nullptr);
  particle->transform.SetLocalAngles({-90 - shootVelocity.y, -90, 90});
  // The tilt grows with the vertical speed: from an angle of 0, a y of 2 and a multiplier of 10
  // give -20 degrees.
  transform.SetLocalAngles({0, 0, transform.Angle() - shootVelocity.y * forceMultiplier});
  // An earlier tween is stopped first, or two of them would compete for the same scale.
  scaleTween.Kill();
  scaleTween = ScaleTo(transform, maxSize, 0.5f);
  physicCollider->SetEnabled(false);
  canIgnoreShields = true;
  SetCanIgnoreShield(99);
}

// The first matching tag decides, so one contact leads to one kind of hit. Objects with none of
// these tags are passed without effect.
void FrozenVortexProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  if (met.HasTag(Tags::TowerWeapon)) {
    if (auto part = met.Get<Towers::TowerWeaponPart>()) part->HitOutside(damage, false, object);
  } else if (met.HasTag(Tags::TowerPart)) {
    if (auto part = met.Get<Towers::TowerPart>()) part->HitValueCheck(damage, false);
  } else if (met.HasTag(Tags::Projectile)) {
    ThrowBack(met.Get<BaseProjectile>());
  } else if (met.HasTag(Tags::Shield)) {
    HitShield(met);
  } else if (met.HasTag(Tags::CharacterPart)) {
    HitStickman(met.Get<Character::CharacterPart>());
  } else if (met.HasTag(Tags::PlayerPetPart)) {
    HitPet(met);
  } else if (met.HasTag(Tags::CatapultPart)) {
    if (auto part = met.Get<WeaponPart>(); part && part->GetWeaponSide() != GameSide::AI)
      part->PartHit(this, damage, false, false);
  } else if (met.HasTag(Tags::TowerShieldSkill)) {
    HitShield(met);
    // The flight ends here even if HitShield found no shield to damage.
    ReturnToPool();
  }
}

void FrozenVortexProjectile::ThrowBack(Ref<BaseProjectile> shot) const {
  // Left alone are shots of the vortex's own side and those lying on the ground, unless they are
  // stuck there.
  if (!shot || (shot->IsOnGround && !shot->IsStuck) || shot->Side() == Side()) return;
  if (shot->projectileType == projectileType || shot->Get<MagneticSunProjectile>()) return;
  shot->SetFrozen(GameConsts::frozenDuration);
  // A shot still waiting to be launched, or one that is stuck, has been frozen above but is not
  // turned round.
  if (!shot->IsLaunched() || shot->IsStuck) return;
  shot->ChangeLaunchedSide(GameSide::Player1);
  // Reverses both components, so (12, -3) becomes (-12, 3). Bodies that are not dynamic keep their
  // velocity.
  if (Body& flight = *shot->GetBody(); flight.Kind() == BodyKind::Dynamic) flight.SetVelocity(-flight.Velocity());
}

// Tries the shield on the parent first and then the one on the object itself. The loop ends at the
// first that is not the AI's, so nested shields do not both take the damage of one contact.
void FrozenVortexProjectile::HitShield(const SceneObject& met) const {
  Ref<Transform> above = met.transform.Parent();
  Ref<Shield::ShieldBase> outer = above ? above->object.Get<Shield::ShieldBase>() : nullptr;
  for (Ref<Shield::ShieldBase> shield : {outer, met.Get<Shield::ShieldBase>()})
    if (shield && shield->GetGameSide() != GameSide::AI) return shield->ShieldHit(damage);
}

void FrozenVortexProjectile::HitStickman(Ref<Character::CharacterPart> limb) const {
  Ref<Character::CharacterBase> stickman = limb ? limb->CharacterController() : nullptr;
  if (stickman && limb->GetCharacterSide() != GameSide::AI && stickman->ParentWeapon())
    stickman->CharacterHit(damage * multiplierStickmanDamage);
}

void FrozenVortexProjectile::HitPet(const SceneObject& met) {
  Ref<PetPart> part = met.Get<PetPart>();
  Ref<PetWeaponGeneric> pet = part ? part->weaponGeneric : nullptr;
  // The question goes to the whole pet and not to the part, so a pet already hit by this vortex
  // takes no second damage through another of its parts.
  if (!pet || pet->HasProjectileAlreadyHit(*this, ContactSource::HitTrigger)) return;
  pet->OnProjectileHit(*this, ContactSource::HitTrigger);
  pet->TakeDamage(damage);
}

// Clears the local place, angles and scale as well, since Shoot turned the particle and the vortex
// has moved and grown since then.
void FrozenVortexProjectile::RecallParticle() {
  if (!particle) return;
  particle->transform.SetParent(transform);
  particle->transform.SetLocalPosition({});
  particle->transform.SetLocalAngles({});
  particle->transform.SetLocalScale({1, 1, 1});
}

void FrozenVortexProjectile::ReturnToPool() {
  // Done before the base return, so the trail can part from the projectile before that goes to the
  // pool.
  trail.LeaveBehind();
  BaseProjectile::ReturnToPool();
  scaleTween.Kill();
  RecallParticle();
}

void FrozenVortexProjectile::OnDestroyed() {
  trail.OnProjectileDestroyed();
  scaleTween.Kill();
  // During a flight the particle is no child of the vortex and would outlive it, so it is
  // destroyed by hand.
  if (particle) Destroy(particle);
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
