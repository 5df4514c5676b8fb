#pragma once
#include "game/abilities/boosters/model/ABoosterBinder.h"

class Hashtable;
class WeaponController;

namespace Logic::Boosters::Implementations::Model {

// Binds an effect to every enemy, there already or yet to come.
class ABoosterImpl_ForEnemyWeapon : public ABoosterBinder<WeaponController> {
 public:
  using ABoosterBinder::ABoosterBinder;
  ~ABoosterImpl_ForEnemyWeapon() override { ABoosterImpl_ForEnemyWeapon::Dispose(); }

  void Activate() override;
  void Dispose() override;

 private:
  void OnSpawned(const Hashtable& message);
};

using LambdaBoosterImpl_ForEnemyWeapon = LambdaBoosterImpl<ABoosterImpl_ForEnemyWeapon>;

}  // namespace Logic::Boosters::Implementations::Model
