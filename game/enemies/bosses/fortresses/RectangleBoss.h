#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class CollisionDetect;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A block of guns on wheels. Without them it rams the tower; however it ends, it ends in a blast.
class RectangleBoss : public GroundWeaponGeneric {
 public:
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Additional::Explosive> explosive;
  FIELDS(RectangleBoss, GroundWeaponGeneric, collisionDetectors, explosive)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
};

}  // namespace Logic::Weapon
