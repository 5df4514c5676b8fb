#pragma once
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/level/objects/Explosive.h"

namespace Logic::Weapon {

// Sets off a unit's charge with the force that its record gives, unless that is gone already. These parts go with it.
inline void BlowUp(const SimpleWeaponGeneric& unit, Ref<Additional::Explosive> charge,
                   const std::vector<Ref<WeaponPart>>& parts) {
  if (!charge || charge->IsExploded()) return;
  charge->transform.SetParent(nullptr);
  for (const Ref<WeaponPart>& part : parts)
    if (part && !part->IsDestroyed()) part->PartDestroyed(false);
  const WeaponDataLoader& data = *WeaponDataLoader::instance;
  charge->Explode(true, data.GetRamDamage(unit.CatapultName(), unit.CatapultUpgrade()),
                  data.GetRamRadiusMultiplier(unit.CatapultName(), unit.CatapultUpgrade()));
}

}  // namespace Logic::Weapon
