/*
 * Puts a lasting pull of damage on what the detector reports, and passes its own transform along
 * so that the target knows where the hole is. Parts, shields and projectiles must first pass
 * IsShotAt, which is false without a source projectile, so a hole without one leaves them alone.
 * Characters, obstacles and pets are affected without that test.
 */
#include "game/combat/reactions/BlackHoleEffectContactsReaction.h"

#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/obstacles/ObstaclePart.h"

void BlackHoleEffectContactsReaction::OnDetectWeaponPart(WeaponPart& part) {
  if (IsShotAt(part.GetWeaponSide())) part.SetBlackHoleEffect(DurationTimeRuntime, DamagePerSecondTo(part), transform);
}

void BlackHoleEffectContactsReaction::OnDetectProjectile(Logic::Projectile::BaseProjectile& projectile) {
  // IsShotAt has to come first, since it also makes sure that there is a sourceProjectile to
  // dereference below. A ScarabBomb is left out whatever its side.
  if (IsShotAt(projectile.GetLaunchedSide()) && projectile.projectileType != ProjectileType::ScarabBomb)
    projectile.ProjectileSplashDamageReact(*sourceProjectile);
}

void BlackHoleEffectContactsReaction::OnDetectCharacterPart(Logic::Character::CharacterPart& part) {
  part.SetCharacterUnderBlackHole(DurationTimeRuntime, DamagePerSecondRuntime, transform);
}

void BlackHoleEffectContactsReaction::OnDetectShield(Logic::Shield::ShieldBase& shield) {
  if (IsShotAt(shield.gameSide)) shield.SetBlackHoleEffect(DurationTimeRuntime, DamagePerSecondRuntime, transform);
}

void BlackHoleEffectContactsReaction::OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart& part) {
  part.SetBlackHoleEffect(DurationTimeRuntime, DamagePerSecondRuntime, transform);
}

void BlackHoleEffectContactsReaction::OnDetectPlayerPet(PetWeaponGeneric& pet) {
  pet.SetBlackHoleEffect(DurationTimeRuntime, DamagePerSecondRuntime, transform);
}
