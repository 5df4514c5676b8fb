/*
 * Ties an effect to the projectile that carries it: the side is read from and written to that
 * projectile, and the stored owner serves only when there is none.
 */
#include "game/combat/reactions/LastingEffectContactsReaction.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

GameSide LastingEffectContactsReaction::Owner() const {
  return sourceProjectile ? sourceProjectile->GetLaunchedSide() : EffectContactsReaction::Owner();
}

void LastingEffectContactsReaction::SetOwner(GameSide side) {
  if (sourceProjectile) return sourceProjectile->ChangeLaunchedSide(side);
  EffectContactsReaction::SetOwner(side);
}

void LastingEffectContactsReaction::Initialize(SceneObject& source) {
  // A source without a projectile clears the reference, and the stored owner counts again.
  sourceProjectile = source.Get<Logic::Projectile::BaseProjectile>();
}

void HurtingEffectContactsReaction::ResetVariables() {
  LastingEffectContactsReaction::ResetVariables();
  DamagePerSecondRuntime = damagePerSecond;
  FrozenPartDamageMultiplierRuntime = frozenPartDamageMultiplier;
}

float HurtingEffectContactsReaction::DamagePerSecondTo(const WeaponPart& part) const {
  // At 15 a second and a multiplier of 1.7, a frozen part takes 25.5.
  return DamagePerSecondRuntime * (part.IsFrozen() ? FrozenPartDamageMultiplierRuntime : 1);
}
