/*
 * Plays late boss fights from the arrival of the boss to a chosen stage or its fall. Each test
 * brings in one boss, breaks named parts in a set order, and then reads the stage, the health or
 * the position. The order of the hits matters, because a part may shrug off damage until others
 * are gone. Time passes only inside the waiting helpers, so movement is judged by positions taken
 * before and after them.
 */
#include "game/enemies/bosses/desert/EnemyBossPyramide.h"
#include "game/enemies/bosses/desert/EnemyBossSandFortress.h"
#include "game/enemies/bosses/saws/EnemyBossDigger.h"
#include "game/enemies/bosses/saws/RipperBoss.h"
#include "game/projectiles/shots/FireStream.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/enemies/bosses/BossFight.h"

namespace {

class LateBoss : public BossFight {
 protected:
  using Pyramid = Logic::Weapon::EnemyBossPyramide;
};

}  // namespace

TEST_F(LateBoss, ThePyramidFallsStageByStage) {
  Pyramid& boss = BringIn<Pyramid>("EnemyBossPyramide", 4);
  // Two of the three Outer parts are not enough to leave Stage1; the third one, hit below, brings
  // Stage2.
  Hit({"Hull", "Ward", "Nest1", "Outer1", "Outer2"});
  ASSERT_EQ(boss.Stage(), Pyramid::Stage1);
  Hit({"Outer3"});
  ASSERT_EQ(boss.Stage(), Pyramid::Stage2);

  // Armour breaks by share of damage: 55% of the maximum must cost exactly three plates while the
  // ward still stands.
  boss.OnPartHit(Piece("Ward"), boss.maxArmourHealth * 0.55f);
  EXPECT_EQ(std::ranges::count_if(boss.armourParts, [](const auto& plate) { return plate->IsDestroyed(); }), 3);
  Hit({"Ward"});
  ASSERT_EQ(boss.Stage(), Pyramid::Stage3);

  // 249 and 1 make 250, so the first crystal must light at that sum and not one unit earlier.
  boss.AddChargeAmount(249);
  EXPECT_FALSE(boss.chargingCrystalParts[0]->object.IsActive());
  boss.AddChargeAmount(1);
  EXPECT_TRUE(boss.chargingCrystalParts[0]->object.IsActive());
  Piece("Tomb").SetCurrentHealth(1);
  boss.HealAllParts(1e6f);
  EXPECT_EQ(Piece("Tomb").GetHealth(), Piece("Tomb").componentHealth);

  Hit({"Nest1", "Nest2", "Nest3"});
  EXPECT_FALSE(boss.IsDestroyed());
  Hit({"Tomb"});
  EXPECT_TRUE(boss.IsDestroyed());
}

TEST_F(LateBoss, TheSandFortressRenewsItsCannonsAndLosesItsGeneratorsInOrder) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossSandFortress>("EnemyBossSandFortress", 9);
  // Generator2 is struck while Generator1 still stands, so it must survive, and the head's fall
  // must not end the boss.
  Hit({"Cannon2", "Generator2", "Head"});
  EXPECT_TRUE(Piece("Cannon2").IsDestroyed());
  EXPECT_FALSE(Piece("Generator2").IsDestroyed() || boss.IsDestroyed());
  Wait(boss.cannonRespawnTime + 1.5f);
  EXPECT_TRUE(boss.Weapons()[1]->Enabled() && !boss.Weapons()[1]->IsDestroyed());

  Hit({"Generator1", "Generator2", "Generator3", "Generator4"});
  // The drill moves left, so the old x minus the new one is positive: about 0.7 units in four
  // seconds.
  float x = boss.boer->transform.Position().x;
  Wait(4);
  EXPECT_NEAR(x - boss.boer->transform.Position().x, 0.7f, 0.25f) << "the drill creeps on";
  Hit({"Head"});
  EXPECT_TRUE(boss.IsDestroyed());
}

TEST_F(LateBoss, TheSandFortressLeavesNoFlameInTheAirOnceItsCobraHasFallen) {
  auto& boss = BringIn<Logic::Weapon::EnemyBossSandFortress>("EnemyBossSandFortress", 4);
  auto flames = [] { return FindAll<Logic::Projectile::FireStream>().size(); };
  // Equal limits leave no random spread, and 0.5 seconds is short enough for two flames to
  // overlap.
  boss.stageWeapons.front()->minRechargeTime = boss.stageWeapons.front()->maxRechargeTime = 0.5f;
  ASSERT_TRUE(Within(20, [&] { return flames() > 1; })) << "it breathes again before the last one is out";
  Hit({"Cobra"});
  Wait(3.5f);
  EXPECT_EQ(flames(), 0u);
}

TEST_F(LateBoss, TheDiggerSinksThePlayerUntilItsArmBreaks) {
  BringIn<Logic::Weapon::EnemyBossDigger>("EnemyBossDigger", 0);
  Transform& player = InfoGameplayController::instance->playerWeaponController->transform;
  float height = player.Position().y;
  ASSERT_TRUE(Within(60, [&] { return player.Position().y < height - 1; }));
  Hit({"Cutter"});
  Wait(20);
  // The sinking must have come to rest exactly five units down, even after twenty more seconds.
  EXPECT_NEAR(player.Position().y, height - 5, 0.01f);
}

TEST_F(LateBoss, TheRipperBacksOffFromASwingAtNothingAndStaysAwayWithoutItsSaw) {
  auto& boss = BringIn<Logic::Weapon::RipperBoss>("RipperBoss", 0);
  // One full swing is awaited first: in past the middle, then back beyond 15. Without the saw,
  // twenty seconds must pass with no new approach.
  ASSERT_TRUE(Within(20, [&] { return boss.CurrentPosition().x < 0; }));
  ASSERT_TRUE(Within(20, [&] { return boss.CurrentPosition().x > 15; }));
  Hit({"Saw"});
  EXPECT_FALSE(Within(20, [&] { return boss.CurrentPosition().x < 10; }));
}
