/*
 * Places one defence at a time and checks its stock, its death and return, its ailments and the
 * habits of mine, saw and mortar. Stand puts a kind into the first slot and has the level manager
 * place it, and the tests then damage, freeze or stop it directly. The stock manager is shared by
 * all of this, so it is made in SetUp when there is none and destroyed in TearDown.
 */
#include "game/abilities/defences/GroundDefenceMortar.h"
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/characters/motion/CharacterRunner.h"
#include "game/core/scenes/InputManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "runtime/animation/Animator.h"
#include "tests/abilities/SkillUser.h"
#include "tests/player/PlayerTest.h"

class GroundDefences : public PlayerTest {
 protected:
  using Stock = Logic::Global::GroundDefenceManager;
  using Placer = Logic::Global::LevelDefenceManager;

  // Indices into the stock's list of kinds; they have to follow that list if its order changes.
  static constexpr int mine = 9, saw = 10, mortar = 11;

  void SetUp() override {
    PlayerTest::SetUp();
    if (!Stock::instance) Copy(Content::LoadTemplate("Managers/Data/GroundDefenceManager"), managers->transform);
    Wait(0.1f);
  }
  void TearDown() override {
    // Removes the stock as well, so that counts and selections do not reach the next test.
    Destroy(Ref<SceneObject>(Stock::instance->object));
    PlayerTest::TearDown();
  }
  // Count and selection must be set before the manager places the defences, since it works from
  // them.
  static Ref<Logic::Defence::GroundDefenceBase> Stand(int index, int owned) {
    Stock::instance->SetDefenceCount(index, owned);
    Stock::instance->SetSelectedDefence(0, index);
    Placer::instance->RevertPlayerDefences();
    return Placer::instance->groundDefences.front();
  }
  // Counts the frames in which the list of flying projectiles has grown, not the projectiles
  // themselves, so it suits weapons that fire one shell at a time.
  static int ShellsWithin(float seconds) {
    int shells = 0;
    auto& flying = InfoGameplayController::instance->playerProjectiles;
    for (int frame = 0; frame < RoundToInt(seconds * 60); frame++) {
      size_t before = flying.size();
      Loop::Frame(1 / 60.0f);
      shells += flying.size() > before;
    }
    return shells;
  }
};

TEST_F(GroundDefences, EachKindCostsOneOfTheStockHoweverOftenItBreaks) {
  ASSERT_GT(Stock::instance->GetDefencesCount(), 0);
  for (int index = 0; index < Stock::instance->GetDefencesCount(); index++) {
    auto defence = Stand(index, 2);
    // Leaves a single point of health, which the next hit takes exactly.
    defence->DefenceHitted(defence->maxDefenceHP - 1);
    EXPECT_FALSE(defence->IsKilled());
    defence->DefenceHitted(1);
    Wait(0.4f);  // a mine goes only after its blast
    EXPECT_TRUE(InfoGameplayController::instance->groundDefences.empty());
    // A continue stands the defence up again without charging the stock. A hit of 0.1 is then
    // enough to kill it, so it comes back with next to no health, and of the two owned one is
    // still left after both deaths.
    Placer::instance->ContinueGame();
    EXPECT_TRUE(defence->object.IsActive());
    defence->DefenceHitted(0.1f);
    Wait(0.4f);
    EXPECT_TRUE(defence->IsKilled());
    EXPECT_EQ(Stock::instance->GetDefenceCount(index), 1);
  }
}

TEST_F(GroundDefences, ARevivedOneSlidesBackImmuneAndRidOfFrostAndAcid) {
  auto defence = Stand(0, 1);
  auto part = defence->defenceParts.front();
  Vector2 place = defence->transform.Position();
  part->SetFrozen(10);
  part->SetAcid(10, 1);
  // Frost stops the defence from doing harm while it lasts.
  EXPECT_EQ(defence->catapultPartTickDamage, 0);
  defence->DefenceHitted(1e6f);
  EXPECT_EQ(Stock::instance->GetSelectedDefenceIndex(0), NoItem);

  defence->Heal(0.5f);
  // Comes while the defence is still sliding back, and must do nothing; otherwise it would be dead
  // again.
  defence->DefenceHitted(1e6f);
  EXPECT_FALSE(part->isFrozen);
  Wait(1.6f);
  EXPECT_LT(Distance(Vector2(defence->transform.Position()), place), 0.01f);
  // Two seconds at 10 a second take 20 from the half that the heal gave. Any acid left from before
  // the death would take more.
  part->SetAcid(2, 10);
  Wait(3);
  EXPECT_NEAR(defence->DefenceHP(), defence->maxDefenceHP / 2 - 20, 0.5f);
}

TEST_F(GroundDefences, AcidKeepsItsRealPaceInSlowMotion) {
  auto defence = Stand(0, 1);
  auto slower = SkillUser::Use("TimeSlower", nullptr, {{SkillUpgradeTarget::Duration, "", 10}});
  Wait(0.5f);
  defence->defenceParts.front()->SetAcid(2, 10);
  Wait(2.2f);
  EXPECT_EQ(Time::scale, 0.5f);
  // The whole 20 must be gone after 2.2 s. At the halved pace of the game only about 11 would be.
  EXPECT_NEAR(defence->DefenceHP(), defence->maxDefenceHP - 20, 0.5f);
  slower->DeactivateSkill();
}

