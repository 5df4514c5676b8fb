#include "game/characters/CharacterBase.h"
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"
#include "game/enemies/units/classic/Enemy_Island_Catapult.h"
#include "tests/enemies/EnemyTest.h"

using ClassicIslands = EnemyTest;

TEST_F(ClassicIslands, TheApeThrowsInPairs) {
  Enlist("Enemy_Island_HandCatapult");
  controller->SetWeaponShootCooldown();
  Spawn();
  std::vector<double> times;
  while (times.size() < 4 && NextShot()) times.push_back(Time::game);
  ASSERT_EQ(times.size(), 4u);
  EXPECT_LT(times[1] - times[0], 2);
  EXPECT_GT(times[2] - times[1], 4);
  EXPECT_LT(times[3] - times[2], 2);
}

TEST_F(ClassicIslands, ACatapultKnowsHowHardToThrow) {
  Enlist("Enemy_Island_Catapult");
  Spawn();
  auto& catapult = *controller->Get<Logic::Weapon::Catapult::Enemy_Island_Catapult>();
  Vector2 seat = catapult.projectilePositions[0]->Position();
  EXPECT_NEAR(catapult.CalculateAimingAngleToHit(seat + Vector2(-10, 0), 0), 2.28, 0.01);
  EXPECT_NEAR(catapult.CalculateAimingAngleToHit(seat + Vector2(-20, 0), 0), 3.95, 0.02);
  EXPECT_EQ(catapult.CalculateAimingAngleToHit(seat + Vector2(-10, 9), 0), -1);
}

TEST_F(ClassicIslands, ACannonHoldsFireWhileItsGunnerIsFrozen) {
  Enlist("Enemy_island_culverin");
  Spawn();
  controller->Get<Logic::Weapon::Ballista::Enemy_Island_Cannon>()->weaponCharacters[0]->SetFrozen(12, false);
  EXPECT_FALSE(NextShot());
  Ref<BaseProjectile> shot = NextShot();
  ASSERT_TRUE(shot);
  EXPECT_LT(shot->GetBody()->Velocity().x, -30);
}
