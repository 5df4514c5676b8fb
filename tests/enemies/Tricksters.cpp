/*
 * Stages enemies that react to the player: rams, catapults and a giant that move up, dodge or
 * pace, and a catcher that stops shots. X follows the front part of the enemy along the road.
 * PlayerShoots builds a real shot and announces it to the level, which is what the dodging cart
 * and the catcher answer to. Several tests move an enemy by hand or repeat a round with other
 * values, and the loops that enlist anew destroy the old controller first.
 */
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/enemies/framework/ForsageBase.h"
#include "game/enemies/units/catapults/EnemyGiant.h"
#include "game/enemies/units/catapults/EnemyIslandCatapultWithPedals.h"
#include "game/enemies/units/classic/EnemyIslandCatapultGrid.h"
#include "game/projectiles/bombs/DirtProjectile.h"
#include "runtime/physics/Body.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class Tricksters : public EnemyTest {
 protected:
  float X() const { return controller->weapon->weaponParts.front()->transform.Position().x; }

  // The shot must be put in its pool and set at a muzzle before it can be fired. The level is told
  // last, once the shot is already listed, so that whoever reacts can find it. The list is
  // replaced, not extended, and holds this shot alone.
  Ref<BaseProjectile> PlayerShoots(Vector2 from, Vector2 velocity) {
    auto shot = Copy(Content::LoadTemplate("Projectiles/Stone"))->Get<BaseProjectile>();
    SceneObject& muzzle = SceneObject::Create("Muzzle");
    muzzle.transform.SetPosition(from);
    shot->InitProjectileInPool(projectiles);
    shot->SpawnProjectileAtCatapult(GameSide::Player1, muzzle.transform, 1);
    shot->SetAsAdditional();
    // Shoot takes an impulse, so the wanted velocity is multiplied by the mass: a mass of 2 at a
    // speed of 20 needs 40.
    shot->Shoot(velocity * shot->GetBody()->Mass(), false);
    InfoGameplayController& level = *InfoGameplayController::instance;
    level.projectile = shot->object;
    level.playerProjectiles = {shot};
    level.Shoot();
    return shot;
  }
};

}  // namespace

TEST_F(Tricksters, TheRocketRamWaitsLongerWhenStupidAndThenHurtles) {
  for (bool isStupid : {false, true}) {
    Enlist("Enemy_forsage");
    Spawn(isStupid);
    float stop = InfoGameplayController::instance->HorizontalExtendRight() - 10;
    ASSERT_TRUE(Within(5, [&] { return X() < stop; }));
    // The checks before and after the 0.8 seconds frame the start: between 3.4 and 4.2 seconds
    // after the stop as a rule, and between 4.4 and 5.2 when stupid.
    Wait(isStupid ? 4.4f : 3.4f);
    EXPECT_NEAR(X(), stop, 1);
    Wait(0.8f);
    EXPECT_LT(X(), stop - 20);
    Destroy(Ref<SceneObject>(controller->object));
  }
}

TEST_F(Tricksters, TheRocketRamsJetBurnsOnInItsWreckAndDrivesItAgainInItsNextLife) {
  Enlist("Enemy_forsage");
  Spawn();
  Transform& jet = dynamic_cast<Logic::Weapon::Ram::ForsageBase&>(*controller->weapon).ForsageFire->transform;
  Vector2 place = jet.LocalPosition();
  Wait(2);
  float height = jet.Position().y;
  controller->weapon->DestroyAllWeaponPart();
  // There is no wait before this, so the jet must come down with the wreck in the call itself.
  EXPECT_LT(jet.Position().y, height - 1) << "it hangs in the air";
  Wait(3);
  Spawn();
  // The jet was moved within the ram by the wreck, so its local place and angle must be set back
  // for the new life.
  EXPECT_LT((Vector2(jet.LocalPosition()) - place).Length(), 0.01f);
  EXPECT_NEAR(jet.Angle(), 0, 5);
}

