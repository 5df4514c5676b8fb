/*
 * Plays whole boss templates on the field and checks how they enter, lose parts, end and come
 * back. A test brings a boss in by name, destroys or freezes parts found by name, lets game time
 * pass, and then looks at positions, part states and shots. Entrances are counted through a
 * handler on the boss event, which the fixture adds and removes around each test. Where several
 * bosses run in one test, the last one is deactivated before the next is enlisted, so they do not
 * share the field.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/part/BossPart.h"
#include "game/enemies/bosses/fortresses/BossCastle.h"
#include "game/enemies/bosses/santa/SantaDeerRocket.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/enemies/bosses/worm/DrillWormBoss.h"
#include "game/enemies/units/pieces/FixedJointAttached.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

// The list of entrances is static because the handler is a plain function without an object. It
// therefore outlives a test and has to be cleared in SetUp.
class CastleBoss : public EnemyTest {
 protected:
  void SetUp() override {
    EnemyTest::SetUp();
    entrances.clear();
    EventManager::bossHideffect.Add(&OnShown);
  }
  // The handler comes off before the base class tears down; left in place, it would be added a
  // second time by the next SetUp.
  void TearDown() override {
    EventManager::bossHideffect.Remove(&OnShown);
    EnemyTest::TearDown();
  }

  // With seconds at 0 the boss has just been spawned, which lets a test watch the entrance itself.
  // Larger values skip past it.
  void BringIn(const std::string& name, float seconds) {
    Enlist(name);
    Spawn();
    Wait(seconds);
  }
  // Breaks the parts again at each poll, since one pass need not get through a boss whose plates
  // take the blow for what lies behind them. It stops when the controller's object has gone
  // inactive, and only then spawns the same object again.
  void NextLife() {
    Within(20, [this] {
      for (const Ref<WeaponPart>& part : controller->weapon->weaponParts) Break(*part);
      return !controller->object.IsActive();
    });
    Spawn();
  }
  // By its name, or by that of its parent and its own.
  WeaponPart& Part(const std::string& name) {
    // The first match wins. In a train several wagons have a Hull, so a bare name would find
    // whichever is listed first, and Keep/Hull picks out one. A part without a parent can match by
    // its own name alone.
    for (const Ref<WeaponPart>& part : controller->weapon->weaponParts)
      if (Ref<Transform> above = part->transform.Parent();
          part->Name() == name || (above && above->Name() + "/" + part->Name() == name))
        return *part;
    throw std::runtime_error("no part " + name);
  }
  // Destroys the parts outright instead of damaging them, so neither health nor plates in front
  // matter.
  void Shoot(std::initializer_list<const char*> names) {
    for (const char* name : names) Part(name).PartDestroyed(false);
  }
  Vector2 Place(const std::string& name) { return Part(name).transform.Position(); }
  bool IsLost() { return controller->weapon->IsDestroyed(); }
  static void OnShown(int kind) { entrances.push_back(kind); }

  static inline std::vector<int> entrances;
};

}  // namespace

// Comparing the whole list, not just its first entry, also catches a second announcement. The 40
// seconds leave time for one to turn up. The worm reports kind 2, the others kind 0.
TEST_F(CastleBoss, EachAnnouncesOnceThatItHasCome) {
  for (std::string name : {"RobotBoss", "TrainBoss", "BossCastle", "RectangleBoss", "DrillWormBoss"}) {
    entrances.clear();
    BringIn(name, 40);
    EXPECT_EQ(entrances, std::vector<int>{name == "DrillWormBoss" ? 2 : 0}) << name;
    controller->object.SetActive(false);
  }
}

// Losing the shin must take the foot below it along. The position is read after 6 seconds, when
// the robot has come to rest, and five shots later the hull may have shifted by 1 at most. With
// Gun already gone, the two cannons are its last weapons.
TEST_F(CastleBoss, RobotWithoutALegStandsAndFiresAndEndsWithItsLastGun) {
  BringIn("RobotBoss", 12);
  Shoot({"NearShin", "Gun"});
  EXPECT_TRUE(Part("NearFoot").IsDestroyed());
  Wait(6);
  float x = Place("Hull").x;
  for (int volley = 0; volley < 5; volley++) EXPECT_TRUE(NextShot());
  EXPECT_NEAR(Place("Hull").x, x, 1);
  Shoot({"TopCannon", "BottomCannon"});
  EXPECT_TRUE(Within(0.1f, [&] { return IsLost(); }));
}

// The hull must sink by more than 6, and the fall costs it the Gun, yet another weapon still
// fires. In the next life it has to be back at its old height and to have walked in past x 32.
TEST_F(CastleBoss, RobotWithoutFeetFallsAndFiresOnAndWalksInItsNextLife) {
  BringIn("RobotBoss", 12);
  float height = Place("Hull").y;
  Shoot({"NearFoot", "FarFoot"});
  Wait(2);
  EXPECT_LT(Place("Hull").y, height - 6);
  EXPECT_TRUE(Part("Gun").IsDestroyed());
  EXPECT_TRUE(NextShot());
  NextLife();
  Wait(12);
  EXPECT_NEAR(Place("Hull").y, height, 1);
  EXPECT_LT(Place("Hull").x, 32);
}

// The two frosts overlap. The first runs from 0 to 3 seconds and the second from 1 to 4. The
// position is taken at 1.5 and compared at 3.5, when the first foot has thawed and the second has
// not, so the end of one frost must not release the other.
TEST_F(CastleBoss, RobotWalksOnAfterOneFrostOnTopOfAnother) {
  BringIn("RobotBoss", 12);
  Part("NearFoot").Freeze(3);
  Wait(1);
  Part("FarFoot").Freeze(3);
  Wait(0.5f);
  float x = Place("Hull").x;
  Wait(2);
  EXPECT_NEAR(Place("Hull").x, x, 1);
  EXPECT_TRUE(Within(15, [&] { return std::fabs(Place("Hull").x - x) > 2; }));
}

// The volleys go on without him, and may end meanwhile.
TEST_F(CastleBoss, RobotWalksOnOnceItsPilotThaws) {
  BringIn("RobotBoss", 12);
  const auto& pilot = dynamic_cast<ICharacterInWeapon&>(*controller->weapon).GetAllCharacters().front();
  pilot->SetFrozen(15, true);
  // Just past the 15 seconds of frost, so the distance is measured from a thawed pilot.
  Wait(15.1f);
  float x = Place("Hull").x;
  EXPECT_TRUE(Within(15, [&] { return std::fabs(Place("Hull").x - x) > 2; }));
}

// Two blows aimed at the inner plates must leave both whole. The hull is then destroyed directly,
// past the plates, and all three must go with it. In TankBoss the part that serves as hull is
// named 24.
TEST_F(CastleBoss, WearsPlatesThatComeOffOneByOneAndNeverOutliveTheHull) {
  for (const auto& [name, hull] :
       {std::pair{"TankBoss", "24"}, {"LuxuryBoss", "Hull"}, {"PortalBoss", "Hull"}, {"RobotBoss", "Hull"}}) {
    SCOPED_TRACE(name);
    BringIn(name, 14);
    Break(Part("Slab2"));
    Break(Part("Slab3"));
    EXPECT_FALSE(Part("Slab2").IsDestroyed() || Part("Slab3").IsDestroyed()) << "a blast reaches the outer one alone";
    Shoot({hull});
    Wait(0.5f);
    for (const char* slab : {"Slab1", "Slab2", "Slab3"}) EXPECT_TRUE(Part(slab).IsDestroyed()) << slab;
    controller->object.SetActive(false);
  }
}

// Follows the queue from the front. Tender starts beyond x 40 and must come up to about 29 once
// Keep is gone, and Caboose does the same once Engine is gone. The last wagon still counts as the
// boss until its two wheels are shot off.
TEST_F(CastleBoss, TrainBringsOnAWagonForEachThatDropsOut) {
  BringIn("TrainBoss", 10);
  EXPECT_LT(Place("Keep/Hull").x, 32);
  EXPECT_GT(Place("Tender/Hull").x, 40);
  float engine = Place("Engine/Hull").x;
  Shoot({"Keep/Hull"});
  Wait(8);
  EXPECT_NEAR(Place("Engine/Hull").x, engine, 2) << "the front one keeps its place, but for the blast";
  EXPECT_NEAR(Place("Tender/Hull").x, 29, 3);
  Shoot({"Engine/Hull"});
  Wait(8);
  EXPECT_NEAR(Place("Caboose/Hull").x, 29, 3);
  Shoot({"Tender/Hull"});
  Wait(2);
  EXPECT_FALSE(IsLost());
  Shoot({"Caboose/FrontWheel", "Caboose/BackWheel"});
  EXPECT_TRUE(Within(3, [] { return kills == 1; }));
}

// Takes away what holds the wagon one thing at a time: its gun, its coupling, then the engine in
// front. Only after the third may it run through to the far side, past x -15.
TEST_F(CastleBoss, DisarmedWagonChargesOnlyWhenItsWayIsFree) {
  BringIn("TrainBoss", 10);
  float x = Place("Keep/Hull").x;
  Shoot({"Keep/Tower"});
  Wait(3);
  EXPECT_NEAR(Place("Keep/Hull").x, x, 1) << "it is coupled";
  Shoot({"Keep/Coupling"});
  Wait(3);
  EXPECT_NEAR(Place("Keep/Hull").x, x, 3) << "it only rolls up to the engine";
  Shoot({"Engine/Hull"});
  EXPECT_TRUE(Within(10, [&] { return Place("Keep/Hull").x < -15; }));
}

// Four charges are left after the ordinary hit, so the piercing one has several to take at once.
// The count may end below zero, hence the comparison with at most 0.
TEST_F(CastleBoss, CastleSpendsEveryChargeOnAPiercingHit) {
  BringIn("BossCastle", 8);
  auto castle = controller->GetBelow<Logic::Weapon::BossCastle>();
  castle->ShieldDefenceHitted(false);
  EXPECT_EQ(castle->ChargesLeft(), 4);
  castle->ShieldDefenceHitted(true);
  EXPECT_LE(castle->ChargesLeft(), 0);
  EXPECT_FALSE(castle->IsInvulnerability);
}

// With Hall gone, Loft must sink by about 4.2. After the respawn the height alone would not prove
// the joint is right, so the test also checks that Loft is attached to Hall again.
TEST_F(CastleBoss, CastleSettlesWhenAStoreyIsGoneAndStandsTallInItsNextLife) {
  BringIn("BossCastle", 8);
  float height = Place("Loft").y;
  Shoot({"Hall"});
  Wait(2);
  EXPECT_NEAR(Place("Loft").y, height - 4.2f, 1);
  NextLife();
  Wait(8);
  EXPECT_NEAR(Place("Loft").y, height, 0.5f);
  EXPECT_EQ(Part("Loft").Get<FixedJointAttached>()->currentAttachedObject.Get(), &Part("Hall"));
}

// Losing the spoons is not enough to end it within 25 seconds. With the Mace gone as well it must
// finish, and do so on the left, beyond x -12.
TEST_F(CastleBoss, WormTakesItsLastPathWithoutTailAndSpoons) {
  BringIn("DrillWormBoss", 8);
  Shoot({"LeftSpoon", "RightSpoon"});
  EXPECT_FALSE(Within(25, [&] { return IsLost(); }));
  Shoot({"Mace"});
  EXPECT_TRUE(Within(25, [&] { return IsLost(); }));
  EXPECT_LT(Place("Hull").x, -12);
}

// The 15 seconds let it go below before the check that it stays under -16 for 10 more. After the
// continue it must rise above -10 within 5.
TEST_F(CastleBoss, WormComesBackAfterAContinue) {
  BringIn("DrillWormBoss", 8);
  auto worm = controller->GetBelow<Logic::Weapon::DrillWormBoss>();
  worm->GameEnded(false);
  Wait(15);
  EXPECT_FALSE(Within(10, [&] { return Place("Hull").y > -16; }));
  worm->GameContinued();
  EXPECT_TRUE(Within(5, [&] { return Place("Hull").y > -10; }));
}

// The player has no input until it is announced.
TEST_F(CastleBoss, AnEntranceEndsInEveryLife) {
  for (auto [name, kind] : std::map<std::string, int>{
           {"BossFiveStages", 1}, {"LuxuryBoss", 0}, {"PortalBoss", 0}, {"HelicopterBoss", 1}, {"SantaBoss", 1}}) {
    // Cleared per boss and not per life, so the list must hold the same kind twice, once for each
    // life.
    entrances.clear();
    BringIn(name, 8);
    NextLife();
    Wait(8);
    EXPECT_EQ(entrances, (std::vector<int>{kind, kind})) << name;
    controller->object.SetActive(false);
  }
}

// The barrel is shot as soon as the engine's hull crosses the right edge, while the entrance is
// still running. The boss must still come on and announce itself exactly once.
TEST_F(CastleBoss, EngineDisarmedAheadOfItsTrainIsFollowedIntoView) {
  BringIn("TrainBoss", 0);
  float edge = InfoGameplayController::instance->HorizontalExtendRight();
  ASSERT_TRUE(Within(5, [&] { return Place("Engine/Hull").x < edge; }));
  Shoot({"Cannon/Barrel"});
  Wait(15);
  // The braces make a list with one entry of kind 0, not an empty list.
  EXPECT_EQ(entrances, std::vector{0});
}

// Frost breaks what the edge still hides in part.
TEST_F(CastleBoss, EntranceEndsWithoutThePartThatComesFirst) {
  // The part that decides when the boss can be hurt is destroyed while it is no more than 1.5
  // beyond the edge and nothing has been announced. The entrance must then end by some other part,
  // once, and the boss must be open to damage.
  for (std::string name :
       {"CityBoss", "EnemyBossBigBallist", "EnemyBossTrojanHorse", "HelicopterBoss", "LuxuryBoss", "PortalBoss"}) {
    entrances.clear();
    BringIn(name, 0);
    WeaponPart& first = *controller->partForCheckWeaponCanGetDamage;
    float edge = InfoGameplayController::instance->HorizontalExtendRight();
    ASSERT_TRUE(Within(9, [&] { return first.transform.Position().x < edge + 1.5f; })) << name;
    ASSERT_TRUE(entrances.empty()) << name;
    first.PartDestroyed(false);
    Wait(6);
    EXPECT_EQ(entrances.size(), 1) << name;
    EXPECT_TRUE(controller->weapon->IsCanDamge) << name;
    controller->object.SetActive(false);
  }
}

// No time passes between the fall and the check, so the announcement has to come from
// WeaponDestroyed itself.
TEST_F(CastleBoss, OneThatFallsBeforeItIsSeenEndsItsEntrance) {
  SceneObject::Create("Entrance").Add<BlockInputWhenBossArrived>();
  entrances.clear();
  BringIn("BossCastle", 0);
  EventManager::bossShowEffect(0);
  controller->weapon->WeaponDestroyed();
  EXPECT_EQ(entrances, std::vector{0});
}

// Spawned by hand instead of through BringIn, because the upgrade has to be set before the spawn.
// Losing stage 2 lowers stage 3 by 5 and leaves the hull where it was. Losing stage 3 must not
// start the charge while stage 1 stands; losing stage 1 must.
TEST_F(CastleBoss, TotemClosesTheGapOfAFloorAndChargesWithoutAny) {
  Enlist("BossFiveStages");
  controller->SetWeaponUpgrade(2);
  controller->SpawnWeapon({48, -16});
  controller->StartGroundMoving(0);
  Wait(8);
  auto boss = controller->weapon->Get<Logic::Weapon::BossFiveStages>();
  const auto& stages = boss->bossStagesList;
  float gap = Place("Hull").y, top = stages[3]->stageMainParts[0]->transform.Position().y;
  stages[2]->DestroyMainStage(nullptr);
  ASSERT_TRUE(Within(4, [&] { return !stages[3]->IsJointRedirecting(); }));
  EXPECT_EQ(boss->GetActiveStages(), (std::vector{stages[0], stages[1], stages[3]}));
  EXPECT_NEAR(stages[3]->stageMainParts[0]->transform.Position().y, top - 5, 0.5f);
  EXPECT_NEAR(Place("Hull").y, gap, 0.5f);
  stages[3]->DestroyMainStage(nullptr);
  EXPECT_FALSE(stages[0]->IsCharging());
  stages[1]->DestroyMainStage(nullptr);
  EXPECT_TRUE(Within(20, [&] { return Place("Hull").x < 0; }));
}

// The line lies 13 inside the right edge of the view. Without its three weapons the coach drives
// on past x 10, and destroying the chest ends it at once, tail included.
TEST_F(CastleBoss, CoachHoldsItsLineUntilItIsDisarmedAndEndsWithItsChest) {
  BringIn("LuxuryBoss", 12);
  EXPECT_NEAR(Place("Hull").x, InfoGameplayController::instance->HorizontalExtendRight() - 13, 1);
  Shoot({"Barrel", "Gun", "Hatch"});
  EXPECT_TRUE(Within(10, [&] { return Place("Hull").x < 10; }));
  Shoot({"Chest"});
  EXPECT_TRUE(IsLost());
  EXPECT_TRUE(Part("Tail").IsDestroyed());
}

TEST_F(CastleBoss, GargoyleTakesItsUnitsWithIt) {
  BringIn("PortalBoss", 0);
  auto& enemies = InfoGameplayController::instance->enemys;
  ASSERT_TRUE(Within(30, [&] { return !enemies.empty(); }));
  // Held before the shot, so the check does not depend on what the list contains afterwards.
  Ref<Logic::Weapon::WeaponGeneric> sent = enemies.back()->weapon;
  Shoot({"Hull"});
  EXPECT_TRUE(sent->IsDestroyed());
}

// With two wheels driving on it fell on its back, where nothing reached it.
TEST_F(CastleBoss, GargoyleStandsAsLongAsOneWheelIsFrozen) {
  // Reads the first wheel while the third is frozen, which shows that frost on one wheel stops the
  // motor of another.
  auto motor = [&] { return Part("Wheel1").Get<WheelJoint>()->motor.speed; };
  BringIn("PortalBoss", 1);
  EXPECT_NE(motor(), 0);
  Part("Wheel3").Freeze(2);
  Wait(0.1f);
  EXPECT_EQ(motor(), 0);
  Wait(2.5f);
  EXPECT_NE(motor(), 0);
}

TEST_F(CastleBoss, WhaleStopsOnlyForItsMainRotors) {
  // Ends as soon as the hull has moved by more than 0.2, so a false result uses up the full 3
  // seconds. That is why one more second of waiting below covers the 4 seconds of frost on the
  // rotor.
  auto moves = [&] {
    Vector2 before = Place("Hull");
    return Within(3, [&] { return (Place("Hull") - before).Length() > 0.2f; });
  };
  BringIn("HelicopterBoss", 4);
  Shoot({"MiddleFan"});
  EXPECT_TRUE(moves());
  Part("Rotor").Freeze(4);
  EXPECT_FALSE(moves());
  Wait(1);
  EXPECT_TRUE(moves());
  Shoot({"LowRotor"});
  Wait(0.1f);
  EXPECT_FALSE(moves());
}

// The same character object is looked at in both lives. The next life must revive him and also
// give him a parent again, since a man left loose would not move with the boss.
TEST_F(CastleBoss, WhaleLosesHimWhoStandsOnItsTailWithIt) {
  BringIn("HelicopterBoss", 4);
  auto cranker = controller->transform.Find("Unit/BackCranker")->Get<Logic::Character::CharacterBase>();
  Shoot({"Tail"});
  EXPECT_TRUE(cranker->IsKilled());
  NextLife();
  EXPECT_FALSE(cranker->IsKilled());
  EXPECT_TRUE(cranker->transform.Parent());
}

// The first shaft may release its own deer and not the second. With both gone the height is
// sampled once a second for 15 seconds, and in the next life the first deer is again 14 ahead of
// the hull.
TEST_F(CastleBoss, SleighLosesADeerWithEachShaftAndThenRoams) {
  auto flies = [&](const char* deer) { return Part(deer).Get<Logic::Projectile::SantaDeerRocket>()->isFlyToTower; };
  BringIn("SantaBoss", 5);
  Shoot({"Shaft1"});
  Wait(0.2f);
  EXPECT_TRUE(flies("Deer1"));
  EXPECT_FALSE(flies("Deer2"));
  Shoot({"Shaft2"});
  Wait(25);
  for (int second = 0; second < 15; second++, Wait(1))
    EXPECT_LT(Place("Hull").y, 23) << "it leaves over the top no more";
  NextLife();
  Wait(5);
  EXPECT_NEAR(Place("Hull").x - Place("Deer1").x, 14, 1);
}

// Two outcomes are allowed when a support goes. In the first group the part left over must at once
// be drawn touching the hull; in the second it must be destroyed together with what carried it.
TEST_F(CastleBoss, NothingHangsInTheAirOnceThePartBelowOrBeforeItIsGone) {
  auto drawn = [&](const char* name) { return Part(name).Get<SpriteRenderer>()->Bounds(); };
  for (auto [boss, lost, left] :
       std::initializer_list<std::array<const char*, 3>>{{"LuxuryBoss", "Cover", "Barrel"},
                                                         {"FlySawBoss", "Thorax", "Mast"},
                                                         {"EnemyBossTankSherman", "Turret", "Mortar"},
                                                         {"EnemyBossLightCruiser", "Bridge", "ShieldGenerator"}}) {
    BringIn(boss, 4);
    Shoot({lost});
    EXPECT_TRUE(drawn(left).Overlaps(drawn("Hull"))) << boss;
    controller->object.SetActive(false);
  }
  for (auto [boss, lost, falling] : std::initializer_list<std::array<const char*, 3>>{
           {"SantaBoss", "Head", "Barrel"}, {"EnemyBossHindenburg", "Mortar", "Cover"}}) {
    BringIn(boss, 4);
    Shoot({lost});
    EXPECT_TRUE(Part(falling).IsDestroyed()) << boss;
    controller->object.SetActive(false);
  }
}

// Even a hit of 100000 must not count. The ride still ends as lost, but with the hull whole, so
// the loss comes from the passage and not from damage.
TEST_F(CastleBoss, PassingSleighIsUnhurtAndGoneAfterOneRide) {
  BringIn("DemoSantaBoss", 5);
  Part("Hull").PartHit(nullptr, 1e5f, false, false);
  EXPECT_FALSE(IsLost());
  EXPECT_TRUE(Within(15, [&] { return IsLost(); }));
  EXPECT_FALSE(Part("Hull").IsDestroyed());
}
