/*
 * Checks how the classic island enemies shoot: their rhythm, aim, crew and the seats they throw
 * from. The tests enlist an enemy, spawn it and then step the game with NextShot, which hands over
 * the projectile or null after ten seconds.
 */
#include <set>

#include "game/characters/CharacterBase.h"
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"
#include "game/enemies/units/classic/Enemy_Island_Catapult.h"
#include "tests/enemies/EnemyTest.h"

using ClassicIslands = EnemyTest;

TEST_F(ClassicIslands, TheApeThrowsInPairs) {
  Enlist("Enemy_Island_HandCatapult");
  controller->SetWeaponShootCooldown();
  Spawn();
  // Four shots give three gaps: a short one within the first pair, a long one between the pairs
  // and a short one again.
  std::vector<double> times;
  while (times.size() < 4 && NextShot()) times.push_back(Time::game);
  ASSERT_EQ(times.size(), 4u);
  EXPECT_LT(times[1] - times[0], 2);
  EXPECT_GT(times[2] - times[1], 2.5);
  EXPECT_LT(times[3] - times[2], 2);
}

TEST_F(ClassicIslands, ACatapultKnowsHowHardToThrow) {
  Enlist("Enemy_Island_Catapult");
  Spawn();
  auto& catapult = *controller->Get<Logic::Weapon::Catapult::Enemy_Island_Catapult>();
  // Targets are measured from the seat, so the results do not depend on where the catapult was
  // spawned.
  Vector2 seat = catapult.projectilePositions[0]->Position();
  EXPECT_NEAR(catapult.CalculateAimingAngleToHit(seat + Vector2(-10, 0), 0), 2.28, 0.01);
  EXPECT_NEAR(catapult.CalculateAimingAngleToHit(seat + Vector2(-20, 0), 0), 3.95, 0.02);
  // -1 is the answer for a target that cannot be hit, here one that is almost as high as it is
  // far.
  EXPECT_EQ(catapult.CalculateAimingAngleToHit(seat + Vector2(-10, 9), 0), -1);
}

TEST_F(ClassicIslands, ACannonHoldsFireWhileItsGunnerIsFrozen) {
  Enlist("Enemy_island_culverin");
  Spawn();
  controller->Get<Logic::Weapon::Ballista::Enemy_Island_Cannon>()->weaponCharacters[0]->SetFrozen(12, false);
  // The gunner is frozen for 12 seconds. The first wait ends after 10 without a shot, and the
  // second reaches past the thaw.
  EXPECT_FALSE(NextShot());
  Ref<BaseProjectile> shot = NextShot();
  ASSERT_TRUE(shot);
  // The player stands to the left, so a shot towards him has a negative speed along x.
  EXPECT_LT(shot->GetBody()->Velocity().x, -30);
}

TEST_F(ClassicIslands, MissThePlayersCrewWhenTheyAreToMiss) {
  Enlist("Enemy_island_cannon");  // stands in for the player's weapon, which is all that they measure
  controller->object.SetActive(true);
  Ref<Logic::Character::CharacterBase> gunner = unit->GetAllCharacters().at(0);
  controller->transform.SetPosition({-30.5f, -4});
  InfoGameplayController::instance->towerPosition->SetPosition({-28, -16.6f});
  // The cannon is there as a target, so it is switched off and does not shoot itself.
  unit->SetEnabled(false);
  for (const auto& shape : controller->GetAllBelow<Collider>()) shape->SetEnabled(false);  // or shots would roll to him
  InfoGameplayController::instance->playerCharacters = {gunner};
  Vector2 chest = Vector2(gunner->transform.Position()) + Vector2{0, 2};

  for (const char* name : {"Enemy_island_culverin", "Enemy_island_mortar", "Enemy_Island_Catapult"}) {
    Enlist(name);
    controller->SetWeaponShootCooldown();
    // Indexed by isStupid: 0 counts the hits of those that aim and 1 those of the ones that are to
    // miss.
    int hits[2] = {};
    for (bool isStupid : {false, true}) {
      Spawn(isStupid);
      for (int shot = 0; shot < 100; shot++) {
        Ref<BaseProjectile> ball = NextShot();
        ASSERT_TRUE(ball) << name;
        // A hit is a ball that comes within 3.5 of the chest in the three seconds after it
        // appears; no collision is needed, as the shapes are off.
        hits[isStupid] += Within(3, [&] { return Distance(Vector2(ball->transform.Position()), chest) < 3.5f; });
      }
      controller->object.SetActive(false);
    }
    // With 20 hits by the stupid ones, the others need at least 41 out of 100.
    EXPECT_GT(hits[false], 2 * hits[true]) << name;
  }
}

TEST_F(ClassicIslands, ACatapultThrowsWithEachOfItsSpoons) {
  Enlist("Enemy_Island_Catapult", "Modules/Trials/TwoSpoons");
  Spawn();
  auto& catapult = *controller->Get<Logic::Weapon::Catapult::Enemy_Island_Catapult>();
  std::set<int> throwers;
  for (int shot = 0; shot < 6; shot++) {
    Ref<BaseProjectile> stone = NextShot();
    ASSERT_TRUE(stone);
    auto distance = [&](Ref<Transform> seat) { return Distance(seat->Position(), stone->transform.Position()); };
    auto& seats = catapult.projectilePositions;
    // NextShot returns in the frame in which the stone appears, so the nearest seat is the one
    // that threw it.
    throwers.insert(static_cast<int>(std::ranges::min_element(seats, {}, distance) - seats.begin()));
  }
  EXPECT_EQ(throwers, (std::set{0, 1}));
}
