/*
 * Notes the componentHealth of an enemy's weapon parts and writes it back when the component is
 * disabled.
 */
#include "game/abilities/boosters/healthup/BaseHealthKeeper.h"

#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations {

void BaseHealthKeeper::Keep(WeaponController& enemy) {
  Ref<BaseHealthKeeper> keeper = enemy.Get<BaseHealthKeeper>();
  if (!keeper) keeper = enemy.object.Add<BaseHealthKeeper>();
  // A second call before OnDisabled must not overwrite the first values with weakened ones.
  if (!keeper->kept.empty()) return;
  for (const Ref<WeaponPart>& part : enemy.weapon->weaponParts)
    if (part) keeper->kept.emplace_back(part, part->componentHealth);
}

void BaseHealthKeeper::OnDisabled() {
  // Emptying kept lets the next Keep take new values.
  for (const auto& [part, health] : std::exchange(kept, {}))
    if (part) part->componentHealth = health;
}

}  // namespace Logic::Boosters::Implementations
