/*
 * Checks that operators' poses follow the weapon: loading allows aiming, aiming moves the arm or
 * body over time, and shooting releases it. Poses are read as limb angles after enough frames for
 * the motion to settle, or after a few to catch it on its way.
 */
#include <set>

#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "game/data/tuning/GameMath.h"
#include "tests/characters/Crew.h"

using Operators = CrewTest;

TEST_F(Operators, TurnWithTheBarrel) {
  GameMath::LoadMathData();
  Enlist("CannonOperator");
  auto armAfter = [&](float aim) {
    character->WeaponLoaded();
    character->SetCharacterAnimationTime(aim);
    Wait(2);
    return Limb("body/L_arm").LocalAngle();
  };
  // The names speak of the aim, not the angle: the arm's angle grows from high to low.
  float high = armAfter(0), middle = armAfter(0.5f), low = armAfter(1);
  EXPECT_GT(low, middle + 10);
  EXPECT_GT(middle, high + 10);

  character->SetCharacterAnimationTime(0);
  Wait(0.1f);
  // Six frames after the aim jumps from 1 to 0 the arm must still be on its way.
  EXPECT_GT(Limb("body/L_arm").LocalAngle(), high + 10) << "not all at once";
}

TEST_F(Operators, DrawTheCatapultAndLetGoOnce) {
  GameMath::LoadMathData();
  Enlist("CatapultOperator", GameSide::Player1);
  // Makes the angle signed, so a backward lean stored as 350 reads as -10.
  auto lean = [&] { return DeltaAngle(0, Limb("body").LocalAngle()); };
  character->WeaponLoaded();
  character->SetCharacterAnimationTime(GameMath::maxAimingSwipeDistance);
  Wait(1);
  float drawn = lean();
  EXPECT_GT(drawn, 15);

  character->WeaponShooted();
  Wait(0.2f);
  EXPECT_LT(lean(), -10);
  Wait(1);
  float rest = lean();
  // No load came before this shot, so neither it nor the draw after it may move him.
  character->WeaponShooted();
  character->SetCharacterAnimationTime(GameMath::maxAimingSwipeDistance);
  Wait(0.2f);
  EXPECT_NEAR(lean(), rest, 0.1f) << "there is nothing to shoot or to draw before the next load";
  character->WeaponLoaded();
  Wait(1);
  EXPECT_NEAR(lean(), drawn, 0.1f);
}

TEST_F(Operators, HoldTheDrawnCatapultStillThoughTheFingerIsNot) {
  GameMath::LoadMathData();
  Enlist("CatapultOperator", GameSide::Player1);
  character->WeaponLoaded();
  std::set<float> angles;
  for (int frame = 0; frame < 120; frame++) {
    // The aim shakes by 0.01 from frame to frame. The first 90 frames let the pose settle, and the
    // last 30 must give exactly one angle.
    character->SetCharacterAnimationTime(GameMath::maxAimingSwipeDistance / 2 + (frame % 2 ? 0.01f : 0));
    Wait(1 / 60.0f);
    if (frame >= 90) angles.insert(Limb("body").LocalAngle());
  }
  EXPECT_EQ(angles.size(), 1u);
}

TEST_F(Operators, CheerWhenTheyWinAndThinkOfNothingElse) {
  Enlist("CannonOperator");
  character->VictoryAnim();
  character->SetCharacterAnimationTime(1);
  std::vector<float> seen;
  for (int i = 0; i < 5; i++) {
    Wait(0.1f);
    seen.push_back(Limb("body/L_arm").LocalAngle());
  }
  // Sorting puts the smallest and largest angle at the ends, so their difference is the swing of
  // the arm.
  std::sort(seen.begin(), seen.end());
  EXPECT_GT(seen.back() - seen.front(), 20);
}
