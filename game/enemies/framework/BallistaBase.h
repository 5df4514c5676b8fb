#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

enum class ProjectileType : int;

namespace Logic::Weapon::Ballista {

// A unit whose crew serves one launcher on a hinge, which fires one projectile at a time.
class BallistaBase : public WeaponGeneric, public ICharacterInWeapon {
 public:
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // all below it, unless content names them
  float projectileScaleFactor = 1;
  FIELDS(BallistaBase, WeaponGeneric, weaponCharacters, projectileScaleFactor)

  virtual Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) = 0;
  virtual void Shoot() = 0;
  virtual void ComponentDetroyed(bool /*isCritical*/) {}
  virtual void FreeLoadedCatapult() = 0;  // lets go of what is still loaded

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void CharacterKilled(Character::CharacterBase& character) override;

 protected:
  int currentWeaponCharacters = 0;
  bool canShoot = false;
};

}  // namespace Logic::Weapon::Ballista
