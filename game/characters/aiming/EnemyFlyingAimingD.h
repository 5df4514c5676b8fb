#pragma once
#include "game/characters/aiming/EnemyAimingD.h"

namespace Logic::Character {

// The aim of an archer who rides a flier: he draws at once, before it has carried him on, and does not scatter.
class EnemyFlyingAimingD : public EnemyAimingD {
  FIELDS(EnemyFlyingAimingD, EnemyAimingD)

 public:
  void InitializeControl(CharacterBase& character, Ref<Weapon::WeaponGeneric> weapon) override {
    timeOfRotating = 0.01f;
    EnemyAimingD::InitializeControl(character, weapon);
  }

 protected:
  float GetPowerOffset() override { return isStupid ? EnemyAimingD::GetPowerOffset() : 0; }
};

}  // namespace Logic::Character
