#pragma once
#include "game/enemies/framework/BatteringRamBase.h"

namespace Logic::Weapon::Ram {

// The plain ram on wheels. A hit can't throw it far back.
class EnemyWheelRam : public BatteringRamBase {
  FIELDS(EnemyWheelRam, BatteringRamBase)

 public:
  void SpawnWeapon() override;
  void OnFrame() override;
};

}  // namespace Logic::Weapon::Ram
