#pragma once
#include "runtime/object/Component.h"

class EnemyWeaponController;
class WeaponDebris;

namespace Logic::Additional {

// What an enemy carries. Once shown, it bursts at the touch of a shot, or when its bearer falls.
class GoldenTreasure : public Component {
 public:
  Ref<WeaponDebris> debris;  // beside it, for it hides all that is below it
  FIELDS(GoldenTreasure, Component, debris)

  bool IsActivated = false, IsDestroyed = false;

  void InitializeTreasure(Ref<EnemyWeaponController> enemy);
  void ActivateTreasure();
  void DestroyTreasure();
  void DeactivateTreasure();
  OPERATIONS(Component, ActivateTreasure)

  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<EnemyWeaponController> enemyController;
};

}  // namespace Logic::Additional
