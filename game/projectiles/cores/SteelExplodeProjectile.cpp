/*
 * Carries a bomb from its launch to a blast that happens once. Contacts, triggers, shields and
 * enemy splashes all lead to DetonateBomb, which hides the core, pushes and hits what is near, and
 * returns it to the pool after a delay. The flag isDetonated is shared by these paths and is
 * lowered at the spawn and on the return. The trail is attached at the shot and let go when the
 * core detonates, freezes or returns.
 */
#include "game/projectiles/cores/SteelExplodeProjectile.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void SteelExplodeProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  isDetonated = false;
  pointEffector->SetEnabled(false);
}

void SteelExplodeProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  // Detonation hides the sprite, so a reused core must be shown again.
  spriteRenderer->SetEnabled(true);
}

void SteelExplodeProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  InstantiateTrailEffect();
  BaseProjectile::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::BombProjectileLaunch);
  shootEffect.Launch(Side());
}

void SteelExplodeProjectile::InstantiateTrailEffect() {
  shootEffect.Attach(EffectManager::GetEffect(EffectManager::EffectsType::SteelExplodeTrail, transform.Position(),
                                              BorrowedTrail::seconds, false),
                     transform);
}

void SteelExplodeProjectile::OnContactEnter(const Contact& contact) {
  if (isDetonated || !contact.object) return;
  if (Ref<Shield::ShieldBase> shield = contact.object->Get<Shield::ShieldBase>())
    return ProjectileShieldReaction(*shield);
  DetonateBomb();
}

void SteelExplodeProjectile::OnTriggerEnter(Collider& other) {
  // Reaching the ground or the level's bounds here only lets the trail go; it does not detonate.
  if (HasAnyTag(other.object, {Tags::GameBound, Tags::Ground})) UnscrewChildEffect();
  if (HasAnyTag(other.object, {Tags::BonusBird, Tags::AllyWeapon})) DetonateBomb();
}

void SteelExplodeProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  // Shields other than energy ones do not set the core off here and get just the base reaction.
  if (dynamic_cast<Shield::EnergeticTowerShield*>(&shield)) DetonateBomb();
  BaseProjectile::ProjectileShieldReaction(shield);
}

void SteelExplodeProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateBomb();
}

void SteelExplodeProjectile::DetonateBomb() {
  if (!IsCanDetonate || isDetonated) return;
  UnscrewChildEffect();
  SoundsManager::PlaySound("BigBomb_Explosion");
  // Raised before the search for objects below, so that a reaction which comes back to this method
  // ends at once.
  isDetonated = true;
  physicCollider->SetEnabled(false);
  body->Stop();
  // With its collider off and its body kinematic, the core stays where it burst while the push
  // works.
  body->SetKind(BodyKind::Kinematic);
  spriteRenderer->SetEnabled(false);
  // A hidden core ends here: it counts as detonated, but makes no effect, push or splash.
  if (!object.IsActive()) return;

  Ref<SceneObject> effect = EffectManager::GetEffect(explosionEffect, transform.Position(), 4, false);
  if (Side() == GameSide::Player1) effect->Get<ParticleEmitControl>()->InitializeParticle(Side());
  pointEffector->SetEnabled(true);
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  // Returns later rather than now, because ReturnToPool switches off the push that has just begun.
  ReturnToPool(blastSeconds);
}

void SteelExplodeProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  UnscrewChildEffect();
}

void SteelExplodeProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  ScalePush(*pointEffector, factor);
}

void SteelExplodeProjectile::ReturnToPool() {
  UnscrewChildEffect();
  BaseProjectile::ReturnToPool();
  // Leaves the core ready for its next use, with the push off even if the return came in the
  // middle of a blast.
  isDetonated = false;
  pointEffector->SetEnabled(false);
}

}  // namespace Logic::Projectile
