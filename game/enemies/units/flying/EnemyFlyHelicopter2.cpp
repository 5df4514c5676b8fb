#include "game/enemies/units/flying/EnemyFlyHelicopter2.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

void EnemyFlyHelicopter2::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  weaponCharacters.front()->AnimatorController()->Play("Attack");
}

void EnemyFlyHelicopter2::OnCharacterBeganDansing(Character::CharacterBase& character) {
  FlyWeaponGeneric::OnCharacterBeganDansing(character);
  flyOnGridController->StopFly();
}

void EnemyFlyHelicopter2::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  FlyWeaponGeneric::OnCharacterFinishedDansing(character);
  if (IsDestroyed() || WeaponController()->isImprisonedInBubble) return;
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying();
}

void EnemyFlyHelicopter2::WeaponDestroyed() {
  FlyWeaponGeneric::WeaponDestroyed();
  weaponCharacters.front()->CharacteKilled();
}

}  // namespace Logic::Weapon
