#pragma once
#include "game/enemies/units/ballistas/EnemyIslandHarpoon.h"

namespace Logic::Weapon::Ballista {

class Island_Ball_4_Launcher;

// A drum that fires a volley at each aim. Its gunner's clip turns it, and its own clip calls for each arrow.
class Enemy_Island_Ballista_4 : public EnemyIslandHarpoon {
 public:
  std::vector<Ref<SceneObject>> launcherArrows;  // those that are drawn in the drum
  float shootAngleOffset = 4;                    // from one arrow to the next
  FIELDS(Enemy_Island_Ballista_4, EnemyIslandHarpoon, launcherArrows, shootAngleOffset)

  bool isShooting = false;
  float shootAngleToRotate = 0;  // the gunner's aim during a volley

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void GetProjectileData(float& mass, float& scale) override;
  void ShootArrow(int slot);
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;

  void OnCreated() override;
  void OnFrame() override;

 private:
  void ThawArrows();

  Ref<Island_Ball_4_Launcher> launcher;
  Ref<WeaponPart> launcherPart;
};

}  // namespace Logic::Weapon::Ballista
