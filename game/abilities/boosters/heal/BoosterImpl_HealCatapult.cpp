/*
 * Repairs the parts of the given weapons by a random share and shows one effect for each weapon.
 */
#include "game/abilities/boosters/heal/BoosterImpl_HealCatapult.h"

#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_HealCatapult::Activate() {
  float share = HealPercentage.Random();
  for (const auto& weapon : weapons) {
    if (!weapon || weapon->weaponParts.empty()) continue;
    // A new draw for each weapon, not for each part: all parts of one weapon get the same share.
    if (!UseSameScalerForAllCharacters) share = HealPercentage.Random();
    for (const Ref<WeaponPart>& part : weapon->weaponParts)
      if (part) part->RepairPart(share * 100);
    ShowEffect(Effect, weapon->transform.Position());
  }
}

}  // namespace Logic::Boosters::Implementations::Model
