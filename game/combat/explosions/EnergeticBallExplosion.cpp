/*
 * Runs a force field that pulls the other side's projectiles and a trigger that clears away what
 * enters it. Init points the pull at the opposing layers, then Explode starts Work, which waits,
 * switches both on for the working time and removes the object. OnTriggerEnter sorts what arrives
 * by tag.
 */
#include "game/combat/explosions/EnergeticBallExplosion.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/obstacles/ObstaclePartDebrisParticle.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile::Extensions {

void EnergeticBallExplosion::InitOnGotFromPool() {
  isDetonated = false;
  // A reused object may come back with its field still on.
  SwitchField(false);
  Got();
}

void EnergeticBallExplosion::Init(GameSide owner, const std::any& /*parameters*/) {
  ownerSide = owner;
  int own = Layers::Mask({"PlayerProjectileLayer", "AdditionalPlayerProjectileLayer"});
  int other = Layers::Mask({"EnemyProjectileLayer", "AdditionalEnemyProjectileLayer"});
  if (owner != GameSide::Player1) std::swap(own, other);
  // Only the four projectile layers are touched; other bits set in content stay. For Player1 the
  // player's two are cleared and the enemy's two set, and for any other owner the reverse.
  pullEffector->layers.bits = (pullEffector->layers.bits & ~own) | other;
}

Routine EnergeticBallExplosion::Work() {
  // Makes a repeated Explode harmless until the object is taken from the pool again.
  if (std::exchange(isDetonated, true)) co_return;
  co_await Seconds(settings.effectorEnablingDelay);
  SwitchField(true);
  co_await WorkingTime();
  Remove();
}

void EnergeticBallExplosion::SwitchField(bool on) {
  energeticBallDestroyTrigger->SetEnabled(on);
  pullEffector->SetEnabled(on);
}

void EnergeticBallExplosion::OnTriggerEnter(Collider& other) {
  if (!isDetonated) return;
  SceneObject& thing = other.object;
  if (thing.HasTag(::Tags::CharacterPart)) {
    auto limb = thing.Get<Character::CharacterPart>();
    // Limbs of a living character pass through. A tagged object without a CharacterPart is
    // switched off like a dead one's.
    if (!limb || limb->IsCharacterKilled()) thing.SetActive(false);
  } else if (thing.HasTag(::Tags::DestroyedCatapultPart) || thing.HasTag(::Tags::DestroyedProjectilePart)) {
    if (auto debris = thing.Get<DebrisParticle>()) debris->ForceDeactivate();
  } else if (thing.HasTag(::Tags::DestroyedObstaclePart)) {
    if (auto debris = thing.Get<Logic::Additional::Obstacle::ObstaclePartDebrisParticle>()) debris->ReturnToParent();
  } else if (auto shot = thing.Get<BaseProjectile>(); shot && thing.HasTag(::Tags::Projectile)) {
    // Shots not yet launched, the owner's own shots and scarab bombs are spared.
    if (shot->IsLaunched() && shot->GetLaunchedSide() != ownerSide &&
        shot->projectileType != ProjectileType::ScarabBomb)
      shot->ReturnToPool();
  }
}

}  // namespace Logic::Projectile::Extensions
