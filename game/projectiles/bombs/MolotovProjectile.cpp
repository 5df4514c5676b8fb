#include "game/projectiles/bombs/MolotovProjectile.h"

#include "game/combat/reactions/FireEffectContactsReaction.h"

namespace Logic::Projectile {

void MolotovProjectile::DetonateBomb() {
  if (isDetonated) return;
  BombProjectile::DetonateBomb();
  if (!explosionFxInstance) return;
  Ref<FireEffectContactsReaction> own = Get<FireEffectContactsReaction>();
  Ref<FireEffectContactsReaction> left = explosionFxInstance->Get<FireEffectContactsReaction>();
  if (!own || !left) return;
  left->SetDamagePerSecond(own->DamagePerSecondRuntime);
  left->SetDuration(own->DurationTimeRuntime);
}

}  // namespace Logic::Projectile
