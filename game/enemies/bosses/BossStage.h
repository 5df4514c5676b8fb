#pragma once
#include "runtime/object/Component.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

// Least form: what its operator calls, still abstract.
class BossStage : public Component {
  FIELDS(BossStage, Component)

 public:
  Ref<Logic::Weapon::WeaponGeneric> bossController;
  bool isFrozen = false;

  virtual void GetLauncherRotations(float& min, float& max) const = 0;
  virtual void CharacterKilled() = 0;
};
