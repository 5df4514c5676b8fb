/*
 * Follows a stickman from his last hit point through the fall to his reuse. Tests kill him by
 * hits, by the loss of his weapon or directly, then check that his unit hears of it once, that his
 * joints hold and that he clears away. Resetting him must restore pose and health and call off
 * what his death had set going.
 */
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/characters/Crew.h"

using LifeAndDeath = CrewTest;

TEST_F(LifeAndDeath, EndsWithTheLastHitPoint) {
  Enlist("CannonOperator");
  // Leaves 0.1 of his 100 points, so the 0.2 that follows is enough to kill him.
  character->CharacterHit(99.9f);
  EXPECT_FALSE(character->IsKilled());
  EXPECT_EQ(InfoGameplayController::instance->aliveEnemyCharacters.size(), 1u);
  character->CharacterHit(0.2f);
  EXPECT_TRUE(character->IsKilled());
  // Neither a hit on a dead man nor the loss of his weapon may report him again.
  character->CharacterHit(50);
  character->CatapultDestroyed(true);
  EXPECT_EQ(unit->deaths, 1) << "his unit hears of it once";
  EXPECT_TRUE(InfoGameplayController::instance->aliveEnemyCharacters.empty());
}

TEST_F(LifeAndDeath, NobodyIsHurtBeforeHisUnitIsInView) {
  Enlist("CannonOperator");
  // With this part set and IsCanDamge not yet true, even a hit of 500 is to be ignored.
  unit->partForCheckWeaponCanGetDamage = unit->object.Add<SimpleWeaponPart>();
  character->CharacterHit(500);
  EXPECT_FALSE(character->IsKilled());
  unit->IsCanDamge = true;
  character->CharacterHit(500);
  EXPECT_TRUE(character->IsKilled());
}

TEST_F(LifeAndDeath, TheDeadFallInOnePiece) {
  for (std::string stickman : {"CannonOperator", "CatapultOperator"}) {
    Enlist(stickman);
    Wait(0.1f);
    float height = Limb("body/head").Position().y;
    character->CharacteKilled();
    Wait(1);
    // The dead leave their unit, so they no longer move or vanish with it.
    EXPECT_FALSE(character->transform.Parent());
    EXPECT_LT(Limb("body/head").Position().y, height - 5);
    for (const Ref<CharacterPart>& part : character->GetAllBelow<CharacterPart>()) {
      Ref<HingeJoint> joint = part->Get<HingeJoint>();
      if (!joint) continue;
      // Both anchors are one point as long as the hinge holds; a gap between them means that the
      // limb was torn off.
      EXPECT_LT(Distance(joint->WorldAnchor(), joint->WorldConnectedAnchor()), 0.1f) << part->Name();
    }
  }
}

// The rock of an island that appeared around a fallen man tore him, and he hung from it for seconds.
TEST_F(LifeAndDeath, TheFallenMakeRoomForANewIsland) {
  // A derived type is needed only to make ClearSpawnPlace callable from here.
  struct AnyLevel : Logic::Global::LevelLogic {
    using LevelLogic::ClearSpawnPlace;
  };
  CapsuleCollider& room = SceneObject::Create("Island").Add<CapsuleCollider>();
  room.SetSize({18, 14});
  Enlist("CannonOperator");
  auto isCleared = [&] {
    // The place is taken from the body at each call, because he falls between the calls and would
    // otherwise be outside the room.
    AnyLevel::ClearSpawnPlace(room, Limb("body").Position());
    Wait(0.1f);
    return !character->object.IsActive();
  };
  Wait(0.1f);
  EXPECT_FALSE(isCleared()) << "he lives";
  character->CharacteKilled();
  EXPECT_TRUE(isCleared());
}

TEST_F(LifeAndDeath, AReusedStickmanStandsAsANewOne) {
  Enlist("CannonOperator");
  Wait(0.1f);
  // Gives two entries for each part, its position and then its angle and width packed into a
  // vector, so that one distance check covers them all.
  auto pose = [&] {
    std::vector<Vector3> places;
    for (const Ref<CharacterPart>& part : character->GetAllBelow<CharacterPart>()) {
      places.push_back(part->transform.Position());
      places.push_back({part->transform.Angle(), part->transform.WorldScale().x, 0});
    }
    return places;
  };
  std::vector<Vector3> before = pose();
  for (float rest : {0.4f, 8.0f}) {  // while he still falls, and when he is long gone
    character->CharacterHit(200);
    Wait(rest);
    EXPECT_EQ(character->object.IsActive(), rest < 3);
    // The reset runs with the unit inactive, in the same order in which Enlist first set him up.
    unit->object.SetActive(false);
    character->ResetCharacter();
    unit->object.SetActive(true);
    Wait(0.1f);
    std::vector<Vector3> after = pose();
    // Stops the test here if the counts differ, as the loop below indexes both lists by the size
    // of one.
    ASSERT_EQ(after.size(), before.size());
    for (size_t i = 0; i < after.size(); i++) EXPECT_LT(Distance(after[i], before[i]), 1e-3f) << i;
    EXPECT_EQ(character->StickmanHP(), 100);
    Wait(6);
    EXPECT_TRUE(character->object.IsActive()) << "the clearing of the dead one is off";
  }
}

TEST_F(LifeAndDeath, WhoLosesHisWeaponJumpsOrDies) {
  // Only the first case jumps: the same man dies at once if it is a ground weapon, and so does the
  // player's catapult operator.
  struct {
    const char* stickman;
    GameSide side;
    bool isGroundWeapon, jumps;
  } cases[] = {{"CannonOperator", GameSide::AI, false, true},
               {"CannonOperator", GameSide::AI, true, false},
               {"CatapultOperator", GameSide::Player1, false, false}};
  for (auto [stickman, side, isGroundWeapon, jumps] : cases) {
    Enlist(stickman, side);
    character->CatapultDestroyed(isGroundWeapon);
    EXPECT_EQ(character->IsKilled(), !jumps);
    Wait(0.3f);
    EXPECT_EQ(character->IsEscaping(), jumps);
    Wait(1);
    EXPECT_TRUE(character->IsKilled()) << "a jump ends in a fall";
    // He started at x 11, the unit's 10 plus his own 1, so he must have gone to the right.
    EXPECT_GT(character->Body()->transform.Position().x, 11);
    EXPECT_EQ(unit->deaths, 1);
  }
}

TEST_F(LifeAndDeath, DebrisHurtsByHalfItsSpeed) {
  Enlist("CannonOperator");
  SceneObject& plank = SceneObject::Create("Plank");
  plank.SetTag("DestroyedCatapultPart");
  // The plank starts 6 to the left of him and covers that in 0.3 s at speed 20, well within the
  // wait. Half of 20 is the 10 points he loses.
  plank.transform.SetPosition({5, 7, 0});
  plank.Add<BoxCollider>();
  Body& body = plank.Add<Body>();
  body.SetGravityScale(0);
  body.SetVelocity({20, 0});
  Wait(0.5f);
  EXPECT_NEAR(character->StickmanHP(), 90, 0.1f);
}
