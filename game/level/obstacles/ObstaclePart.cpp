/*
 * Keeps the health of one obstacle part and turns contacts, fire, acid and black holes into losses
 * of it. Every loss goes through PartHit, which tells the obstacle of a hit that the part survives
 * and calls PartDestroyed for one that it doesn't. Timed harm runs in Suffer routines, which
 * StopEffects ends on destruction and on reset. InitializePart has to come first, as it sets the
 * obstacle that PartHit reports to.
 */
#include "game/level/obstacles/ObstaclePart.h"

#include "game/combat/damage/Suffering.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/BossPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/GameSide.h"
#include "game/enemies/framework/ForsageBase.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/units/ground/EnemyGroundMarauder.h"
#include "game/level/obstacles/ObstacleGeneric.h"
#include "game/level/obstacles/ObstaclePartDebris.h"
#include "game/projectiles/saws/SawMobileProjectile.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Additional::Obstacle {

void ObstaclePart::InitializePart(Ref<ObstacleGeneric> obstacle) {
  spriteRenderer = Get<::SpriteRenderer>();
  boxCollider = Get<BoxCollider>();
  baseObstacle = obstacle;
  currentHealth = maxHealth;
  if (destroyedPart) destroyedPart->InitializeDebris(this);
}

void ObstaclePart::ResetPart() {
  object.SetActive(true);
  isDestroyed = false;
  currentHealth = maxHealth;
  StopEffects();
}

// The sign of the force is dropped, so a negative one harms too. Health of exactly 0 destroys:
// with 1.5 left, a hit of 1.5 ends the part. Hits after that are ignored, so the obstacle hears of
// the loss once.
void ObstaclePart::PartHit(float hitForce) {
  if (isDestroyed) return;
  currentHealth -= std::abs(hitForce);
  if (currentHealth > 0)
    baseObstacle->OnPartHit(this);
  else
    PartDestroyed();
}

void ObstaclePart::SetOnFire(float duration, float damage) {
  // A second fire is ignored while the first burns; it neither prolongs nor replaces it.
  if (fire.isOn || !object.IsActive()) return;
  Afflict(fire, EffectManager::GetContinuosEffect(EffectManager::EffectsType::FireOnCatapult, transform.Position()),
          duration, damage);
}

void ObstaclePart::SetUnderAcid(float duration, float damage) {
  if (acid.isOn || !object.IsActive()) return;
  Afflict(acid, EffectManager::GetContinuosEffect(EffectManager::EffectsType::AcidOnCatapult, transform.Position()),
          duration, damage);
}

void ObstaclePart::SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition) {
  if (blackHole.IsRunning() || !object.IsActive()) return;
  auto crumble = [this, projectilePosition](float harm) {
    // The reach is worked out anew for each portion of harm, so it follows the projectile. Once
    // the projectile is gone, the routine runs on without harm.
    if (projectilePosition) PartHit(harm * ReachOfBlackHole(projectilePosition, transform));
  };
  blackHole = StartRoutine(Suffer(duration, damage, HarmPace::OfTheGame, crumble, {}));
}

void ObstaclePart::StopBlackHoleEffect() { blackHole.Stop(); }

void ObstaclePart::OnContactEnter(const Contact& contact) {
  if (contact.object->HasTag("Projectile") && contact.object->Get<Logic::Projectile::SawMobileProjectile>())
    PartHit(99999);
}

void ObstaclePart::OnContactStay(const Contact& contact) {
  if (contact.object->HasTag("CatapultPart")) PartReact(*contact.object);
}

void ObstaclePart::OnDestroyed() {
  if (destroyedPart) destroyedPart->DestroyParticles();
}

void ObstaclePart::PartDestroyed() {
  if (destroyedPart) destroyedPart->ActivateDebris();
  // Set before the obstacle is told, because IsAllPartsDestroyed counts this part too.
  isDestroyed = true;
  object.SetActive(false);
  StopEffects();
  baseObstacle->OnPartDestroyed(this);
  // The part is already inactive here, so the search has to include inactive objects to find the
  // projectiles below it.
  for (const auto& projectile : GetAllBelow<Logic::Projectile::BaseProjectile>(Inactive::Include)) {
    if (projectile->CanStuck)
      projectile->ProjectileUnstuck();
    else
      projectile->ReturnToPool();
  }
}

void ObstaclePart::PartReact(SceneObject& other) {
  Ref<WeaponPart> part = other.Get<WeaponPart>();
  if (!part) {
    if (other.transform.Parent() && other.transform.Parent()->Name() == "Caterpillar") PartHit(0.75f);
    return;
  }
  auto* unit = part->WeaponBase().Get();
  float damage = 0.5f;
  if (auto* ram = dynamic_cast<Logic::Weapon::Ram::ForsageBase*>(unit)) damage *= ram->GroundDefenceDamageMultiplier;
  if (auto* marauder = dynamic_cast<Logic::Weapon::EnemyGroundMarauder*>(unit))
    damage *= marauder->obstaclesDamageMultiplier;
  // A boss part takes no harm in return. If its unit has IsBoss, the hit is maxHealth, which ends
  // the part at once; otherwise it is tripled, such as 1.5 from the base of 0.5.
  if (other.Get<BossPart>())
    return PartHit(unit && unit->CheckAbilities(WeaponSpecialAbilities::IsBoss) ? maxHealth : 3 * damage);
  part->PartHit(nullptr, damage, false, false);
  PartHit(damage);
}

void ObstaclePart::Afflict(Affliction& affliction, Ref<SceneObject> effect, float duration, float damage) {
  affliction.isOn = true;
  affliction.effect = effect;
  effect->Get<ParticleEmitControl>()->InitializeParticle(GameSide::Player1);
  effect->transform.SetParent(transform);
  effect->transform.SetLocalRotation({});
  // The end callback keeps a reference to the affliction, so that has to be a member such as acid
  // or fire, which lasts as long as the part; a local one would dangle.
  affliction.routine = StartRoutine(Suffer(
      duration, damage, HarmPace::OfTheGame, [this](float harm) { PartHit(harm); },
      [&affliction] { End(affliction); }));
}

void ObstaclePart::End(Affliction& affliction) {
  affliction.isOn = false;
  affliction.routine.Stop();
  ParticleEmitControl::LetDieDown(affliction.effect);
}

void ObstaclePart::StopEffects() {
  StopBlackHoleEffect();
  End(acid);
  End(fire);
}

}  // namespace Logic::Additional::Obstacle