TEST_F(Tricksters, WheeledCatapultsStayAtAStopThatTheyReachInTheirFastStart) {
  for (const char* name : {"Enemy_Ground_Mudslinger", "Enemy_Ground_Sawshark"}) {
    Enlist(name);
    controller->SetWeaponUpgrade(0);
    // Spawned only 5 units before the stop at 15, so that they get there while still in their fast
    // start.
    controller->SpawnWeapon({20, -16});
    controller->StartGroundMoving(15);
    Wait(8);
    EXPECT_NEAR(X(), 15, 4) << name;
    Destroy(Ref<SceneObject>(controller->object));
  }
}

TEST_F(Tricksters, TheGiantPacesTheEnemysHalfOfTheRoad) {
  Enlist("Enemy_Giant");
  Spawn();
  Wait(12);
  // The first 12 seconds are left for the way in, and only then does the range begin to be
  // measured.
  float nearest = X(), farthest = X();
  for (int second = 0; second < 40; second++) {
    Wait(1);
    nearest = std::min(nearest, X());
    farthest = std::max(farthest, X());
  }
  EXPECT_GT(nearest, -1);
  EXPECT_LT(farthest, 32);
  // The sweep must be wider than 8 units, as a giant standing still would also keep within the two
  // limits.
  EXPECT_GT(farthest - nearest, 8);
}

// Whoever follows him onto the road makes him move up, to a place that may lie behind him.
TEST_F(Tricksters, AGiantWhoMovesUpOnHisWayInDoesNotWalkOnThroughTheTower) {
  Enlist("Enemy_Giant");
  Spawn();
  auto& giant = dynamic_cast<Logic::Weapon::Catapult::EnemyGiant&>(*controller->weapon);
  // Shifts the giant so that X becomes 1: from 21, for example, he is moved by 20. The goal of 0
  // is then close to him while he is still coming in.
  giant.charactter->transform.SetPosition(giant.charactter->transform.Position() - Vector3{X() - 1, 0, 0});
  controller->StartGroundMoving(0);
  Wait(20);
  EXPECT_GT(X(), -3);
}

// Once out of his beat, he has his goal on the far side of the player.
TEST_F(Tricksters, BeforeARightHandedPlayerTheGiantWalksAllHisBeatWhenHeHasLeftIt) {
  // Set before the giant is enlisted, so that he is already built for this side of play.
  PlayRightHanded();
  Enlist("Enemy_Giant");
  Spawn();
  Wait(30);
  auto& giant = dynamic_cast<Logic::Weapon::Catapult::EnemyGiant&>(*controller->weapon);
  // Puts X at -2, just outside his beat: from 10 he is moved by 12.
  giant.charactter->transform.SetPosition(giant.charactter->transform.Position() - Vector3{X() + 2, 0, 0});
  float farthest = X();
  for (int second = 0; second < 40; second++) {
    Wait(1);
    farthest = std::max(farthest, X());
  }
  EXPECT_GT(farthest, 23);
}

TEST_F(Tricksters, ThePedalCartDodgesEachShotAndComesBack) {
  using Logic::Weapon::Catapult::StateMove;
  Enlist("Enemy_island_pedal_catapult");
  Spawn();
  auto& cart = dynamic_cast<Logic::Weapon::Catapult::EnemyIslandCatapultWithPedals&>(*controller->weapon);
  // Four rounds show that the cart returns to its place each time and is ready to dodge again.
  for (int dodge = 0; dodge < 4; dodge++) {
    Wait(2);
    // Its place lies 3.3 units before the stop at 15, so X has to be between 10.1 and 13.3.
    EXPECT_NEAR(X(), 15 - 3.3f, 1.6f);
    // Its own shots could meet the player's on the way.
    for (const auto& own : std::exchange(InfoGameplayController::instance->enemysProjectiles, {}))
      if (own) own->ReturnToPool();
    PlayerShoots({-16, 8}, {20, 0});
    ASSERT_TRUE(Within(2, [&] { return X() > 17; })) << dodge;
    // The next shot comes only after the cart has stopped again, since the dodge must be over
    // first.
    ASSERT_TRUE(Within(4, [&] { return cart.stateMove == StateMove::STOP; }));
  }
  EXPECT_TRUE(NextShot());
}

