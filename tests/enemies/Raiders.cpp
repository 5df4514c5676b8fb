/*
 * Plays single enemies through their lives in a simulated level and checks how damage, frost and
 * the tower change what they do. Bring spawns an enemy and returns its weapon as the concrete
 * type, Within and Wait let game time pass, and Break, Freeze or a direct call then does the harm.
 * BringAgain starts another life of the same object, so the reference from Bring stays in use and
 * shows whether the state of the last life was reset. Kills add up over the lives within a test.
 */
#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/combat/part/WeaponPart.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/enemies/units/aircraft/EnemyExtraSecret4.h"
#include "game/enemies/units/aircraft/EnemyFlyDirigable.h"
#include "game/enemies/units/aircraft/EnemyLandingHelicopter.h"
#include "game/enemies/units/aircraft/EnemyPlane.h"
#include "game/enemies/units/aircraft/PlaneKamikaze.h"
#include "game/enemies/units/ground/EnemyGroundEraser.h"
#include "game/enemies/units/ground/EnemySawBike.h"
#include "game/enemies/units/soldiers/EnemyIslandGunlayer.h"
#include "game/level/objects/Explosive.h"
#include "game/projectiles/bombs/RoboBombProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class Raiders : public EnemyTest {
 protected:
  // The cast is to a reference, so a template that holds another kind of weapon throws
  // std::bad_cast here instead of giving a null to be checked.
  template <class Kind>
  Kind& Bring(const std::string& name) {
    Enlist(name);
    Spawn();
    return dynamic_cast<Kind&>(*controller->weapon);
  }
  // A failed ASSERT leaves only this helper, not the test that called it, and so the test goes on
  // to its own checks.
  void AwaitView() {
    ASSERT_TRUE(Within(15, [this] { return controller->weapon->IsWeaponInsideCameraView(4); }));
  }
  // The controller goes inactive only some time after the weapon breaks. Spawning waits for that,
  // so that the new life begins from a finished one.
  void BringAgain() {
    ASSERT_TRUE(Within(15, [this] { return !controller->object.IsActive(); }));
    Spawn();
  }
};

}  // namespace

TEST_F(Raiders, ABikeWithAFrozenEngineRidesAtHalfSpeedWithoutFumes) {
  auto& bike = Bring<Logic::Weapon::EnemySawBike>("Enemy_Saw_Bike");
  AwaitView();
  // The first second lets a change of speed settle and only the next one is measured. The enemy
  // rides to the left, so start minus end gives a positive way.
  auto wayInASecond = [&] {
    Wait(1);
    float from = bike.CurrentPosition().x;
    Wait(1);
    return from - bike.CurrentPosition().x;
  };
  float full = wayInASecond();
  // Thirty seconds of frost outlast the two that the next measurement takes, so no thaw can spoil
  // the ratio.
  bike.partEngine->Freeze(30);
  EXPECT_NEAR(wayInASecond() / full, 0.5f, 0.1f);
  EXPECT_FALSE(bike.engineParticles->emitting);

  // Losing the front wheel is expected to switch off the back one too. The next life must bring
  // back both the wheel and the fumes.
  Break(*bike.wheels.front()->Get<WeaponPart>());
  EXPECT_FALSE(bike.wheels.back()->IsActive());
  Break(*bike.partEngine);
  BringAgain();
  EXPECT_TRUE(bike.engineParticles->emitting && bike.wheels.back()->IsActive());
}

TEST_F(Raiders, ABikeThatNeverComesIntoViewBreaks) {
  Enlist("Enemy_Saw_Bike");
  controller->SpawnWeapon({130, -16});
  // 4.9 and then 0.3 seconds more make 5.2, which puts the limit of about five seconds between the
  // two checks.
  Wait(4.9f);
  EXPECT_EQ(kills, 0);
  Wait(0.3f);
  EXPECT_EQ(kills, 1);
}

