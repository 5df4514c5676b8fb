#pragma once
#include "game/characters/CharacterBase.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

// A cannon of frost. Its gunner has no time to jump.
class EnemyIslandIceCannon : public Logic::Weapon::SimpleWeaponGeneric {
  FIELDS(EnemyIslandIceCannon, Logic::Weapon::SimpleWeaponGeneric)

 public:
  void WeaponDestroyed() override {
    if (isDestroyed) return;
    SimpleWeaponGeneric::WeaponDestroyed();
    if (!weaponCharacters.empty() && weaponCharacters.front() && !weaponCharacters.front()->IsKilled())
      weaponCharacters.front()->ActivateRagdoll();
  }
};
