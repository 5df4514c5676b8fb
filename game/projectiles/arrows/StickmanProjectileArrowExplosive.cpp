/*
 * Blows an arrow up on its first solid contact, on the trigger of a BonusBird or on an
 * EnergeticTowerShield. Each of these leads to Detonate, which works once per shot: it stops and
 * hides the arrow, searches the radius for what it hurts, then turns on the push until the delayed
 * return. ReturnToPool undoes the push and the hiding, and Shoot arms the arrow again.
 */
#include "game/projectiles/arrows/StickmanProjectileArrowExplosive.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void StickmanProjectileArrowExplosive::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  ArrowFlight::JoinIfPlayersWeaponShootsArrows(*this);
  // With isDetonated left up from the last shot, Detonate would return at once and the arrow would
  // never go off.
  IsStuck = isDetonated = false;
  spriteRenderer->SetEnabled(true);
}

void StickmanProjectileArrowExplosive::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  ArrowFlight::PointAlongFlight(*this);
}

void StickmanProjectileArrowExplosive::OnContactEnter(const Contact&) {
  if (ArrowFlight::IsFlying(*this)) Detonate();
}

void StickmanProjectileArrowExplosive::OnTriggerEnter(Collider& other) {
  if (ArrowFlight::IsFlying(*this) && other.object.HasTag(::Tags::BonusBird)) Detonate();
}

void StickmanProjectileArrowExplosive::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  // The base reaction still follows the blast, with the arrow already stopped and static.
  if (dynamic_cast<Shield::EnergeticTowerShield*>(&shield)) Detonate();
  BaseProjectile::ProjectileShieldReaction(shield);
}

void StickmanProjectileArrowExplosive::Detonate() {
  // The flag goes up before anything else, so a second contact or a call that comes back from the
  // radius search does nothing.
  if (std::exchange(isDetonated, true)) return;
  SoundsManager::PlaySound("BigBomb_Explosion");
  physicCollider->SetEnabled(false);
  body->Stop();
  body->SetKind(BodyKind::Static);
  spriteRenderer->SetEnabled(false);
  // An inactive arrow is stopped and hidden, but gets no splash, effect, push or timed return.
  if (!object.IsActive()) return;

  ContactsDetector->DetectObjectsInRadius(transform.Position(), -5);
  Ref<SceneObject> blast =
      EffectManager::GetEffect(EffectManager::EffectsType::Explosion, transform.Position(), 3, 0.8f);
  Ref<ParticleEmitControl> particles = blast ? blast->Get<ParticleEmitControl>() : nullptr;
  if (particles && Side() == GameSide::Player1) particles->InitializeParticle(Side());
  // If the arrow is already in the pool by now, the push must stay off, as the return that would
  // end it is past.
  if (IsInPool()) return;
  SetPushing(true);
  ReturnToPool(0.2f);
}

void StickmanProjectileArrowExplosive::SetPushing(bool on) {
  triggerCollider->SetEnabled(on);
  // The search takes in inactive objects too, so the effector is found whether or not its object
  // is active.
  if (Ref<PointEffector> push = GetBelow<PointEffector>(Inactive::Include)) push->SetEnabled(on);
}

void StickmanProjectileArrowExplosive::ReturnToPool() {
  SetPushing(false);
  spriteRenderer->SetEnabled(true);
  BaseProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
