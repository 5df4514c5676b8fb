#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// Serves a cannon: he turns with its barrel.
class LauncherOperatorCharacter : public CharacterBase {
  FIELDS(LauncherOperatorCharacter, CharacterBase)

 public:
  // 0 to 1: the barrel at its smallest or its largest angle. That of an island's cannon points highest at its smallest.
  void SetCharacterAnimationTime(float value) override { TargetAnimationTime = value; }
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void ResetCharacter() override {
    CharacterBase::ResetCharacter();
    CurrentAnimationTime = TargetAnimationTime = 0.5f;
  }
  void StartCharacterEscaping() override { EscapeUnlessPlayer(); }

  void OnFrame() override {
    if (Time::scale != 0 && IsServing()) AnimatorControll();
  }

 protected:
  void AnimatorControll() override { FollowAim(); }
};

}  // namespace Logic::Character