TEST_F(Tricksters, TheCatcherThrowsItsNetOnlyAtAShotHighOrLow) {
  Enlist("Enemy_island_catcher");
  Spawn();
  // Without a shot from the player the catcher has nothing to throw at.
  EXPECT_FALSE(NextShot());
  for (float climb : {30.0f, 0.0f}) {
    PlayerShoots({-30, 0}, {50, climb});
    EXPECT_TRUE(NextShot()) << climb;
    // Leaves time for the catcher to be ready again before the second shot.
    Wait(4);
  }
}

TEST_F(Tricksters, TheCatchersCoilRepelsOneShotAChargeAndNeverTwoRunning) {
  Enlist("Enemy_island_catcher");
  Spawn();
  dynamic_cast<Logic::Weapon::CatapultGrid::EnemyIslandCatapultGrid&>(*controller->weapon).SetupLightningParts(true);
  // Each pair is the pause before a shot and whether the coil turns it back. Half a second is too
  // short to charge, while 2 are enough. The fourth shot passes in spite of its 2.5 seconds,
  // because it follows one that was repelled.
  for (auto [pause, isRepelled] : {std::pair{1.0f, true}, {0.5f, false}, {2.0f, true}, {2.5f, false}, {2.5f, true}}) {
    Wait(pause);
    Ref<BaseProjectile> shot = PlayerShoots({0, 4}, {50, 0});
    Wait(0.17f);
    // The shot was fired to the right, so a speed of zero or less means that it was stopped or
    // thrown back.
    EXPECT_EQ(shot->GetBody()->Velocity().x <= 0, isRepelled) << pause;
    EXPECT_EQ(shot->Side(), GameSide::Player1) << "it would fell its own tower";
    // Takes the shot out of play and off the level's list, so that the next one meets the coil
    // alone.
    shot->object.SetActive(false);
    InfoGameplayController::instance->playerProjectiles.clear();
  }
}

TEST_F(Tricksters, TheParasiteFiresThreeBulletsAVolley) {
  Enlist("Enemy_island_parasite");
  controller->SetWeaponShootCooldown();
  Spawn();
  ASSERT_TRUE(NextShot());
  double start = Time::game;
  ASSERT_TRUE(NextShot() && NextShot());
  // The third bullet comes 0.4 seconds after the first, which makes 0.2 between neighbours.
  EXPECT_NEAR(Time::game - start, 0.4, 0.06);
  ASSERT_TRUE(NextShot());
  // The fourth comes more than 3 seconds after the first, so it opens the next volley.
  EXPECT_GT(Time::game - start, 3);
}

TEST_F(Tricksters, EachClodNearTheCrewHoldsASpotOfTheScreenUntilItReturns) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  Vector2 crew = level.playerCharacters.front()->transform.Position();
  auto splatter = [&](Vector2 place, GameSide side) {
    auto clod = Copy(Content::LoadTemplate("Projectiles/Dirt"))->Get<Logic::Projectile::DirtProjectile>();
    SceneObject& seat = SceneObject::Create("Seat");
    seat.transform.SetPosition(place);
    clod->InitProjectileInPool(projectiles);
    clod->SpawnProjectileAtCatapult(side, seat.transform, 1);
    clod->SetDirtEffect(true);
    // Called twice on purpose: a clod that already holds a spot must not take a second one. Two
    // clods near the crew therefore give 2 entries and not 4.
    clod->SetDirtEffect(true);
    return clod;
  };
  // Neither of these may count: the first is the enemy's but far from the crew, and the second is
  // near but the player's own.
  splatter({30, 0}, GameSide::AI);
  splatter(crew, GameSide::Player1);
  EXPECT_TRUE(level.positionDirtEffect.empty());
  auto first = splatter(crew, GameSide::AI);
  splatter(crew, GameSide::AI);
  ASSERT_EQ(level.positionDirtEffect.size(), 2u);
  EXPECT_NE(level.positionDirtEffect[0], level.positionDirtEffect[1]);
  // Returning one clod frees its own spot and leaves that of the other.
  first->ReturnToPool();
  EXPECT_EQ(level.positionDirtEffect.size(), 1u);
}
