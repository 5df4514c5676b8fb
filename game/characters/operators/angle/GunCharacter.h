#pragma once
#include "game/characters/operators/angle/AngleOperator.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Character {

// Holds a gun, and keeps his pose also while it stands still.
class GunCharacter : public AngleOperator {
  FIELDS(GunCharacter, AngleOperator)

 protected:
  bool MayFollowAim() const override {
    return !isEscaping && !IsPlayingForcedAnim() && parentWeapon && parentWeapon->IsWeaponActive();
  }
  void AnimatorControll() override {
    StepTowardsAim(animationSpeed);
    ShowAim();
  }
};

}  // namespace Logic::Character
