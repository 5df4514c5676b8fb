/*
 * Checks enemies that hide, shield themselves, run or jump, and what counts as their loss. Bring
 * spawns one and returns its weapon as the type a test needs, and the test then harms it by Break,
 * PartHit or Freeze, or reports a collision by hand. Within waits for a condition and, under
 * EXPECT_FALSE, shows that it stays unmet for the whole time. Tests that spawn again use the same
 * weapon and controller to see that a new life starts afresh.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/units/classic/EnemyIslandGhost.h"
#include "game/enemies/units/flying/EnemyHelicopterShield.h"
#include "game/enemies/units/ground/EnemyKamikaze.h"
#include "game/enemies/units/island/EnemyIslandMRLS.h"
#include "game/enemies/units/soldiers/EnemySkeletonArcher.h"
#include "game/level/LevelLogic.h"
#include "game/level/bonuses/GoldenTreasure.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/GameBounds.h"
#include "game/projectiles/rolling/RollingStoneProjectile.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class Skirmishers : public EnemyTest {
 protected:
  template <class Kind>
  Kind& Bring(const std::string& name) {
    Enlist(name);
    Spawn();
    return dynamic_cast<Kind&>(*controller->weapon);
  }
};

}  // namespace

TEST_F(Skirmishers, TheHelicoptersShieldComesBackUntilItsGeneratorIsLost) {
  auto& helicopter = Bring<Logic::Weapon::EnemyHelicopterShield>("Enemy_Helicopter_Shield");
  // This is the kind of hit that counts for the most elsewhere, but the helicopter is still out of
  // view and must keep both charges.
  helicopter.ShieldDefenceHitted(true);
  EXPECT_EQ(helicopter.ChargesLeft(), 2) << "hits beyond the view don't count";
  ASSERT_TRUE(Within(20, [&] { return helicopter.IsWeaponInsideCameraView(10); }));

  helicopter.ShieldDefenceHitted(false);
  EXPECT_TRUE(helicopter.IsInvulnerability);
  // Each hit in view takes one of the two charges, so the shield holds after the first and falls
  // with the second.
  helicopter.ShieldDefenceHitted(false);
  EXPECT_FALSE(helicopter.IsInvulnerability);
  Wait(helicopter.fullRechargeTime + 0.1f);
  EXPECT_TRUE(helicopter.IsInvulnerability);
  EXPECT_EQ(helicopter.ChargesLeft(), 2);

  Break(*helicopter.shieldGenerator);
  // Waits a second longer than a full recharge, so a shield that still came back would be seen.
  Wait(helicopter.fullRechargeTime + 1);
  EXPECT_FALSE(helicopter.IsInvulnerability);
}

TEST_F(Skirmishers, TheRocketRackCanBeHurtOnlyWhileItIsOutAndNeedsNoHatch) {
  auto& bunker = Bring<EnemyIslandMRLS>("Enemy_Island_MRLS");
  WeaponPart& rack = *bunker.launcher->Get<WeaponPart>();
  EXPECT_TRUE(rack.isInvulnerability);
  ASSERT_TRUE(NextShot());
  // The rack is open to harm just after it has fired, while it is still out. It must be closed to
  // it again within 4 seconds even though its cover is gone.
  EXPECT_FALSE(rack.isInvulnerability);
  Break(*bunker.cover->Get<WeaponPart>());
  EXPECT_TRUE(Within(4, [&] { return rack.isInvulnerability; }));
  EXPECT_TRUE(NextShot());
}

TEST_F(Skirmishers, TheGhostFiresOnWithoutItsGeneratorButStaysSolid) {
  auto& ghost = Bring<EnemyIslandGhost>("Enemy_Island_Ghost");
  ASSERT_TRUE(Within(10, [&] { return ghost.IsInGhostState(); }));
  // A hit of 1000 during the ghost state must leave the generator whole. It can be broken only
  // after the wait for the solid state below.
  ghost.generator->PartHit(nullptr, 1000, false, false);
  EXPECT_FALSE(ghost.generator->IsDestroyed());
  ASSERT_TRUE(Within(10, [&] { return !ghost.IsInGhostState(); }));
  Break(*ghost.generator);
  ASSERT_TRUE(NextShot());
  // Two seconds without a return to the ghost state, and a further shot after them, show that only
  // the hiding is lost.
  EXPECT_FALSE(Within(2, [&] { return ghost.IsInGhostState(); }));
  EXPECT_TRUE(NextShot());
}

TEST_F(Skirmishers, TheSkeletonArcherLandsAndKeepsHisDistance) {
  auto& archer = Bring<EnemySkeletonArcher>("Enemy_Skeleton_Archer");
  Wait(4);
  EXPECT_FALSE(archer.IsJumped());
  EXPECT_NEAR(archer.transform.Position().y, -16, 0.3);
  // He may come no closer than 19 units to the left edge of the view.
  float nearest = InfoGameplayController::instance->HorizontalExtendLeft() + 19;
  // Fails as soon as he leaves the stretch between nearest and 16 at some moment of the 90
  // seconds.
  EXPECT_FALSE(
      Within(90, [&] { return archer.transform.Position().x < nearest || archer.transform.Position().x > 16; }));
}

TEST_F(Skirmishers, AGoldRunnerWhoGetsAwayPaysNothing) {
  auto& runner = Bring<Logic::Weapon::WeaponGeneric>("Enemy_Extra_Secret_1");
  // Left alone, the runner gets away, and the end counts as his own doing although it adds to the
  // kills.
  ASSERT_TRUE(Within(30, [&] { return runner.IsDestroyed(); }));
  EXPECT_TRUE(controller->IsSelfDestructs);
  // The controller has to finish the first life before it can be spawned again.
  ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); }));

  Spawn();
  Wait(1);
  // Frost on the first part finishes him at once, and this end is not a self-destruction.
  runner.weaponParts.front()->Freeze(3);
  EXPECT_TRUE(runner.IsDestroyed());
  EXPECT_FALSE(controller->IsSelfDestructs);
  EXPECT_EQ(kills, 2);
}

TEST_F(Skirmishers, TheRollingStonePaysForWhatItCrushes) {
  // The stone can deal only as much damage as its budget. 5000 is enough to crush the ram, while
  // 20 is used up first.
  for (float budget : {5000.0f, 20.0f}) {
    auto& ram = Bring<Logic::Weapon::WeaponGeneric>("Enemy_Demolisher");
    ASSERT_TRUE(Within(15, [&] { return ram.IsWeaponInsideCameraView(15); }));
    auto stone = Copy(Content::LoadTemplate("Projectiles/RollingStone"), {-20, -13, 0}, {})
                     ->Get<Logic::Projectile::RollingStoneProjectile>();
    stone->CurrentAcumulatedDamage = budget;
    stone->Roll();
    // Ends either way: the stone has spent itself and its reference is empty, or the ram is
    // broken.
    ASSERT_TRUE(Within(10, [&] { return !stone || ram.IsDestroyed(); }));
    EXPECT_EQ(ram.IsDestroyed(), budget > 20);
    // A stone that outlives the ram must have paid for it out of its own health.
    if (stone) {
      EXPECT_LT(stone->GetHealth(), budget);
    }
    // Also keeps the first stone from rolling into the second round.
    EXPECT_TRUE(Within(10, [&] { return !stone; })) << "it breaks beyond the view";
  }
}

TEST_F(Skirmishers, ThoseOnFootGoOnFromWhereTheyDanced) {
  for (const char* name : {"Enemy_Skeleton", "Enemy_Kamikaze", "Enemy_Extra_Secret_1"}) {
    SCOPED_TRACE(name);
    Logic::Character::CharacterBase& walker = *Bring<ICharacterInWeapon>(name).GetAllCharacters().front();
    Wait(7);
    // Taken before the dance, since the check is that the walk goes on from here and not from some
    // place that the clip has led to.
    Vector2 place = walker.transform.Position();
    walker.BeginCharacterForcedAnim(CharacterAnimType::Dancing, "Dance_1");
    Wait(3);
    // If the dance had ended by itself, stopping it would test nothing.
    ASSERT_TRUE(walker.IsPlayingForcedAnim());
    walker.StopCharacterForcedAnim(CharacterAnimType::Dancing);
    EXPECT_LT(Distance(Vector2(walker.transform.Position()), place), 1.5);
    Wait(3);
    EXPECT_GT(std::fabs(walker.transform.Position().x - place.x), 5);
    EXPECT_NEAR(walker.transform.Position().y, -16, 0.3);
  }
}

TEST_F(Skirmishers, ASkeletonWhoFreezesInMidJumpIsLostThoughHeThaws) {
  auto& skeleton = Bring<EnemySkeleton>("Enemy_Skeleton");
  skeleton.Jump();
  // The frost lasts only a tenth of a second, so he is thawed long before the 3 seconds are over
  // and must still be lost.
  skeleton.weaponCharacters.front()->SetFrozen(0.1f, false);
  EXPECT_TRUE(Within(3, [&] { return skeleton.IsDestroyed(); }));
}

// He would never land, and the wave never end.
TEST_F(Skirmishers, ARunnerWhoFreezesInMidJumpIsLostThoughAnIslandAppearsAroundHim) {
  // The using-declaration makes the level's own function callable from the test without building a
  // level.
  struct AnyLevel : Logic::Global::LevelLogic {
    using LevelLogic::ClearSpawnPlace;
  };
  CapsuleCollider& room = SceneObject::Create("Island").Add<CapsuleCollider>();
  // The trigger is an area of 18 by 14 that stands for the room an island needs.
  room.SetSize({18, 14});
  room.SetTrigger(true);
  auto& runner = Bring<EnemyKamikaze>("Enemy_Kamikaze");
  Wait(1);
  runner.transform.SetPosition({0, 10, 0});
  runner.Jump();
  runner.weaponCharacters.front()->SetFrozen(5, false);
  Wait(0.1f);
  // Clears the room around (0, 8), which the runner hanging near (0, 10) is in.
  AnyLevel::ClearSpawnPlace(room, {0, 8});
  // He was frozen for 5 seconds, so a loss within 0.1 + 4 seconds comes before the thaw.
  EXPECT_TRUE(Within(4, [&] { return runner.IsDestroyed(); }));
}

TEST_F(Skirmishers, ARunnerIsLostWhenHisKegIsShotButRunsOnWhenAnObstacleBlowsItUp) {
  for (bool isShot : {true, false}) {
    auto& runner = Bring<EnemyKamikaze>("Enemy_Kamikaze");
    Wait(5);
    if (isShot) {
      runner.explosive->Explode(false, runner.explosive->maxDamageMultiplier, -1);
    } else {
      SceneObject& boulder = SceneObject::Create("Boulder");
      boulder.SetTag("ObstaclePart");
      // The obstacle is known by its tag, and the touch is reported by hand, so the boulder needs
      // no place on the road.
      runner.OnDetectChildTrigger2D(runner.childToParentCollision.back()->object, boulder.Add<BoxCollider>());
      EXPECT_TRUE(runner.explosive->IsExploded());
    }
    // Within gives true only if he is lost, so for the obstacle it waits the full 2 seconds and
    // must come back false.
    EXPECT_EQ(Within(2, [&] { return runner.IsDestroyed(); }), isShot);
  }
}

TEST_F(Skirmishers, WhatIsThrownOffTheFieldWithAllItsPartsIsLost) {
  Ref<SceneObject> edge = SceneObject::Create("Edge");
  auto& bounds = edge->Add<Logic::Additional::GameBounds>();
  auto& skeleton = Bring<EnemySkeleton>("Enemy_Skeleton");
  Wait(1);
  // One report is enough here, as the skeleton has no other part left on the field.
  bounds.OnTriggerEnter(*skeleton.Get<Collider>());
  EXPECT_TRUE(skeleton.IsDestroyed());

  auto& totem = Bring<Logic::Weapon::WeaponGeneric>("BossFiveStages");
  Wait(1);
  for (const Ref<WeaponPart>& part : totem.weaponParts) {
    if (!part->object.IsActive()) continue;  // of floors that it lacks
    // Checked before each report, so the totem has to live until its last active part is out.
    EXPECT_FALSE(totem.IsDestroyed());
    bounds.OnTriggerEnter(*part->Get<Collider>());
  }
  EXPECT_TRUE(totem.IsDestroyed());
}

TEST_F(Skirmishers, TheMummyShowsItsTreasureInEveryLifeAndLosesItWithThat) {
  auto& mummy = Bring<Logic::Weapon::WeaponGeneric>("Enemy_island_mummy");
  // Inactive objects are searched as well, because the treasure may be hidden at this moment. The
  // one found here serves both lives.
  auto treasure = controller->GetBelow<Logic::Additional::GoldenTreasure>(Inactive::Include);
  for (int life = 0; life < 2; life++) {
    Wait(1);
    EXPECT_TRUE(treasure->object.IsActive());
    Break(*mummy.weaponParts.front());
    // There is no wait after the break: the treasure must vanish together with the mummy.
    EXPECT_FALSE(treasure->object.IsActive());
    ASSERT_TRUE(Within(20, [&] { return !controller->object.IsActive(); }));
    Spawn();
  }
}
