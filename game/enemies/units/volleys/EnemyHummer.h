#pragma once
#include "game/enemies/units/volleys/EnemyRotateBase.h"

namespace Logic::Weapon::Rotate {

// A wheel of mallets that knock barrels at the player. Its crew starts each turn with a lever.
class EnemyHummer : public EnemyRotateBase {
 public:
  std::vector<Ref<Body>> partsWithKinematicRigidbody;
  FIELDS(EnemyHummer, EnemyRotateBase, partsWithKinematicRigidbody)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void ShootStep(int spoonIndex) override;
  void WeaponShooted() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;

 protected:
  bool IsCrewDancing() const override;
  // Nothing thaws a mallet that broke in the frost.
  bool IsSpoonJammed(const WeaponPart& spoon) const override { return spoon.IsFrozen() && !spoon.IsDestroyed(); }
  Ref<Projectile::BaseProjectile> BorrowProjectile() override;
  void LoadProjectiles() override;
  void StartShooting() override { StartRoutine(ShootDelay()); }

 private:
  Routine ShootDelay();
  void LetLeaderMove();
};

}  // namespace Logic::Weapon::Rotate
