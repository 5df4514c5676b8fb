/*
 * Freezes a tower block, burns it with acid or fire, and answers the projectiles that touch it.
 * Each of the three states has a flag that turns away a second start, and a Disable method that
 * clears it when the time is up. Acid and fire share SufferFor, which sends their harm through
 * HitValueCheck, so they can destroy the block like a direct hit. The touch handlers let hostile
 * projectiles act and pick a sound by projectile and upgrade.
 */
#include "game/combat/damage/Suffering.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/PartReactions.h"
#include "game/core/Tags.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerEffects.h"
#include "game/player/tower/TowerPart.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers {

namespace {
using PartReactions::IsKindOf;
using Projectile::BaseProjectile;

// Empty for what is neither snow nor ice.
std::string ColdHitSound(const BaseProjectile& projectile) {
  if (IsKindOf(projectile, {"SnowballProjectile"})) return "Snowball_hit";
  // A GaussProjectile gets no cold sound, even where it also counts as an IceProjectile.
  if (IsKindOf(projectile, {"IceProjectile"}) && !IsKindOf(projectile, {"GaussProjectile"})) return "IceProjectile_Hit";
  return "";
}

// A tower is of wood at first, then of stone, then clad in iron.
std::string HitSound(const BaseProjectile& projectile, int upgrade) {
  if (IsKindOf(projectile, {"BallistaHarpoonSimple", "ArrowProjectile", "HarpoonProjectile", "StickmanProjectileArrow",
                            "StickmanProjectileSpear"}))
    return upgrade == 0 ? "StuckArrow_Wood" : "WoodHit";
  // Upgrade 1 hit by a StoneProjectile gives "StoneTower_HitStone"; from upgrade 2 on the wall is
  // "Metal".
  std::string wall = upgrade == 0 ? "Wood" : upgrade == 1 ? "Stone" : "Metal";
  if (IsKindOf(projectile, {"StoneProjectile"})) return wall + "Tower_HitStone";
  if (IsKindOf(projectile, {"SteelProjectile"})) return wall + "Tower_HitCannonball";
  std::string cold = ColdHitSound(projectile);
  return cold.empty() ? "WoodHit" : cold;
}

bool IsHostile(Ref<BaseProjectile> projectile) { return projectile && projectile->Side() != GameSide::Player1; }
}  // namespace

void TowerPart::SetFrozen(float time) {
  if (isFrozen || !object.IsActive()) return;
  isFrozen = true;
  if (partRigidbody) {
    // Stored whatever the kind is, because DisableFrozen puts it back without asking whether the
    // freeze changed it.
    typeBeforeFrozing = partRigidbody->Kind();
    if (typeBeforeFrozing == BodyKind::Dynamic) partRigidbody->SetKind(BodyKind::Static);
  }
  frozenRoutine = StartRoutine(ThawAfter(time));
}

Routine TowerPart::ThawAfter(float time) {
  if (Ref<SpriteRenderer> look = Get<SpriteRenderer>(); look && !frozenPartChild)
    frozenPartChild = ::FrozenPart::GetOrCreate(transform, look);
  co_await Seconds(time);
  DisableFrozen();
}

void TowerPart::DisableFrozen() {
  // Callers need not know whether the block is frozen. Without this test, a block that was never
  // frozen would get the unset typeBeforeFrozing as its body kind.
  if (!std::exchange(isFrozen, false)) return;
  // When the thaw comes early, the old timer would otherwise run on and could end a later freeze
  // too soon.
  frozenRoutine.Stop();
  if (frozenPartChild) std::exchange(frozenPartChild, nullptr)->Releace();
  if (partRigidbody) partRigidbody->SetKind(typeBeforeFrozing);
}

void TowerPart::SetAcid(float duration, float damage) {
  if (isUnderAcid || !object.IsActive() || tower->HasShield()) return;
  isUnderAcid = true;
  acidEffect = AttachEffect(EffectManager::EffectsType::AcidOnCatapult, transform);
  SufferFor(duration, damage, &TowerPart::DisableAcid);
}

void TowerPart::DisableAcid() {
  isUnderAcid = false;
  ParticleEmitControl::LetDieDown(acidEffect);
}

void TowerPart::SetFire(float duration, float damage) {
  if (isUnderFire || !object.IsActive() || tower->HasShield()) return;
  isUnderFire = true;
  fireEffect = AttachEffect(EffectManager::EffectsType::FireOnCatapult, transform);
  SufferFor(duration, damage, &TowerPart::DisableFire);
}

void TowerPart::DisableFire() {
  isUnderFire = false;
  ParticleEmitControl::LetDieDown(fireEffect);
}

// The end method must clear the flag that the caller has set, or the same harm could not start
// again on this block. The harm does not penetrate shields, so one raised while the block suffers
// still stops it.
void TowerPart::SufferFor(float duration, float damage, void (TowerPart::*end)()) {
  StartRoutine(Suffer(
      duration, damage, HarmPace::Unslowed, [this](float harm) { HitValueCheck(harm, false); },
      [this, end] { (this->*end)(); }));
}

void TowerPart::OnTriggerEnter(Collider& other) {
  Ref<BaseProjectile> projectile;
  if (other.object.HasTag(Tags::SawTeeth))
    projectile = other.Get<Projectile::SawProjectileTeeth>()->GetBaseProjectile(object);
  if (other.object.HasTag(Tags::Projectile)) projectile = other.Get<BaseProjectile>();
  if (!IsHostile(projectile)) return;
  // The reaction goes first because it may take health: a block that it brings to zero makes no
  // hit sound.
  projectile->ProjectileTowerReaction(*this);
  if (currentHealth > 0)
    SoundsManager::PlaySound(HitSound(*projectile, TowerUpgrade()), {.maxAmountOnScene = maxHitSoundCalled});
}

void TowerPart::OnContactEnter(const Contact& contact) {
  if (!contact.object || !contact.object->HasTag(Tags::Projectile) || currentHealth <= 0) return;
  Ref<BaseProjectile> projectile = contact.object->Get<BaseProjectile>();
  // Only snow and ice are heard on this path. The empty string means silence, also for projectiles
  // that are not hostile.
  std::string sound = IsHostile(projectile) ? ColdHitSound(*projectile) : "";
  if (!sound.empty()) SoundsManager::PlaySound(sound, {.maxAmountOnScene = maxHitSoundCalled});
}

}  // namespace Logic::Towers