TEST_F(Raiders, ARocketPlaneFiresAheadThenDivesAndBlowsUpAtTheTower) {
  SceneObject& block = SceneObject::Create("Block");
  block.transform.SetPosition({-30, -8, 0});
  // The block becomes the whole tower, which gives the dive one known target to end at.
  InfoGameplayController::instance->towerParts = {block};
  auto& plane = Bring<Logic::Weapon::PlaneKamikaze>("Enemy_Plane_Kamikaze");
  Ref<BaseProjectile> rocket = NextShot();
  ASSERT_TRUE(rocket);
  EXPECT_LT(rocket->GetBody()->Velocity().x, 0);
  EXPECT_FALSE(plane.rocketContainer->IsActive());
  EXPECT_TRUE(Within(5, [&] { return Distance(plane.transform.Position(), block.transform.Position()) < 0.1f; }));

  // The hit is reported by hand, as the block is a bare object without a collider of its own.
  plane.CollisionWithTower(nullptr);
  EXPECT_TRUE(plane.explosive->IsExploded());
  EXPECT_EQ(kills, 1);
  BringAgain();
  EXPECT_TRUE(plane.rocketContainer->IsActive() && !plane.explosive->IsExploded());
}

TEST_F(Raiders, APiercingHitDropsTheCarriersShieldAndAFrozenEngineTheCarrier) {
  auto& ship = Bring<Logic::Weapon::EnemyFlyDirigable>("Enemy_Fly_Dirigable");
  AwaitView();
  // The argument decides the outcome: false leaves all three charges, while true takes them from 3
  // to 0 at one blow. Invulnerability may end a little later, hence the wait of up to a second.
  ship.ShieldDefenceHitted(false);
  EXPECT_EQ(ship.ChargesLeft(), 3);
  EXPECT_TRUE(ship.IsInvulnerability);
  ship.ShieldDefenceHitted(true);
  EXPECT_EQ(ship.ChargesLeft(), 0);
  EXPECT_TRUE(Within(1, [&] { return !ship.IsInvulnerability; }));

  ship.enginePart->Freeze(30);
  EXPECT_TRUE(Within(5, [&] { return ship.IsDestroyed(); }));
  BringAgain();
  EXPECT_FALSE(ship.IsFrozen());
}

TEST_F(Raiders, ABomberDropsOneBombNearTheTowerAndLeavesUnpaid) {
  auto& plane = Bring<Logic::Weapon::Fly::EnemyPlane>("Enemy_Plane");
  // The second round proves the reset: IsSelfDestructs was true at the end of the first life and
  // must be false again before the next bomb falls.
  for (int life = 1; life <= 2; life++) {
    EXPECT_FALSE(controller->IsSelfDestructs);
    // If the first wait brings no shot, a second one follows before the test gives up.
    ASSERT_TRUE(NextShot() || NextShot());
    EXPECT_LT(Distance(plane.transform.Position(), plane.path[3]->Position()), 4.6f);
    // The count is not cleared between lives, so it must be 1 after the first and 2 after the
    // second.
    ASSERT_TRUE(Within(10, [&] { return kills == life; }));
    EXPECT_TRUE(plane.isSuicide && controller->IsSelfDestructs);
    BringAgain();
  }
}

TEST_F(Raiders, AFlyingTargetShowsItsGoldOnlyWhenBroughtDown) {
  auto& target = Bring<Logic::Weapon::EnemyExtraSecret4>("Enemy_Extra_Secret_4");
  // Nobody harms the target in this life, so its end is its own doing: it counts as a kill, but
  // shows no gold.
  ASSERT_TRUE(Within(20, [&] { return target.IsDestroyed(); }));
  EXPECT_TRUE(controller->IsSelfDestructs);
  EXPECT_FALSE(target.fallGold->ActiveSelf());

  BringAgain();
  Wait(0.1f);
  AwaitView();
  // Frost on its first part is enough to bring it down, and this time the gold must show at once.
  target.weaponParts.front()->Freeze(1);
  EXPECT_TRUE(target.IsDestroyed() && target.fallGold->IsActive() && !controller->IsSelfDestructs);
  EXPECT_EQ(kills, 2);
}

