#pragma once
#include "game/characters/CharacterBase.h"

namespace Logic::Character {

// An operator who is told the angle of his launcher, and steps through his aiming clip until his pose fits it.
// The smallest angle shows the end of the clip.
class AngleOperator : public CharacterBase {
 public:
  float minAnimationTime = 0, maxAnimationTime = 1;  // the stretch of the clip that he may show
  float minLauncherAngle = 0, maxLauncherAngle = 0;  // an enemy's weapon tells them
  FIELDS(AngleOperator, CharacterBase, minAnimationTime, maxAnimationTime, minLauncherAngle, maxLauncherAngle)

  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;
  void SetCharacterAnimationTime(float angle) override;
  void WeaponShooted() override {}
  void WeaponLoaded() override {}
  void StartCharacterEscaping() override;

  void IncreaseAnimationSpeed();
  OPERATIONS(CharacterBase, IncreaseAnimationSpeed)

  void OnFrame() override;

 protected:
  virtual bool MayFollowAim() const;
  virtual void ReadLauncherRange(Weapon::WeaponGeneric& weapon);
  virtual float RestingTime() const { return 0.5f; }

  bool StepTowardsAim(float step);  // false when he is there
  void ShowAim(std::string_view state = "");
  void StepOrStop(float step, std::string_view state = "");
};

}  // namespace Logic::Character
