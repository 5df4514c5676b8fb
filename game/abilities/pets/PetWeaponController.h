#pragma once
#include "runtime/object/SceneObject.h"

class PetWeaponGeneric;
enum class ProjectileType : int;
namespace Logic::Projectile {
class BaseProjectile;
}

ENUM(PetType, Ground = 0, Flying = 1)

// The root of a pet: it dresses the pet for its upgrade, sends it in, and puts it away when it is destroyed.
class PetWeaponController : public Component {
 public:
  Ref<PetWeaponGeneric> weaponGeneric;
  PetType kind = PetType::Ground;  // where it enters
  FIELDS(PetWeaponController, Component, weaponGeneric, kind)

  int upgradeId = 0;

  void SetPetUpgrade(int upgrade);
  virtual void InitializePet();
  void SpawnPet();
  void ReturnWeaponToPool();
  Ref<Logic::Projectile::BaseProjectile> GetProjectileFromPool(ProjectileType type) const;

 private:
  bool HasWeapon() const;
  Vector2 SpawnPosition() const;
};
