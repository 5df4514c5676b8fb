/*
 * Bursts into frost on what it strikes, and freezes the shots it meets on the way. OnContactEnter
 * sorts solid contacts into shields, shots and the rest, while OnTriggerEnter handles enemy shots,
 * vortices and allied weapons. DetonateBomb is the single place of the burst: it stops and hides
 * the projectile, deals the splash, calls OnDetonated and asks for a timed return. The flag
 * isDetonated closes it to further contacts until the next life in the pool.
 */
#include "game/projectiles/frost/FrozenProjectile.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/reactions/FrozenEffectContactsReaction.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void FrozenProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  // The return makes the same call, so a pooled one waits in the same state as a new one.
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  physicCollider->SetEnabled(true);
  trail.Bind(emitControl, transform);
}

void FrozenProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  trail.Recall();
  if (emitControl) emitControl->InitializeParticle(side);
  isDetonated = false;
  spriteRenderer->SetEnabled(true);
}

void FrozenProjectile::DetonateBomb() {
  // An inactive one is turned away before the flag is set, so the attempt doesn't use up its
  // burst.
  if (!IsCanDetonate || !object.IsActive() || isDetonated) return;
  // Set before the splash, whose reactions may lead back here.
  isDetonated = true;
  StandStill(*this);
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(false);
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  OnDetonated();
  ReturnToPool(blastSeconds);
}

void FrozenProjectile::OnContactEnter(const Contact& contact) {
  if (isDetonated || !contact.object) return;
  SceneObject& met = *contact.object;
  Ref<WeaponPart> part = met.Get<WeaponPart>();
  // A rotor that still turns bats the projectile away, so touching it is no hit. Once its part is
  // frozen it counts like any other part.
  bool isBatted = met.Get<RotorRepel>() && !(part && part->IsFrozen());
  // A shield comes first: an object that has one is not treated as an ordinary obstacle as well.
  if (Ref<Shield::ShieldBase> shield = met.Get<Shield::ShieldBase>())
    ProjectileShieldReaction(*shield);
  else if (!isBatted && !met.HasTag(Tags::Projectile))
    CollisionWithOtherObjects(met);

  // Asked apart from the choice above, which passes shots over unless they carry a shield.
  if (Ref<BaseProjectile> shot = met.Get<BaseProjectile>(); shot && met.HasTag(Tags::Projectile))
    CollisionWithProjectile(*shot);
}

void FrozenProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  Ref<BaseProjectile> shot = met.Get<BaseProjectile>();
  // Shots of its own side pass through the trigger without effect.
  if (shot && met.HasTag(Tags::Projectile) && shot->Side() != Side()) CollisionWithProjectile(*shot);
  // A vortex is known by its type and by having no tag; its side isn't asked.
  bool isVortex = shot && met.HasTag(Tags::Untagged) && shot->projectileType == ProjectileType::FrozenVortex;
  if (isVortex || met.HasTag(Tags::AllyWeapon)) DetonateBomb();
}

void FrozenProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  if (isDetonated) return;
  if (dynamic_cast<Shield::EnergeticTowerShield*>(&shield)) {
    ProjectileDamagesData& damages = *ContactsDetector->damagesData;
    // The splash must lose its frost before the burst, because DetonateBomb deals it at once.
    // Without an effect to impose there is nothing to switch off.
    if (damages.imposeEffect)
      damages.OverrideData({.field = ProjectileDamagesData::Fields::HasSplashImposeEffectRuntime, .boolValue = false});
    DetonateBomb();
  }
  // Other shields get just this base reaction, and the tower's gets it after the burst.
  BaseProjectile::ProjectileShieldReaction(shield);
}

void FrozenProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateBomb();
}

void FrozenProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  // Spent on the other shot: it goes back to the pool without a burst or splash.
  if (projectile.Get<BaseProjectile>()) ReturnToPool();
}

void FrozenProjectile::HitInProjectile(Ref<BaseProjectile> projectile, bool isReactionWithProjectile) {
  if (!projectile) return;
  // The other shot is frozen first, and the flag then decides whether this one is used up by it.
  projectile->SetFrozen(GameConsts::frozenDurationOnProjectile);
  if (isReactionWithProjectile) ProjectileProjectileReaction(projectile->object);
}

void FrozenProjectile::OverrideFrozenCatapultTime(float newTime) {
  EffectContactsReaction* imposed = ContactsDetector->damagesData->imposeEffect.Get();
  // Does nothing when the imposed effect is missing or of another kind, since the cast then gives
  // null.
  if (auto* frost = dynamic_cast<FrozenEffectContactsReaction*>(imposed)) frost->SetDuration(newTime);
}

void FrozenProjectile::ReturnToPool() {
  // Let go before the base puts the projectile away, so the trail can fade where it was.
  trail.LeaveBehind();
  BaseProjectile::ReturnToPool();
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void FrozenProjectile::OnDestroyed() {
  trail.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
