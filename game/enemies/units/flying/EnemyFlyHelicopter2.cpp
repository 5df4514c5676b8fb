/*
 * Ties a helicopter's gun and flight to its pilot: each shot plays his attack, his dance halts the
 * flight and the end of it starts the flight again, and the loss of the helicopter kills him. The
 * shot and the loss both take the first of weaponCharacters unchecked, so that list must not be
 * empty.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

// A helicopter whose pilot works the gun himself. It hangs still while he dances.
class EnemyFlyHelicopter2 : public FlyWeaponGeneric {
  FIELDS(EnemyFlyHelicopter2, FlyWeaponGeneric)

 public:
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;
};

void EnemyFlyHelicopter2::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  weaponCharacters.front()->AnimatorController()->Play("Attack");
}

void EnemyFlyHelicopter2::OnCharacterBeganDansing(Character::CharacterBase& character) {
  FlyWeaponGeneric::OnCharacterBeganDansing(character);
  flyOnGridController->StopFly();
}

void EnemyFlyHelicopter2::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  FlyWeaponGeneric::OnCharacterFinishedDansing(character);
  // The helicopter may have been destroyed or caught in a bubble during the dance, and must not
  // set off again then.
  if (IsDestroyed() || WeaponController()->isImprisonedInBubble) return;
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying();
}

void EnemyFlyHelicopter2::WeaponDestroyed() {
  FlyWeaponGeneric::WeaponDestroyed();
  weaponCharacters.front()->CharacteKilled();
}

}  // namespace Logic::Weapon