TEST_F(Raiders, ASpotterIsAGhostUntilHeCallsHisRocketAndThenSnipesAtTheCrew) {
  auto& spotter = Bring<Logic::Weapon::EnemyIslandGunlayer>("Enemy_island_gunlayer");
  Wait(1);
  // A hit of a million would break the crossbow if hits counted at all, so his survival shows that
  // the ghost takes none.
  spotter.crossbow->PartHit(nullptr, 1e6f, false, false);
  EXPECT_TRUE(spotter.IsInGhostState() && !spotter.IsDestroyed());

  ASSERT_TRUE(Within(10, [&] { return spotter.aimObject->IsActive(); }));
  EXPECT_FALSE(spotter.IsInGhostState());
  // Handing the rocket back by hand ends the call for it without waiting for its flight. The
  // aiming mark must go with it, and his next shot is then a bullet.
  spotter.ReturnMegaRocketToPool();
  EXPECT_FALSE(spotter.aimObject->IsActive());

  Ref<BaseProjectile> bullet = NextShot();
  ASSERT_TRUE(bullet);
  EXPECT_EQ(bullet->projectileType, ProjectileType::BulletPierce);
  // Compares the direction of flight with the line from the bullet to the head of the first of the
  // crew. DeltaAngle keeps the difference right across the full turn, where 359 and 1 are 2
  // degrees apart.
  Vector2 toCrew = InfoGameplayController::instance->playerCharacters.front()->Head()->transform.Position() -
                   bullet->transform.Position();
  EXPECT_LT(std::fabs(DeltaAngle(bullet->GetBody()->Velocity().Angle(), toCrew.Angle())), 3);
}

TEST_F(Raiders, AHelicopterBrakesForADropAndLimpsWithoutItsRotorForOneLifeOnly) {
  auto& helicopter = Bring<Logic::Weapon::EnemyLandingHelicopter>("Enemy_Landing_Helicopter");
  Logic::Pathfind::FlyOnGridController& flight = *helicopter.flyOnGridController;
  AwaitView();
  // The part is broken before the drop, so two slowdowns follow one another: almost to a halt
  // while the portal is open, then 0.3 of the full pace for the rest of this life.
  Break(*helicopter.movingPart);
  ASSERT_TRUE(Within(20, [&] { return helicopter.effectPortalSpawnKamikaze->IsActive(); }));
  EXPECT_TRUE(Within(1.1f, [&] { return flight.LegPace() < 0.11f; }));
  Wait(1);
  EXPECT_NEAR(flight.LegPace(), 0.3f, 0.001f);

  Break(*helicopter.weaponParts.front());
  BringAgain();
  // The pace belongs to one life, so neither the brake nor the limp may carry over.
  EXPECT_EQ(flight.LegPace(), 1);
}

TEST_F(Raiders, AHelicopterTakesOnlyThoseAboardDownWithIt) {
  auto& helicopter = Bring<Logic::Weapon::EnemyLandingHelicopter>("Enemy_Landing_Helicopter");
  auto spawner = helicopter.Get<Logic::Weapon::UniversalWeapon::UniversalWeaponSpawnUnit>();
  ASSERT_TRUE(Within(25, [&] { return static_cast<bool>(spawner->lastSpawnedUnit); }));
  // Gives the first passenger time to get clear, so that only the one let out next is still aboard
  // when the helicopter breaks.
  Wait(3);
  AwaitView();
  // Raises the limit of units on the screen, which could otherwise hold back the second one while
  // the first is about.
  spawner->maxCountOnScreen = 9;
  Ref<Logic::Weapon::WeaponGeneric> gone = spawner->lastSpawnedUnit;
  spawner->Shoot();
  ASSERT_TRUE(Within(1, [&] { return spawner->lastSpawnedUnit != gone; }));
  Break(*helicopter.weaponParts.front());
  EXPECT_TRUE(spawner->lastSpawnedUnit->IsDestroyed());
  EXPECT_FALSE(gone->IsDestroyed());
}

