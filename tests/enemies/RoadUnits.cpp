/*
 * Drives road vehicles and the boss tank through a simulated level and checks how they move, fire
 * and fall apart. Bring enlists a unit, spawns it and waits until it is well in view, and the
 * tests then break or freeze parts found by name through Part. Shots reads the level's list of
 * enemy projectiles, and X follows the unit's reference point along the road. Where a loop plays
 * several rounds, each ends by removing or switching off its controller so that the next starts
 * alone.
 */
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/enemies/bosses/castletank/TankBoss.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/mortars/UniversalWeaponDoubleMortar.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortarCover.h"
#include "game/enemies/units/road/EnemyGroundJumpMachine.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class RoadUnits : public EnemyTest {
 protected:
  // Looks the part up by its object's name, so the name must be one that the unit in play has.
  WeaponPart& Part(const std::string& name) {
    return **std::ranges::find(unit->weaponParts, name, [](const auto& part) { return part->Name(); });
  }
  // The plan is optional and stands for a build other than the usual one, as the double mortar
  // test uses it.
  void Bring(const std::string& name, const std::string& plan = "") {
    Enlist(name, plan);
    Spawn();
    ASSERT_TRUE(Within(15, [&] { return unit->IsWeaponInsideCameraView(6); }));
  }
  static size_t Shots() { return InfoGameplayController::instance->enemysProjectiles.size(); }
  float X() { return unit->ReferencePoint()->Position().x; }
};

}  // namespace

TEST_F(RoadUnits, AMortarsShellsComeDownNearTheTower) {
  Bring("Enemy_Ground_Mortar");
  Wait(8);
  Ref<BaseProjectile> shell = NextShot();
  ASSERT_TRUE(shell);
  EXPECT_TRUE(shell->GetIsMortarProjectile());
  // Falling and below -3 together pick the last stretch of the arc, where the place of the shell
  // is close to that of its impact.
  ASSERT_TRUE(Within(4, [&] { return shell->GetBody()->Velocity().y < 0 && shell->transform.Position().y < -3; }));
  EXPECT_NEAR(shell->transform.Position().x, InfoGameplayController::instance->towerPosition->Position().x + 4, 10);
}

TEST_F(RoadUnits, OneThatLeftTheViewGoesAfterFiveSecondsUnlessItIsBack) {
  // The level keeps its own idea of how far the view reaches, so it must be told to work it out
  // again after the camera's size changes.
  auto see = [](float halfHeight) {
    Camera::Main()->size = halfHeight;
    InfoGameplayController::instance->CheckHorizontalExtend();
  };
  // One absence ends just short of five seconds and the other well after, so only the second may
  // cost the unit its life.
  for (float away : {4.9f, 6.5f}) {
    Bring("Enemy_Ground_Boar");
    ASSERT_TRUE(Within(10, [&] { return X() < InfoGameplayController::instance->HorizontalExtendRight() - 8; }));
    // Stopped, the unit can't drive back into the narrow view by itself, and the time away is the
    // one set here.
    unit->Get<Logic::Weapon::GroundWeaponGeneric>()->StopWeaponMoving();
    Wait(1.1f);
    see(2);  // as if it had been pushed out
    Wait(away);
    see(22.5f);
    Wait(1.2f);
    EXPECT_EQ(unit->IsDestroyed(), away > 6) << away;
    controller->object.SetActive(false);
  }
}

TEST_F(RoadUnits, ARobberOnFootReachesTheTowerThoughHisCartIsToMakeRoom) {
  Bring("Enemy_Ground_Marauder");
  Logic::Character::CharacterBase& robber = *unit->weaponCharacters.front();
  // Once he leaves the cart, the robber hangs directly below the controller, which is how the test
  // knows that he is on foot.
  ASSERT_TRUE(Within(20, [&] { return robber.transform.Parent().Get() == &controller->transform; }));
  Wait(1.5f);
  // Orders the cart to a new place as if others needed room. The robber must not take this order
  // for his own.
  controller->StartGroundMoving(0);
  EXPECT_TRUE(Within(15, [&] { return !robber.object.IsActive(); }));
}

TEST_F(RoadUnits, ABarrowTakesItsWheelAlongThoughTheRobberGoesOnOnFoot) {
  Bring("Enemy_Ground_Marauder");
  Logic::Character::CharacterBase& robber = *unit->weaponCharacters.front();
  ASSERT_TRUE(Within(30, [&] { return !robber.object.IsActive(); }));  // he is inside
  // With the robber gone the hull carries nobody, so its loss takes the wheel along, but the unit
  // lives on through him.
  Break(Part("Hull"));
  Wait(0.1f);
  EXPECT_TRUE(Part("FrontWheel").IsDestroyed());
  EXPECT_FALSE(unit->IsDestroyed());
}

TEST_F(RoadUnits, ADoubleMortarFiresTwiceAndBreaksAsOne) {
  Bring("Enemy_Ground_Boar", "Modules/Trials/DoubleMortar");
  ASSERT_TRUE(NextShot());
  // The second barrel follows the first after 0.2 to 0.3 seconds: one shell is listed at 0.2 and
  // two at 0.3.
  Wait(0.2f);
  EXPECT_EQ(Shots(), 1u);
  Wait(0.1f);
  EXPECT_EQ(Shots(), 2u);
  for (const auto& shell : InfoGameplayController::instance->enemysProjectiles)
    EXPECT_FLOAT_EQ(shell->Get<Logic::Projectile::ProjectileDamagesData>()->HitDamageMultiplierRuntime(), 0.25f);
  Break(Part("SecondMortar"));
  Wait(0.1f);
  EXPECT_TRUE(Part("Mortar").IsDestroyed());
}

