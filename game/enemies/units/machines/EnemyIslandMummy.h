#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponCanopy;
}

namespace Logic::Weapon {

// A mummy at a slingshot, which shoots in the moment when he lets go.
class EnemyIslandMummy : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandMummy, SimpleWeaponGeneric)

 public:
  void SpawnWeapon() override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnWeaponRecharged(UniversalWeaponBase&) override { RestartShootingAnimation(); }

  void OnAnimationShootCallback();

 private:
  void RestartShootingAnimation();
  Routine PlayCharacterShootingAnimation();
  UniversalWeapon::UniversalWeaponCanopy& Slingshot() const;

  RoutineHandle shootingAnimation;
};

}  // namespace Logic::Weapon
