#include "game/combat/reactions/FireEffectContactsReaction.h"
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A bottle of burning oil. The fire that it leaves burns as hot and as long as its own.
class MolotovProjectile : public BombProjectile {
  FIELDS(MolotovProjectile, BombProjectile)

 public:
  void DetonateBomb() override;
};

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
