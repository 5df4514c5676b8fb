/*
 * Makes the sleigh and its crew invulnerable after each spawn and, when the path is completed,
 * takes them away without a blast.
 */
#include "game/enemies/bosses/santa/DemoSantaBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/level/props/ObjectDisabler.h"

namespace Logic::Weapon {

void DemoSantaBoss::SpawnWeapon() {
  SantaBoss::SpawnWeapon();
  IsInvulnerability = true;
  for (const auto& character : weaponCharacters) character->IsInvulnerability = true;
}

void DemoSantaBoss::PathCompleted() {
  WeaponDestroyed();
  ShakeOffProjectiles();
}

void DemoSantaBoss::WeaponDestroyed() {
  if (isDestroyed) return;
  // The step past SantaBoss::WeaponDestroyed means that no explosion is timed and no kill is
  // counted.
  SimpleWeaponGeneric::WeaponDestroyed();
  EndFlight();
  object.SetActive(false);
  for (const auto& character : weaponCharacters) {
    if (character->object.IsActive()) character->RelatedDisabler()->EnableClearing(0.01f);
    character->ResetCharacter();
  }
}

}  // namespace Logic::Weapon
