/*
 * Tests two armoured road bosses by breaking their named pieces in a chosen order and checking
 * which modules run, which stage follows and when the boss counts as destroyed. The fixture waits
 * until the hull has driven into range and hands the test the component it asks for. The order of
 * the breaks matters, because the same loss leads to a ram or to the end depending on whether a
 * track is already gone.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/tanks/EnemyBossMobileFortress.h"
#include "game/enemies/bosses/tanks/EnemyBossTank2.h"
#include "game/enemies/modules/cannons/UniversalWeaponMachinegun.h"
#include "game/enemies/modules/melee/UniversalWeaponSaw.h"
#include "runtime/physics/Body.h"
#include "tests/ExpectError.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class RoadBoss : public EnemyTest {
 protected:
  // Uses EXPECT because a method that returns a value cannot contain ASSERT. The 2 seconds after
  // the hull passes x 36 let it drive further in.
  template <class Kind>
  Kind& Meet(const std::string& name) {
    Enlist(name);
    Spawn();
    EXPECT_TRUE(Within(15, [&] { return Piece("Hull").transform.Position().x < 36; }));
    Wait(2);
    return *unit->Get<Kind>();
  }
  WeaponPart& Piece(const std::string& name) { return *unit->transform.Find(name)->Get<WeaponPart>(); }
  // The pause after each break lets the boss react to one loss before the next, so the order of
  // the names counts.
  void BreakAll(std::initializer_list<const char*> names) {
    for (const char* name : names) {
      Break(Piece(name));
      Wait(0.1f);
    }
  }
};

using Logic::Weapon::EnemyBossMobileFortress;
using Logic::Weapon::EnemyBossTank2;
using Logic::Weapon::UniversalWeapon::UniversalWeaponSaw;

}  // namespace

TEST_F(RoadBoss, ChokesWithoutItsPipeAndBaresItsGatlingWithoutItsHead) {
  auto& boss = Meet<EnemyBossTank2>("EnemyBossTank2");
  BreakAll({"Pipe"});
  for (const auto& module : boss.Weapons()) EXPECT_FALSE(module->Enabled());
  Wait(boss.timeToResetExhaustPipe);
  // When the pipe's time is up, the modules come back except the gatling, which waits for the head
  // to break.
  for (const auto& module : boss.Weapons()) EXPECT_EQ(module->Enabled(), module.Get() != boss.gatling.Get());
  BreakAll({"Head"});
  EXPECT_TRUE(boss.gatling->Enabled());
}

// All guns are gone but both tracks are whole, so it rams instead of falling. A track lost during
// the ram then ends it.
TEST_F(RoadBoss, RamsWithoutGunsUntilATrackBreaks) {
  auto& boss = Meet<EnemyBossTank2>("EnemyBossTank2");
  BreakAll({"Head", "Gun", "Barrel", "Pod"});
  EXPECT_EQ(boss.stage, EnemyBossTank2::Stage::Ram);
  EXPECT_TRUE(Within(10, [&] { return boss.CurrentPosition().x < -10; }));
  BreakAll({"BackTrack"});
  EXPECT_TRUE(boss.IsDestroyed());
}

// The same guns as in the ram, but with a track broken first. Three lost guns leave it alive and
// the fourth destroys it, as it can no longer ram.
TEST_F(RoadBoss, FallsWithItsLastGunWhenATrackIsBroken) {
  auto& boss = Meet<EnemyBossTank2>("EnemyBossTank2");
  BreakAll({"FrontTrack", "Head", "Gun", "Barrel"});
  EXPECT_FALSE(boss.IsDestroyed());
  BreakAll({"Pod"});
  EXPECT_TRUE(boss.IsDestroyed());
}

TEST_F(RoadBoss, FortressShedsGateAndRoofAndLosesItsRocketsWithTheirOperator) {
  auto& boss = Meet<EnemyBossMobileFortress>("EnemyBossMobileFortress");
  Piece("Keep").PartHit(nullptr, 10, true, false);
  Wait(0.1f);
  EXPECT_FALSE(Piece("Gate").IsDestroyed());
  // Brings the keep one point under the trigger: with 400 health and a trigger of 100 the hit is
  // 301 and leaves 99. The small hit before it shows that damage alone does not shed the gate.
  Piece("Keep").PartHit(nullptr, Piece("Keep").GetHealth() - boss.endStateTriggerHealth + 1, true, false);
  boss.rocketLauncherOperator->CharacteKilled();
  Wait(0.1f);
  for (const char* name : {"Gate", "Roof", "Launcher"}) EXPECT_TRUE(Piece(name).IsDestroyed()) << name;
  EXPECT_FALSE(boss.IsDestroyed());
}

TEST_F(RoadBoss, FortressFallsOnceItIsUnarmed) {
  auto& boss = Meet<EnemyBossMobileFortress>("EnemyBossMobileFortress");
  BreakAll({"Launcher", "Barrel"});
  EXPECT_FALSE(boss.IsDestroyed());
  BreakAll({"Saw"});
  EXPECT_TRUE(boss.IsDestroyed());
}

TEST_F(RoadBoss, ThrowsItsSawOnceAndOnlyWhenThereIsOne) {
  auto& saw = Meet<UniversalWeaponSaw>("EnemyBossMobileFortress");
  // A name without a matching projectile makes the throw fail. The failure must not mark the saw
  // as thrown, or the proper throw below would be refused.
  std::string name = std::exchange(saw.weaponName, "Nobody");
  ExpectError("no saw to throw");
  saw.Shoot();
  EXPECT_FALSE(saw.IsShooted);

  saw.weaponName = name;
  saw.Shoot();
  saw.Shoot();
  Wait(0.2f);
  auto thrown = FindAll<BaseProjectile>();
  // Other guns may have fired by now, so the rest are dropped before counting. Two calls to Shoot
  // must leave exactly one saw.
  std::erase_if(thrown, [](const auto& shot) { return shot->projectileType != ProjectileType::SawEnemy; });
  ASSERT_EQ(thrown.size(), 1u);
  EXPECT_LT(thrown[0]->GetBody()->Velocity().x, -10);
}
