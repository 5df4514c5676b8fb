/*
 * Sets a reload factor under the booster's id on each living weapon that has multipliers, and
 * shows an effect there. Activated is raised once if at least one weapon was reached, otherwise
 * Skipped. Dispose removes the factors by the same id.
 */
#include "game/abilities/boosters/supporters/BoosterImpl_TowerWeaponCooldown.h"

#include "game/combat/damage/IHasCooldownMultipliers.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Boosters::Implementations::Model {

namespace {
// Asks the weapon first, then its controller. Gives null for a null weapon too, so callers need to
// test only the result.
ExtraValuesCollection* ReloadFactorsOf(Ref<Towers::TowerWeapon> weapon) {
  auto* holder = dynamic_cast<IHasCooldownMultipliers*>(weapon.Get());
  if (weapon && !holder) holder = dynamic_cast<IHasCooldownMultipliers*>(weapon->towerWeaponController.Get());
  return holder ? holder->CooldownMultipliers() : nullptr;
}
}  // namespace

void BoosterImpl_TowerWeaponCooldown::Activate() {
  float factor = CooldownScaler.Random();
  bool isAnyHurried = false;
  for (const auto& weapon : weapons) {
    ExtraValuesCollection* factors = ReloadFactorsOf(weapon);
    if (!factors || weapon->IsKilled()) continue;
    // The draw made before the loop stands unless each weapon is to have its own.
    if (!UseSameCooldownScaler) factor = CooldownScaler.Random();
    factors->Set(id, factor);
    ShowEffect(Effect, weapon->transform.Position());
    isAnyHurried = true;
  }
  (isAnyHurried ? Activated : Skipped)();
}

void BoosterImpl_TowerWeaponCooldown::Dispose() {
  // The list is emptied first, so a second Dispose finds nothing to do.
  for (const auto& weapon : std::exchange(weapons, {}))
    if (ExtraValuesCollection* factors = ReloadFactorsOf(weapon)) factors->Remove(id);
}

}  // namespace Logic::Boosters::Implementations::Model
