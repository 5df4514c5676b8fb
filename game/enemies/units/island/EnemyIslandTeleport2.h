/*
 * Raises the hit damage of the loaded projectile, lets the teleporting cannon shoot, then plays
 * the first crew member's shooting animation.
 */
#pragma once
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/units/classic/Enemy_Island_Cannon_Teleport.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

// A teleporting cannon whose shells hit harder.
class EnemyIslandTeleport2 : public Ballista::Enemy_Island_Cannon_Teleport {
 public:
  float hitDamageMultiplier = 2;
  std::string characterShootingAnimation = "Attack";
  FIELDS(EnemyIslandTeleport2, Ballista::Enemy_Island_Cannon_Teleport, hitDamageMultiplier, characterShootingAnimation)

  void Shoot() override {
    // The factor has to be on the shell before the base class fires it. Without a projectile this
    // step alone is skipped.
    if (projectile) projectile->ContactsDetector->damagesData->SetHitDamageMultiplierRuntime(hitDamageMultiplier);
    Enemy_Island_Cannon_Teleport::Shoot();
    weaponCharacters.front()->AnimatorController()->Play(characterShootingAnimation);
  }
};

}  // namespace Logic::Weapon