TEST_F(Raiders, AHelicopterLetsNobodyOutWithinAnIsland) {
  auto& helicopter = Bring<Logic::Weapon::EnemyLandingHelicopter>("Enemy_Landing_Helicopter");
  auto spawner = helicopter.Get<Logic::Weapon::UniversalWeapon::UniversalWeaponSpawnUnit>();
  ASSERT_TRUE(Within(25, [&] { return static_cast<bool>(spawner->lastSpawnedUnit); }));
  spawner->maxCountOnScreen = 9;
  Ref<Logic::Weapon::WeaponGeneric> last = spawner->lastSpawnedUnit;
  SceneObject& rock = SceneObject::Create("Island");
  rock.SetTag("Platform");
  rock.SetLayer(Layers::Number("Platform"));
  // The box is 60 by 60 and centred on the spawn point, which leaves 30 units of rock on each side
  // of it.
  rock.transform.SetPosition(spawner->spawnPoint->Position());
  rock.Add<BoxCollider>().SetSize({60, 60});
  spawner->Shoot();
  EXPECT_FALSE(Within(2, [&] { return spawner->lastSpawnedUnit != last; }));
  // Shoot is not called again. With the rock gone, a new unit must appear within a second.
  rock.SetActive(false);
  EXPECT_TRUE(Within(1, [&] { return spawner->lastSpawnedUnit != last; }));
}

TEST_F(Raiders, AnErasersPlatesComeOffRowByRowAsItsArmourWears) {
  auto& eraser = Bring<Logic::Weapon::EnemyGroundEraser>("Enemy_Ground_Eraser");
  AwaitView();
  auto broken = [](const auto& row) {
    return std::ranges::count_if(row, [](const auto& plate) { return plate->IsDestroyed(); });
  };
  struct Row {
    float hit;
    int bottom, middle, top;
  };
  // The hits add up to 30, 150, 400, 549 and 550, and the other numbers are the plates lost so far
  // in each row. The last hit of 1 shows that the armour ends at 550 and not before, since
  // IsUnderArmour is still true at 549.
  for (Row row : {Row{30, 0, 0, 0}, {120, 3, 0, 0}, {250, 5, 2, 0}, {149, 5, 4, 0}, {1, 5, 4, 3}}) {
    EXPECT_TRUE(eraser.IsUnderArmour());
    // Each hit lands on the same top plate, yet the bottom row goes first: the wear is shared and
    // does not belong to the plate that was struck.
    eraser.topArmourParts.front()->PartHit(nullptr, row.hit, false, false);
    EXPECT_EQ(broken(eraser.bottomArmourParts), row.bottom) << row.hit;
    EXPECT_EQ(broken(eraser.middleArmourParts), row.middle) << row.hit;
    EXPECT_EQ(broken(eraser.topArmourParts), row.top) << row.hit;
  }
  EXPECT_FALSE(eraser.IsUnderArmour() || eraser.IsDestroyed());
}

TEST_F(Raiders, ABombInTheErasersChuteGoesOffWithIt) {
  auto& eraser = Bring<Logic::Weapon::EnemyGroundEraser>("Enemy_Ground_Eraser");
  AwaitView();
  Ref<BaseProjectile> bomb;
  // The eraser may fire other things first. Each shot replaces the one before in bomb until one is
  // a RoboBombProjectile.
  ASSERT_TRUE(Within(60, [&] { return (bomb = NextShot()) && bomb->Get<Logic::Projectile::RoboBombProjectile>(); }));
  Wait(0.1f);
  // Makes sure that the bomb is still on its way, as one already spent or on the ground would
  // prove nothing about the chute.
  ASSERT_FALSE(bomb->IsInPool() || bomb->IsOnGround);
  eraser.WeaponDestroyed();
  EXPECT_TRUE(Within(0.5f, [&] { return bomb->IsInPool(); }));
}