TEST_F(RoadUnits, ACoveredMortarFiresOnceOnOrderAndAtOnceWithoutItsHatch) {
  Bring("Enemy_Ground_Goliath");
  auto& mortar = *unit->GetBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponMortarCover>();
  mortar.OpenCowerAndShoot();
  Wait(0.9f);
  // The second order comes while the hatch is still opening. By 0.9 + 1.2 = 2.1 seconds after the
  // first order only one shell may be out, so the orders do not add up.
  mortar.OpenCowerAndShoot();
  EXPECT_EQ(Shots(), 0u);
  EXPECT_GT(Part("Cover").Get<HingeJoint>()->Angle(), 70);
  Wait(1.2f);
  EXPECT_EQ(Shots(), 1u);
  EXPECT_FALSE(NextShot());
  Break(Part("Cover"));
  // Without the hatch there is nothing to wait for, and the shell must be there with no time
  // passing.
  mortar.OpenCowerAndShoot();
  EXPECT_EQ(Shots(), 1u);
}

TEST_F(RoadUnits, AHippopotamusWithoutWheelsLiesOnItsTrack) {
  Bring("Enemy_Ground_Goliath");
  Wait(1);
  float height = Part("Hull").transform.Position().y;
  for (const char* wheel : {"FrontWheel", "SecondWheel", "ThirdWheel", "BackWheel"}) Break(Part(wheel));
  Wait(2);
  EXPECT_NEAR(Part("Hull").transform.Position().y, height, 0.5f);
}

TEST_F(RoadUnits, AJumpMachineFrozenInTheAirShattersOnTheGround) {
  Bring("Enemy_Ground_JumpMachine");
  // Waits for the hull to rise above -4, so that the frost catches the machine in the air.
  ASSERT_TRUE(Within(5, [&] { return Part("Hull").transform.Position().y > -4; }));
  // Ten seconds of frost outlast the fall, which must not break it at once but only when it lands.
  Part("Head").Freeze(10);
  Wait(0.1f);
  EXPECT_FALSE(unit->IsDestroyed());
  EXPECT_TRUE(Within(3, [&] { return unit->IsDestroyed(); }));
}

// The thaw sets it going while its magnet lies on the mines, and so never comes to touch them.
TEST_F(RoadUnits, AMinerCarDrivesOnWhateverItsCraneDoesInFrost) {
  // The three delays catch the crane at different points of its work.
  for (float after : {5.7f, 8.3f, 13.1f}) {
    Enlist("Enemy_Ground_MinerCar");
    // Seeded after Enlist and just before Spawn, so that each round draws the same numbers and the
    // delay is the only difference.
    Random::Shared().Seed(7);
    Spawn();
    Wait(after);
    for (const auto& part : unit->weaponParts)
      if (part->Name() == "Magnet") part->Freeze(7);
    // The frost lasts 7 seconds, so the position is taken about 2 seconds after the thaw, and the
    // car must gain more than 3 units from there.
    Wait(9);
    float thawed = unit->weaponParts.front()->transform.Position().x;
    Wait(15);
    EXPECT_LT(unit->weaponParts.front()->transform.Position().x, thawed - 3) << after;
    Destroy(Ref<SceneObject>(controller->object));
  }
}

TEST_F(RoadUnits, TheBossTankStandsWithoutItsDriverUntilItHasNoGunLeft) {
  Bring("TankBoss");
  unit->weaponCharacters[0]->CharacteKilled();
  Wait(1);
  float stop = X();
  // One gun is still left after this, so the tank must stand where it stopped and the commander
  // keep his seat.
  Break(Part("TopCannon"));
  Wait(3);
  EXPECT_NEAR(X(), stop, 0.3f);
  EXPECT_TRUE(unit->weaponCharacters[1]->transform.Parent());
  // This was the last gun. The commander loses his parent at once, and the tank then rolls on past
  // -20 with nobody in it.
  Break(Part("JawCannon"));
  EXPECT_FALSE(unit->weaponCharacters[1]->transform.Parent()) << "the commander jumps off";
  EXPECT_TRUE(Within(20, [&] { return X() < -20; }));
}

TEST_F(RoadUnits, TheBossTankDrivesOnAfterAContinue) {
  Bring("TankBoss");
  unit->GameEnded(false);
  float stop = X();
  Wait(1);
  // Compared exactly and not within a margin, as a halted tank must not creep at all.
  EXPECT_EQ(X(), stop);
  EventManager::continueLevel();
  EXPECT_TRUE(Within(5, [&] { return X() < stop - 2; }));
}

TEST_F(RoadUnits, TheBossTankHasItsTrackBackInItsNextLife) {
  Bring("TankBoss");
  Break(Part("24"));
  ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); }));
  Spawn();
  Wait(6);
  // A link at its usual 5.4 units from the reference point shows that the track was put together
  // again and not left where it fell.
  EXPECT_NEAR(Part("Link5").transform.Position().x - X(), 5.4f, 0.3f);
  EXPECT_LT(X(), InfoGameplayController::instance->HorizontalExtendRight());
}
