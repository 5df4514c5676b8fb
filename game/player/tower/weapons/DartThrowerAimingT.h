#pragma once
#include "game/player/tower/weapons/CannonAimingT.h"

class Animator;

namespace Logic::Towers {

// Shoots straight at its enemy, once its string has snapped.
class DartThrowerAimingT : public CannonAimingT {
  FIELDS(DartThrowerAimingT, CannonAimingT)

 public:
  void InitializeControl(TowerWeapon& weapon) override;

 protected:
  void CalculateShootPower(Vector3 target) override;
  void Shoot() override;

 private:
  Ref<Animator> animator;
};

}  // namespace Logic::Towers
