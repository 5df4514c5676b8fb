#include "game/abilities/boosters/defences/GroundDefencePart.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "tests/abilities/SkillUser.h"
#include "tests/player/PlayerTest.h"

class GroundDefences : public PlayerTest {
 protected:
  using Stock = Logic::Global::GroundDefenceManager;
  using Placer = Logic::Global::LevelDefenceManager;

  void SetUp() override {
    PlayerTest::SetUp();
    if (!Stock::instance) Copy(Content::LoadTemplate("Managers/Data/GroundDefenceManager"), managers->transform);
    Wait(0.1f);
  }
  void TearDown() override {
    Destroy(Ref<SceneObject>(Stock::instance->object));
    PlayerTest::TearDown();
  }
  static Ref<Logic::Defence::GroundDefenceBase> Stand(int index, int owned) {
    Stock::instance->SetDefenceCount(index, owned);
    Stock::instance->SetSelectedDefence(0, index);
    Placer::instance->RevertPlayerDefences();
    return Placer::instance->groundDefences.front();
  }
};

TEST_F(GroundDefences, EachKindCostsOneOfTheStockHoweverOftenItBreaks) {
  ASSERT_EQ(Stock::instance->GetDefencesCount(), 9);
  for (int index = 0; index < 9; index++) {
    auto defence = Stand(index, 2);
    defence->DefenceHitted(defence->maxDefenceHP - 1);
    EXPECT_FALSE(defence->IsKilled());
    defence->DefenceHitted(1);
    EXPECT_TRUE(InfoGameplayController::instance->groundDefences.empty());
    Wait(0.2f);
    Placer::instance->ContinueGame();
    EXPECT_TRUE(defence->object.IsActive());
    defence->DefenceHitted(0.1f);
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
  EXPECT_EQ(defence->catapultPartTickDamage, 0);
  defence->DefenceHitted(1e6f);
  EXPECT_EQ(Stock::instance->GetSelectedDefenceIndex(0), NoItem);

  defence->Heal(0.5f);
  defence->DefenceHitted(1e6f);
  EXPECT_FALSE(part->isFrozen);
  Wait(1.6f);
  EXPECT_LT(Distance(Vector2(defence->transform.Position()), place), 0.01f);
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
  EXPECT_NEAR(defence->DefenceHP(), defence->maxDefenceHP - 20, 0.5f);
  slower->DeactivateSkill();
}
