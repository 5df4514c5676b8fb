/*
 * Plays enemy soldiers through the game's own loop and checks their aim, their shooting rhythm and
 * how they recover when frost, death, a broken wheel or a dance interrupts them. Most cases enlist
 * a unit by name, spawn it and then wait for shots with NextShot or poll a condition with Within,
 * so the order Enlist, Spawn, NextShot matters. Two cases do without a unit: the bare ballistic
 * calculation and a soldier assembled by hand from the older components.
 */
#include "game/characters/aiming/EnemyAimingD.h"
#include "game/characters/aiming/EnemyArcherDoubleArrow.h"
#include "game/characters/aiming/EnemySpearmanAiming.h"
#include "game/characters/aiming/Single_Archer.h"
#include "game/characters/legacy/E_criticalPoint.h"
#include "game/characters/legacy/E_dead.h"
#include "game/characters/legacy/EnemyDestroyer.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/units/soldiers/EnemyIslandBatteryArcher.h"
#include "tests/enemies/EnemyTest.h"

using namespace Logic::Character;

class Soldiers : public EnemyTest {
 protected:
  // Needs a spawned unit: the cast throws if the weapon carries no characters, and front() must
  // not meet an empty list.
  CharacterBase& First() { return *dynamic_cast<ICharacterInWeapon&>(*controller->weapon).GetAllCharacters().front(); }
};

TEST(BallisticAim, FindsASpeedForEveryTarget) {
  BallisticAim aim;
  aim.SetLine({0, 0}, {-10, 0});
  aim.angle = -25;
  // The floor of 1 keeps the squared flight time positive. Here it also sets the result: ten units
  // sideways in one second at 25 degrees take a speed of 10 / cos 25° = 11.03, negative because
  // the shot goes left.
  aim.Solve(std::max(aim.SquaredFlightTime(), 1.0f));
  EXPECT_NEAR(aim.power, -11.03f, 0.01f);
  aim.SetLine({0, 0}, {-10, 40});
  // The angle is still -25 from above. Over ten units such a line climbs only about 4.7, far below
  // 40, so the same speed as before is expected instead of an invalid root.
  aim.SolveWhereReachable();
  EXPECT_NEAR(aim.power, -11.03f, 0.01f) << "too high to be reached";
}

TEST_F(Soldiers, ShotsComeNearThePlayersStickman) {
  for (const char* name : {"Enemy_island_archer", "Enemy_island_spearman", "Enemy_island_battery_archer",
                           "Enemy_island_crossbowman", "Enemy_island_musket"}) {
    Enlist(name);
    Spawn();
    Vector2 target = *BallisticAim::PickPlayerTarget();
    float nearest = 1000;
    for (int tries = 0; tries < 3; tries++) {
      Ref<BaseProjectile> shot = NextShot();
      ASSERT_TRUE(shot) << name;
      // The result is ignored on purpose: the poll only samples the distance while the shot flies.
      // The reference can become empty on the way, hence the check before each use.
      Within(3, [&] {
        if (shot && shot->IsLaunched())
          nearest = std::min(nearest, (Vector2(shot->transform.Position()) - target).Length());
        return !shot || !shot->IsLaunched();
      });
    }
    // If no shot was ever seen in flight, nearest is still 1000 and this fails.
    EXPECT_LT(nearest, 4.5f) << name;
    controller->object.SetActive(false);
  }
}

TEST_F(Soldiers, AnArcherShootsAgainAfterFrost) {
  Enlist("Enemy_island_archer");
  Spawn();
  ASSERT_TRUE(NextShot());
  for (float after : {0.1f, 2.0f}) {  // as he lowers his bow, and as he waits
    Wait(after);
    First().SetFrozen(1, false);
    ASSERT_TRUE(NextShot());
  }
}

TEST_F(Soldiers, AnArrowThatReturnedEarlyIsNotCalledBackFromItsNextFlight) {
  Enlist("Enemy_island_archer");
  auto arrow = projectiles->GetSpecialProjectileFromAiPool("Enemy_island_archer");
  Ref<Transform> hand = SceneObject::Create("Hand").transform;
  arrow->SpawnProjectileAtCatapult(GameSide::AI, hand, 1);
  arrow->Shoot({0, -40}, true);
  // Shot straight down, the arrow gets stuck, and from then on it must do no damage.
  ASSERT_TRUE(Within(2, [&] { return arrow->IsStuck; }));
  EXPECT_EQ(arrow->GetProjectileDefaultDamage(), 0);
  arrow->ReturnToPool();
  arrow->SpawnProjectileAtCatapult(GameSide::AI, hand, 1);
  // Gives a recall left over from the first flight time to fall due; it would put the arrow back
  // into the pool in the middle of its second use.
  Wait(6);
  EXPECT_FALSE(arrow->IsInPool());
}

