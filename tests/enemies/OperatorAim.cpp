/*
 * Sets an aiming angle on two kinds of operator through SetCharacterAnimationTime and reads the
 * clip time that comes out in TargetAnimationTime.
 */
#include "game/characters/operators/angle/GunCharacter.h"
#include "game/characters/operators/eased/EnemyWithSteeringWheel.h"
#include "tests/enemies/EnemyTest.h"

using OperatorAim = EnemyTest;

TEST_F(OperatorAim, MapAnAngleOntoTheirClipUnlessTheLauncherCannotTurn) {
  auto& gunner = SceneObject::Create("Gunner").Add<Logic::Character::GunCharacter>();
  gunner.TargetAnimationTime = 0.5f;
  // No limits have been set yet, so there is no range to map the 10 onto and the time stays as it
  // was.
  gunner.SetCharacterAnimationTime(10);
  EXPECT_EQ(gunner.TargetAnimationTime, 0.5f);
  gunner.minLauncherAngle = -40;
  gunner.maxLauncherAngle = 40;
  // -20 lies a quarter of the way from -40 to 40, and the clip runs the other way round: 1 - 20 /
  // 80 = 0.75.
  gunner.SetCharacterAnimationTime(-20);
  EXPECT_FLOAT_EQ(gunner.TargetAnimationTime, 0.75f);
}

TEST_F(OperatorAim, AHelmsmanWithOtherWorkDropsTheAim) {
  auto& helmsman = SceneObject::Create("Helmsman").Add<Logic::Character::EnemyWithSteeringWheel>();
  helmsman.isInvertAnimation = true;
  helmsman.SetCharacterAnimationTime(0);
  helmsman.isIgnoreAttackRotating = true;
  helmsman.SetCharacterAnimationTime(1);
  EXPECT_FLOAT_EQ(helmsman.TargetAnimationTime, 0.6f);
}
