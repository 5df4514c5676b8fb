/*
 * Drives tank platforms over generated or straight ground and checks their track, motors, joints
 * and armour. Build sets up a platform with all modules at one level and connects the pedals,
 * through which the tests steer; the physics then needs some frames before a result can be read. A
 * negative motor speed drives to the right, a positive one to the left.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "game/modes/tank/player/drive/TankModeTankTrackPart.h"
#include "game/modes/tank/player/looks/TankModeTankPlatformReskinner.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Armour.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Suspension.h"
#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/EdgeCollider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "tests/terrain/TerrainTest.h"

namespace {
// A platform without a weapon, and a driver at its pedals.
class TankDriving : public TerrainTest {
 protected:
  using Driver = DefaultTankMoverUserInputEvents;

  // Creation without a weapon must be allowed before Initialize, which here gets none. The centre
  // of mass is then set by hand, and the pedals join at priority 0, so an input with a higher one
  // overrules them.
  void Build(int level, Vector2 place = {20, 0.2f}, const std::string& name = "Ram") {
    tank = Copy(Content::LoadTemplate("Tank/Platforms/" + name), place, {})->Get<TankModeTankFacade>();
    UpgradesData upgrades;
    for (const auto& module : tank->Data()->modules) upgrades.tankModulesUpgrade[module->uid] = level;
    tank->AllowCreationWithoutWeapon = true;
    tank->Initialize(nullptr, nullptr, nullptr, upgrades);
    tank->MainCaterpillarPart()->GetRigidbody()->SetCenterOfMass({0, -1.68f});
    Controller().AddInputController(pedals, 0);
  }
  // The road crosses height 0 at x = 20, where the tanks are built. With a slope of 0.4 it runs
  // from (-180, -80) to (220, 80).
  static void LayRoad(float slope) {
    SceneObject& road = SceneObject::Create("Road");
    road.SetTag("Ground");
    road.SetLayer(Layers::Number("Ground"));
    road.Add<EdgeCollider>().SetPoints({{-180, -200 * slope}, {220, 200 * slope}});
  }
  TankModeTankMoverController& Controller() { return tank->Mover()->MoverController(); }
  float MotorSpeed() const { return tank->Mover()->Wheels()[0]->motor.speed; }
  Ref<SceneObject> Part(const std::string& name) const { return tank->transform.Find(name)->object; }

  // Whether the closed line through the pins of the track goes round every wheel's middle.
  bool IsTrackOn() const {
    // The links must come in their order along the track, as each is compared with the next.
    auto links = tank->GetAllBelow<TankModeTankTrackPart>();
    return std::ranges::all_of(tank->Mover()->Wheels(), [&](const Ref<WheelJoint>& wheel) {
      auto angleTo = [&](size_t i) {
        // The remainder leads from the last pin back to the first and so closes the line.
        return (links[i % links.size()]->Get<HingeJoint>()->WorldAnchor() - wheel->ConnectedBody()->Position()).Angle();
      };
      float turn = 0;
      // Each step is the shorter way round, between -180 and 180 degrees. Around a wheel inside
      // the line the steps add up to 360 either way, and for a wheel outside they cancel to 0, so
      // 180 tells the two apart.
      for (size_t i = 0; i < links.size(); i++) turn += DeltaAngle(angleTo(i), angleTo(i + 1));
      return std::fabs(turn) > 180;
    });
  }

  Ref<TankModeTankFacade> tank;
  std::shared_ptr<Driver> pedals = std::make_shared<Driver>();
};

TEST_F(TankDriving, CrossesMountainsWithItsTrackOnAndThenStandsStill) {
  terrain->blocks_total = 40;
  ChangeNoise("Mountains", 4, 40);
  terrain->ForceGeneration();
  for (int level : {1, 5}) {
    SCOPED_TRACE(level);
    Build(level, {20, 10});
    // The tank is built above the ground and needs this time to drop and settle.
    Frames(90);
    pedals->MoveRight();
    float steepest = 0;
    for (int frame = 0; frame < 60 * 25; frame++) {
      Frames(1);
      ASSERT_TRUE(IsTrackOn()) << frame;
      // DeltaAngle turns an angle such as 350 into -10, so a slight tilt backward does not count
      // as a steep one.
      steepest = std::max(steepest, std::fabs(DeltaAngle(0, Part("Chassis")->transform.Angle())));
    }
    EXPECT_GT(tank->Center().x, 300);
    EXPECT_LT(steepest, 45);
    pedals->EmergencyStopMoving();
    Frames(180);
    Vector2 rest = tank->Center();
    for (int frame = 0; frame < 120; frame++) {
      Vector2 before = tank->Center();
      Frames(1);
      // The limit for a single frame finds jerks. A steady creep just below it could still add up
      // to 1.2 over 120 frames, so the whole way is limited to 0.2 as well.
      ASSERT_LT(Distance(tank->Center(), before), 0.01f);
    }
    EXPECT_LT(Distance(tank->Center(), rest), 0.2f);
    // The next tank starts at the same place and must not land on this one.
    Destroy(tank->object);
  }
}

TEST_F(TankDriving, BothPedalsHoldItOnASlope) {
  LayRoad(0.4f);
  Build(1, {20, 4});
  Frames(90);
  pedals->MoveRight();
  Frames(60);
  // From here the tank must neither climb nor roll back, although its motor still turns to the
  // right.
  pedals->Slip();
  Frames(30);
  float held = tank->Center().x;
  Frames(180);
  EXPECT_NEAR(tank->Center().x, held, 0.1f);
  EXPECT_LT(MotorSpeed(), 0);
  pedals->MoveRight();
  Frames(120);
  EXPECT_GT(tank->Center().x, held + 10);
}

TEST_F(TankDriving, HearsOnlyTheHighestPriority) {
  Build(1);
  pedals->MoveRight();
  // The new input starts with what the pedals want at this moment, and from then on goes its own
  // way.
  auto script = Controller().CombineCurrentInputsToNewInput();
  EXPECT_TRUE(script->WantMoveRight());
  Controller().AddInputController(script, TankModeTankMoverController::GeneralLevelLogic);
  script->MoveLeft();
  Frames(2);
  EXPECT_GT(MotorSpeed(), 0);
  // The pedals were never released, so their wish to go right counts again as soon as the script
  // is gone.
  Controller().RemoveInputController(script);
  Frames(2);
  EXPECT_LT(MotorSpeed(), 0);
  tank->OnWeaponDestroyed();
  Frames(1);
  EXPECT_EQ(MotorSpeed(), 0);
}

TEST_F(TankDriving, CoastsBeforeItTurnsRound) {
  Build(1);
  pedals->MoveRight();
  Frames(60);
  float full = MotorSpeed();
  pedals->SlowMoveLeft();
  // After five frames the motor still turns to the right, but slower than at full speed; the
  // change of direction comes within the next 40.
  Frames(5);
  EXPECT_LT(MotorSpeed(), 0);
  EXPECT_GT(MotorSpeed(), full);
  Frames(40);
  EXPECT_GT(MotorSpeed(), 0);
}

TEST_F(TankDriving, TradesItsSpringsForAWeldAtTheThirdLevel) {
  Build(2, {}, "Boar");
  EXPECT_TRUE(Part("Hull")->Get<SpringJoint>()->Enabled());
  tank->Reskinner()->Reskin(2);
  Ref<Sprite> sprung = Part("Strut 1")->Get<SpriteRenderer>()->sprite;
  // From level 3 on the hull is held by a fixed joint. The spring joint has to go off at the same
  // time, and the visible spring with it.
  tank->Reskinner()->Reskin(3);
  EXPECT_NE(Part("Strut 1")->Get<SpriteRenderer>()->sprite, sprung);
  EXPECT_FALSE(Part("Hull")->Get<SpringJoint>()->Enabled());
  EXPECT_TRUE(Part("Hull")->Get<FixedJoint>()->Enabled());
  EXPECT_FALSE(Part("Chassis/Spring 1")->IsActive());
  tank->Reskinner()->Reskin(0);
  EXPECT_FALSE(Part("Prow")->Get<SpriteRenderer>()->sprite);
}

TEST_F(TankDriving, ArmourSoftensTheHitsOfOneFrame) {
  Build(1);
  auto armour = tank->Platform()->FirstModule<TankModeTankModule_Armour>();
  WeaponPart& hull = *Part("Hull")->Get<WeaponPart>();
  for (int hit = 0; hit < 3; hit++) {
    // The handler writes its answer into the arguments, so each hit gets fresh ones. The hull
    // refuses the damage because the armour takes it.
    Logic::Part::DamageValidationArgs args(nullptr, 100);
    hull.DamageValidation.Invoke(hull, args);
    EXPECT_FALSE(args.DamageAllowed());
  }
  Frames(1);
  // Three hits of 100 in one frame cost 241.4 and not 300. The health is read one frame later,
  // when they have been settled.
  EXPECT_NEAR(armour->CurrentHealth(), 1000 - 241.4f, 0.1f);
}

TEST(RamTables, RiseEvenlyWithTheLevel) {
  auto second = RamDamageHandlerExtensions::GetDefaultSettings(4, 100, 10, 0.5f, 2)[0].Damage()[2].List();
  EXPECT_TRUE(second[0].convertSpeedInDamage);
  // Entry 2 of 4 levels has half of the full values: 0.25 of 0.5, and 5 of 10 below.
  EXPECT_EQ(second[0].selfDamageScaler, 0.25f);
  EXPECT_EQ(second[1].Value() * second[1].targetDamageScaler, 5);
  // With no levels there is nothing to spread the values over.
  EXPECT_THROW(RamDamageHandlerExtensions::GetDefaultSettings(0, 1, 1, 1, 1), std::invalid_argument);
}
}  // namespace