TEST_F(Soldiers, ABatteryWithoutItsWheelStaysOpenAndShootsOn) {
  Enlist("Enemy_island_battery_archer");
  Spawn();
  auto& battery = dynamic_cast<EnemyIslandBatteryArcher&>(*controller->weapon);
  ASSERT_TRUE(NextShot());
  EXPECT_TRUE(Within(4, [&] { return battery.archers.back()->IsShieldPartExists(); })) << "it closes after a volley";
  Break(*battery.steer);
  EXPECT_TRUE(First().IsEscaping());
  ASSERT_TRUE(NextShot());
  // Long enough for the shields to close as they did after the first volley; with the wheel gone
  // they must stay open.
  Wait(3);
  for (const auto& archer : battery.archers) EXPECT_FALSE(archer->IsShieldPartExists());
}

TEST_F(Soldiers, ABatterysArchersPauseBeforeEachVolleyButTheFirst) {
  Enlist("Enemy_island_battery_archer");
  Spawn();
  EnemyArcherDoubleArrow& archer = *dynamic_cast<EnemyIslandBatteryArcher&>(*controller->weapon).archers.front();
  for (bool isFirst : {true, false, false}) {
    ASSERT_TRUE(Within(15, [&] { return archer.isShootingProcess; }));
    float pause = 0;
    ASSERT_TRUE(Within(5, [&] {
      // The value is noted only while the process runs, so after the poll it holds the last one
      // seen before the volley ended.
      if (archer.isShootingProcess) pause = archer.time_between_shots;
      return !archer.isShootingProcess;
    }));
    // One comparison serves both cases: the first volley must have a pause of at most 0.4, the
    // later ones a longer one.
    EXPECT_EQ(pause > 0.4f, !isFirst);
  }
}

TEST_F(Soldiers, ASpearmansNewLifeDoesNotBeginInThePauseOfTheLastOne) {
  Enlist("Enemy_island_spearman");
  Spawn();
  ASSERT_TRUE(NextShot());
  First().CharacteKilled();
  Wait(10);
  Spawn();
  EXPECT_GT(First().GetBelow<EnemySpearmanAiming>()->time_between_shots, 3);
}

// Whichever part of their volley the dance cuts short.
TEST_F(Soldiers, ABatteryThatDancedWithItsBowsHalfDrawnShootsOn) {
  Enlist("Enemy_island_battery_archer");
  Spawn();
  auto& battery = dynamic_cast<EnemyIslandBatteryArcher&>(*controller->weapon);
  // Three moments after the start of a volley, so that the dance interrupts it at different
  // stages.
  for (float drawn : {0.05f, 0.25f, 0.5f}) {
    ASSERT_TRUE(Within(12, [&] { return battery.archers.back()->isShootingProcess; })) << drawn;
    Wait(drawn);
    for (const auto& man : battery.characters) man->BeginCharacterForcedAnim(CharacterAnimType::Dancing, "Dance_1");
    Wait(2);
    for (const auto& man : battery.characters) man->StopCharacterForcedAnim(CharacterAnimType::Dancing);
    for (const auto& archer : battery.archers)
      EXPECT_TRUE(Within(3, [&] { return !archer->isShootingProcess; })) << drawn;
  }
}

TEST_F(Soldiers, OneOfTheOlderBuildDiesOfAnyHit) {
  SceneObject& soldier = SceneObject::Create("Soldier");
  E_hp& health = soldier.Add<E_hp>();
  health.e_dead = soldier.Add<E_dead>();
  health.e_dead->body_rgd = soldier.Add<Body>();
  // Starts out kinematic so that the change to dynamic at the end can only come from the death.
  health.e_dead->body_rgd->SetKind(BodyKind::Kinematic);
  E_criticalPoint& head = SceneObject::Create("head", soldier.transform).Add<E_criticalPoint>();
  head.hp = health;
  head.TakeHit(nullptr, 0, 0, 1);
  EXPECT_TRUE(health.isDead);
  EXPECT_FALSE(health.e_dead->is_headshoted) << "too weak for that";
  EXPECT_EQ(health.e_dead->body_rgd->Kind(), BodyKind::Dynamic);
}
