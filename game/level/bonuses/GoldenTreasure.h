#pragma once
#include "runtime/object/SceneObject.h"

class EnemyWeaponController;

namespace Logic::Additional {

// Least form: hides until it is activated, and notes that it is broken.
class GoldenTreasure : public Component {
  FIELDS(GoldenTreasure, Component)

 public:
  bool IsActivated = false, IsDestroyed = false;

  void InitializeTreasure(Ref<EnemyWeaponController> enemy) {
    enemyController = enemy;
    object.SetActive(false);
  }
  void DestroyTreasure() { IsDestroyed = IsActivated; }

 private:
  Ref<EnemyWeaponController> enemyController;
};

}  // namespace Logic::Additional