TEST_F(GroundDefences, AMineGoesAfterItsBlastUnlessItWasStoppedOrRestored) {
  auto defence = Stand(mine, 3);
  defence->DefenceHitted(1);
  EXPECT_FALSE(defence->IsKilled());
  EXPECT_FALSE(defence->defenceParts.front()->object.IsActive());
  // Comes between the hit and the end of the blast, so the pending death has to be called off; a
  // second later the mine must still stand.
  defence->Restore();
  Wait(1);
  EXPECT_TRUE(defence->defenceParts.front()->object.IsActive());

  // Once stopped, a mine has no blast to wait for and is dead at once.
  defence->StopWorking();
  defence->DefenceDestroyed();
  EXPECT_TRUE(defence->IsKilled());
}

TEST_F(GroundDefences, ASawRestsAfterItsBudgetAndGetsOnlyOneNewOne) {
  auto defence = Stand(saw, 1);
  // Each step reports the current damage as done and lets 0.05 s pass. Nine steps of 50 make 450
  // and leave the saw at work; the tenth reaches 500 and drops it to 0.5. It still rests 2.8 s
  // after that and is back at 50 by 3.2 s.
  auto grind = [&](int steps) {
    for (int step = 0; step < steps; step++, Wait(0.05f)) defence->CausedDamage(defence->catapultPartTickDamage);
    return defence->catapultPartTickDamage;
  };
  EXPECT_EQ(grind(9), 50);
  EXPECT_EQ(grind(1), 0.5f);
  EXPECT_EQ(grind(55), 0.5f);
  EXPECT_EQ(grind(8), 50);
  EXPECT_EQ(grind(20), 0.5f);

  defence->defenceParts.front()->SetFrozen(4);
  Wait(3.5f);
  EXPECT_EQ(defence->catapultPartTickDamage, 0);
  Wait(1);
  EXPECT_EQ(defence->catapultPartTickDamage, 50);
}

TEST_F(GroundDefences, AMortarFiresOnlyWhileThePlayerMayAndItIsNeitherFrozenNorStopped) {
  auto defence = Stand(mortar, 1);
  InputManager& input = InputManager::Instance();
  input.SetIsInputActive(true);
  // One shell about every five seconds, so two fit into 10.2 s.
  EXPECT_EQ(ShellsWithin(10.2f), 2);
  input.SetIsInputActive(false);
  EXPECT_EQ(ShellsWithin(6), 0);
  defence->defenceParts.front()->SetFrozen(6);
  input.SetIsInputActive(true);
  EXPECT_EQ(ShellsWithin(6), 0);
  EXPECT_EQ(ShellsWithin(5.2f), 1);
  defence->StopWorking();
  // Switching the input off and on is what sets a waiting mortar going, but it must not wake one
  // that was stopped.
  input.SetIsInputActive(false);
  input.SetIsInputActive(true);
  EXPECT_EQ(ShellsWithin(6), 0);
}

TEST_F(GroundDefences, AMortarmanWhoFellOrFledIsBackAtHisPostAfterARestore) {
  auto defence = Stand(mortar, 1)->Get<Logic::Part::GroundDefenceMortar>();
  SceneObject& man = defence->mortarOperatorRunner->object;
  Transform& head = *man.transform.Find("body/head");
  Vector2 post = head.Position();
  // In the first round the man falls near his post, in the second he runs more than ten units
  // away. Either way he is gone after 4.5 s, and a restore has to bring him back whole, with the
  // firing interval begun anew.
  for (bool flees : {false, true}) {
    if (flees) defence->MarkUnavailable();
    defence->DefenceDestroyed();
    Wait(1.5f);
    EXPECT_GT(Distance(Vector2(head.Position()), post), flees ? 10 : 1);
    Wait(3);
    EXPECT_FALSE(man.IsActive());
    defence->Restore();
    Wait(0.5f);
    EXPECT_TRUE(man.IsActive());
    EXPECT_LT(Distance(Vector2(head.Position()), post), 0.3f);
    EXPECT_EQ(ShellsWithin(4.7f), 1);
  }
}

TEST_F(GroundDefences, AMortarsShellClearsItsOwnWallAndComesDownInTheFarHalf) {
  Stand(mortar, 1);
  InfoGameplayController& level = *InfoGameplayController::instance;
  // Waits a little over five seconds, one firing interval, and stops at the first shell so that
  // its flight can be timed.
  for (int frame = 0; frame < 310 && level.playerProjectiles.empty(); frame++) Loop::Frame(1 / 60.0f);
  ASSERT_EQ(level.playerProjectiles.size(), 1u);
  auto shell = level.playerProjectiles.front();
  Wait(2);
  EXPECT_TRUE(shell->IsLaunched());
  EXPECT_GT(shell->transform.Position().x, -5);
}
