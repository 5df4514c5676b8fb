/*
 * Checks what a present does when the player hits it and when it is left to lie. SetUp fixes both
 * probability tables before Initialize and Spawn, so the outcome does not hang on chance. Repairs
 * are counted through a static listener on a global event, which TearDown takes off again before
 * the base class cleans up.
 */
#include "game/level/bonuses/SantaPresent.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class SantaPresents : public EnemyTest {
 protected:
  // It can only heal, or send its rocket.
  void SetUp() override {
    EnemyTest::SetUp();
    present = Copy(Content::LoadTemplate("AdditionalItems/Present"))->Get<Logic::Additional::SantaPresent>();
    // The comparison's bool becomes the probability: 1 for HealTower and 0 for the other boons.
    for (auto& boon : present->positiveEffectProbabilities)
      boon.probability = boon.effectType == Logic::Additional::PositiveEffects::HealTower;
    present->negativeEffectProbabilities.back().probability = 0;
    present->Initialize(projectiles);
    InfoGameplayController::instance->playerWeaponController = nullptr;
    heals = 0;
    // The handler is static and has no fixture instance, so its count is static too and SetUp must
    // zero it for each test.
    EventManager::RepairTowerPart.Add(&OnHealed);
    present->Spawn({20, -10, 0});
  }
  void TearDown() override {
    EventManager::RepairTowerPart.Remove(&OnHealed);
    EnemyTest::TearDown();
  }
  static void OnHealed(float) { heals++; }

  static inline int heals;
  Ref<Logic::Additional::SantaPresent> present;
};

}  // namespace

TEST_F(SantaPresents, AHitGivesOneBoonAndStopsTheFuse) {
  Wait(3);
  present->OnPlayerHitToPresent();
  // The second hit must add no second repair.
  present->OnPlayerHitToPresent();
  EXPECT_EQ(heals, 1);
  EXPECT_FALSE(NextShot());
}

TEST_F(SantaPresents, LeftLyingWithoutASpawnerItSendsItsRocket) {
  Ref<BaseProjectile> rocket = NextShot();
  ASSERT_TRUE(rocket);
  EXPECT_EQ(rocket->Side(), GameSide::AI);
  EXPECT_FALSE(present->object.IsActive());
  EXPECT_EQ(heals, 0);
}

TEST_F(SantaPresents, TheRocketThatItGivesStaysThePlayersInFlight) {
  for (auto& boon : present->positiveEffectProbabilities)
    boon.probability = boon.effectType == Logic::Additional::PositiveEffects::Rocket;
  present->OnPlayerHitToPresent();
  Wait(0.2f);  // on its way by then, and no longer only thrown out
  auto rockets = FindAll<Logic::Projectile::SelfDirectedRocketProjectile>();
  ASSERT_EQ(rockets.size(), 1);
  EXPECT_EQ(rockets.front()->Side(), GameSide::Player1);
}
