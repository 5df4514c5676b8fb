#pragma once
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"

namespace Logic::Weapon::Ballista {

// Lobs its shells along the y axis of their seat. The angle is left to chance, and the power follows from the distance.
class Enemy_island_mortar : public Enemy_Island_Cannon {
 public:
  Ref<SceneObject> helm;  // a part whose FixedJoint holds it while it is frozen
  FIELDS(Enemy_island_mortar, Enemy_Island_Cannon, helm)

  void SpawnWeapon() override;
  void GetNextAIAimDistance(bool needInvert) override;
  void GetNextShootPower() override;
  void Shoot() override;
  void OnPartFrozen(WeaponPart&) override { LockHelmWhileFrozen(); }
  void OnPartUnFrozen(WeaponPart&) override { LockHelmWhileFrozen(); }

 private:
  void Lob();
  void SetGunnerShooting(bool isShooting);
  void LockHelmWhileFrozen();
};

}  // namespace Logic::Weapon::Ballista
