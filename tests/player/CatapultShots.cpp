/*
 * Plays the catapult by finger in a real level and checks what is thrown, drawn and counted. A
 * test pulls and holds, looks at the stone and the dots, then lets go. The stone has to be fetched
 * before LetGo, since Stone looks on the arm, which a thrown one has left. Loading takes time, so
 * tests that throw repeatedly wait between shots.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/reactions/FireEffectContactsReaction.h"
#include "game/level/statistics/StatisticController.h"
#include "tests/player/PlayerTest.h"

using Logic::Projectile::BaseProjectile;

using Catapult = PlayerTest;

namespace {
class DoubleCatapult : public PlayerTest {
 protected:
  // Runs after PlayerTest's constructor has opened the storage and before SetUp loads the level,
  // which is when the choice has to be there.
  DoubleCatapult() { Saved::SetInt("SelectedWeapon", 3); }
};
}  // namespace

TEST_F(Catapult, ThrowsTheStoneThroughTheDots) {
  for (float pull : {1.0f, 5.0f, 12.0f}) ExpectFlightThroughTheDots(pull, 30);
}

TEST_F(Catapult, ThrowsTheFartherTheMoreItIsPulled) {
  struct {
    float pull;
    // Below a pull of 1 and above 12 the impulse stays the same. Between them it grows evenly: 6.5
    // is halfway, and so is 300 between 100 and 500. The upward part is 0.64 of the forward one
    // throughout.
    Vector2 impulse;
  } throws[] = {{0.3f, {100, 64}}, {1, {100, 64}}, {6.5f, {300.2f, 192.128f}}, {12, {500, 320}}, {15, {500, 320}}};
  for (auto [pull, impulse] : throws) {
    Pull(pull);
    Ref<BaseProjectile> stone = Stone();
    LetGo();
    // The expected speed is a tenth of the impulse.
    EXPECT_NEAR(stone->PreviousFrameVelocity.x, impulse.x / 10, 0.1f) << pull;
    EXPECT_NEAR(stone->PreviousFrameVelocity.y, impulse.y / 10, 0.7f) << pull;
    Wait(2);
  }
}

TEST_F(Catapult, KeepsNoDotsOfAFingerThatLeftItInIce) {
  Pull(6);
  Wait(0.1f);
  // Without dots beforehand, their absence at the end would prove nothing.
  ASSERT_EQ(Dots().size(), 8u);
  Arm().Get<WeaponPart>()->Freeze(3);
  LetGo();
  Wait(0.1f);
  EXPECT_TRUE(Dots().empty());
}

TEST_F(Catapult, DrawsItsArmWithTheFinger) {
  // DeltaAngle gives a signed turn from 0, so angles on both sides of a full circle can be
  // compared.
  float rest = DeltaAngle(0, Arm().LocalAngle());
  Pull(12);
  float drawn = DeltaAngle(0, Arm().LocalAngle());
  // Pull pressed at (-10, 0), so this is a pull of 6, half the one before.
  Input::Move(0, OnScreen({-10, -6}));
  Wait(0.1f);
  float half = DeltaAngle(0, Arm().LocalAngle());
  EXPECT_GT(drawn, half + 20);
  EXPECT_GT(half, rest + 20);

  LetGo();
  Wait(0.15f);
  EXPECT_LT(DeltaAngle(0, Arm().LocalAngle()), rest + 10) << "it strikes forward at once";
  Wait(1);
  EXPECT_NEAR(DeltaAngle(0, Arm().LocalAngle()), rest, 1);
}

TEST_F(Catapult, LoadsTheNextStoneWhileTheFingerWaits) {
  Pull(8);
  LetGo();
  // The second finger comes down while the arm is still empty. It is held throughout, and the
  // stone and dots must appear without a new press.
  Pull(8);
  EXPECT_FALSE(Stone());
  EXPECT_TRUE(Dots().empty());
  Wait(1.5f);
  EXPECT_TRUE(Stone());
  EXPECT_EQ(Dots().size(), 8u);
}

// Not at once: it would break on the same ball, as would the next ones.
TEST_F(Catapult, LoadsAnotherStoneAMomentAfterTheFirstIsBrokenOnItsArm) {
  for (bool isHolding : {true, false}) {
    Pull(8);
    // Takes the stone off the arm without a throw. A held finger sees none after 0.3 seconds and a
    // new one after 0.6; a finger lifted at once finds none to throw.
    Stone()->ReturnToPool();
    if (isHolding) {
      Wait(0.3f);
      EXPECT_FALSE(Stone());
      Wait(0.3f);
    }
    EXPECT_EQ(Stone() != nullptr, isHolding);
    // The count runs on through both rounds, so the difference is compared: 1 with a stone, 0
    // without.
    int shots = Logic::Global::StatisticController::Instance().numberOfShellsInLevel;
    LetGo();
    EXPECT_EQ(Logic::Global::StatisticController::Instance().numberOfShellsInLevel - shots, isHolding)
        << "nothing thrown is no shot";
    Wait(2);
  }
}

TEST_F(Catapult, LeavesTheFingersOfButtonsAlone) {
  // Finger 0 now belongs to a button, so the same finger's pull must load nothing until EndTouch
  // frees it.
  InitController::instance->GuiPressed(0);
  Pull(8);
  EXPECT_FALSE(Stone());
  LetGo();
  InitController::instance->EndTouch();
  Pull(8);
  EXPECT_TRUE(Stone());
}

TEST_F(Catapult, KeepsItsStoneWhenTheFingerIsLost) {
  for (bool isPause : {true, false}) {
    Pull(8);
    if (isPause)
      EventManager::resumeGame();
    else
      Input::Cancel(0);
    Wait(0.1f);
    EXPECT_TRUE(Dots().empty());
    // This release belongs to a pull that was already broken off, so the stone has to stay.
    LetGo();
    ASSERT_TRUE(Stone());

    Pull(3);
    EXPECT_EQ(Dots().size(), 8u) << "the next finger begins its own pull";
    LetGo();
    EXPECT_FALSE(Stone());
    Wait(2);
  }
}

TEST_F(Catapult, IsLostWithItsCrewAndDropsItsStone) {
  Pull(8);
  Ref<BaseProjectile> stone = Stone();
  for (const auto& character : InfoGameplayController::instance->playerCharacters) {
    // Asked before each death, so the level may not end while one of the crew still lives.
    EXPECT_TRUE(display->ends.empty());
    character->CharacteKilled();
  }
  // Exactly one end, and a lost one.
  EXPECT_EQ(display->ends, std::vector{false});
  EXPECT_TRUE(stone->IsLaunched());
  EXPECT_EQ(stone->Side(), GameSide::None);
  EXPECT_EQ(Logic::Global::StatisticController::Instance().AccuracyInLevel(), 0);
  // The finger is still down after the loss; lifting it must do no harm.
  LetGo();
  Wait(1);
}

TEST_F(DoubleCatapult, HitsHarderWithBothStonesEachTime) {
  // The second shot shows that the factor of 3 is set anew and does not pile up to 9.
  for (int shot = 0; shot < 2; shot++) {
    Pull(8);
    std::vector<Ref<BaseProjectile>> stones = Arm().GetAllBelow<BaseProjectile>();
    ASSERT_EQ(stones.size(), 2u);
    LetGo();
    for (const Ref<BaseProjectile>& stone : stones)
      EXPECT_EQ(stone->ContactsDetector->damagesData->HitDamageMultiplierRuntime(), 3);
    Wait(2);
  }
}

TEST_F(DoubleCatapult, IsNoStrongerAgainstItself) {
  Pull(8);
  Ref<BaseProjectile> stone = Stone();
  auto& fire = stone->object.Add<FireEffectContactsReaction>();
  fire.SetDamagePerSecond(2);
  LetGo();
  Logic::Projectile::ProjectileDamagesData& harm = *stone->ContactsDetector->damagesData;
  harm.AllDamageMultipliers.Set(1, 2);  // a booster's
  // The double catapult's 3 times the booster's 2. The fire's own 2 per second becomes 6 by the 3
  // alone.
  EXPECT_EQ(harm.HitDamageMultiplierRuntime(), 6);
  EXPECT_EQ(fire.GetDamagePerSecond(), 6);
  // Changing sides takes the 3 away and leaves the booster's 2. Later changes, even back to a
  // former side, must neither take it away again nor bring it back.
  for (GameSide side : {GameSide::AI, GameSide::Player1, GameSide::AI}) {  // as wind from both sides does
    stone->ChangeLaunchedSide(side);
    EXPECT_EQ(harm.HitDamageMultiplierRuntime(), 2);
    EXPECT_EQ(fire.GetDamagePerSecond(), 2);
  }
}
