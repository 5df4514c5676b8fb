/*
 * Multiplies the maximum health of weapon parts and heals them by a share of the old maximum. One
 * pair of random figures serves all weapons, or each weapon draws its own. After the loop either
 * Activated or Skipped fires, depending on whether a part was changed.
 */
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpCatapult.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/WeaponExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_HealthUpCatapult::Activate() {
  float scaler = HealthScaler.Random(), share = HealPercentage.Random();
  bool isChanged = false;
  for (const auto& weapon : weapons) {
    if (!weapon || weapon->weaponParts.empty()) continue;
    if (!UseSameScalerForAllCharacters) {
      scaler = HealthScaler.Random();
      share = HealPercentage.Random();
    }
    for (const Ref<WeaponPart>& part : weapon->weaponParts) {
      if (!part) continue;
      // Must be read before the scaling: 40 of 100 with share 0.5 and scaler 2 becomes 90 of 200.
      float health = part->GetHealth() + share * part->GetMaxHealthWithMultiplier();
      part->componentHealth *= scaler;
      // SetHealth would also take away what an enemy has by his upgrade.
      if (!part->IsDestroyed()) part->SetCurrentHealth(std::min(health, part->GetMaxHealthWithMultiplier()));
      // A destroyed part counts too, as it has been scaled, though it gets no health.
      isChanged = true;
    }
    ShowEffectOnUnit(
        Effect, *weapon,
        EffectPositionGetter ? EffectPositionGetter(GetLossyBounds(*weapon)) : weapon->transform.Position());
  }
  (isChanged ? Activated : Skipped)();
}

}  // namespace Logic::Boosters::Implementations::Model
