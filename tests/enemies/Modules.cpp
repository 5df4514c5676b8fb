/*
 * Tries single weapon modules on a small trial cart: guns, a catapult, a ram, spikes and a
 * spawner. Try loads the tuning data, enlists the cart with the plan for one module, spawns it and
 * returns the module once the cart has had time to drive in. Tests then set the module's public
 * fields or call its methods directly, and judge it by its shots, its events or the hits that a
 * Dummy notes down. A Dummy is put in the cart's way only at the moment when a test wants the
 * contact.
 */
#include "game/data/tuning/GameMath.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "game/enemies/modules/melee/UniversalWeaponRam.h"
#include "game/enemies/modules/melee/UniversalWeaponTrigger.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

namespace Kinds = Logic::Weapon::UniversalWeapon;

// A part of the player's that stands in the way and notes its hits.
class Dummy : public WeaponPart {
  FIELDS(Dummy, WeaponPart)

 public:
  // Tag, layer and side together make the post pass for a part of the player's catapult. The
  // weapon is added to the same object so that weaponBase is set, as it would be on a real part.
  static Dummy& At(Vector2 place) {
    SceneObject& post = SceneObject::Create("Dummy");
    post.SetTag("CatapultPart");
    post.SetLayer(Layers::Number("PlayerWeaponLayer"));
    post.transform.SetPosition(place);
    post.Add<BoxCollider>().SetSize({2, 4});
    Dummy& dummy = post.Add<Dummy>();
    dummy.weaponBase = post.Add<Logic::Weapon::SimpleWeaponGeneric>();
    return dummy;
  }
  GameSide GetWeaponSide() const override { return GameSide::Player1; }
  void ProjectileReact(Logic::Projectile::BaseProjectile&) override {}
  void DebrisReact(SceneObject&, float) override {}
  // Only writes the force down and takes off no health, so the post outlasts as many hits as a
  // test needs, in the order they came.
  void PartHit(IDamageSource*, float force, bool, bool) override { hits.push_back(force); }

  std::vector<float> hits;
};

class Modules : public EnemyTest {
 protected:
  // On the trial cart, which borrows a real unit's data, and is in view when this returns.
  template <class Module = Kinds::UniversalWeaponBase>
  Module& Try(const std::string& name) {
    GameMath::LoadMathData();
    Enlist("Enemy_Ground_Boar", "Modules/Trials/" + name);
    Spawn();
    Wait(3);
    return *unit->GetBelow<Module>();
  }
};

// The parameter is the last piece of the plan's path and also names the test instance.
class ShootingModules : public Modules, public testing::WithParamInterface<const char*> {};

}  // namespace

TEST_P(ShootingModules, FireAtThePlayerAgainWhereverTheirCycleWasStopped) {
  Try(GetParam());
  // The pauses after a shot, 0.1, 0.7 and 4.6 seconds, stop the cycle at different points. Each
  // restart is proved by the shot that opens the next round, and the last one by the check after
  // the loop.
  for (float moment : {0.1f, 0.7f, 4.6f}) {
    Ref<BaseProjectile> shot = NextShot();
    ASSERT_TRUE(shot) << moment;
    EXPECT_LT(shot->GetBody()->Velocity().x, -5);
    EXPECT_GT(shot->GetBody()->Velocity().y, 0);
    Wait(moment);
    unit->StopShooting();
    unit->StartShooting();
  }
  EXPECT_TRUE(NextShot());
}

INSTANTIATE_TEST_SUITE_P(Each, ShootingModules,
                         testing::Values("Cannon", "CoveredCannon", "JawedCannon", "Machinegun", "CoveredMachinegun",
                                         "Catapult", "Bow"),
                         [](const auto& row) { return row.param; });

TEST_F(Modules, ACoveredGunFiresOneSalvoACycleWithOrWithoutItsCovers) {
  Try("CoveredMachinegun");
  for (int cycle = 0; cycle < 2; cycle++) {
    ASSERT_TRUE(NextShot());
    // Half a second lets the rest of the salvo out, while a second salvo within that time would
    // push the count above three.
    Wait(0.5f);
    EXPECT_EQ(InfoGameplayController::instance->enemysProjectiles.size(), 3u);
    // Broken only after the count, so the first cycle runs with covers and the second without
    // them.
    for (const Ref<WeaponPart>& part : unit->weaponParts)
      if (part->Name() == "Cover" || part->Name() == "Jaw") Break(*part);
  }
}

TEST_F(Modules, AShotAtAPlaceArrivesThereAlsoWhenItIsOutOfReach) {
  auto& cannon = Try<Kinds::UniversalWeaponCannon>("Cannon");
  Wait(10);
  cannon.adaptTrajectoryToManualTarget = true;
  cannon.rotateCannonToShootDirection = false;
  cannon.fallbackFlyDuration = 1;
  cannon.SetHasManualTarget(true);
  cannon.SetManualTargetPosition({-25, 0});
  // A speed of 50 carries to the target, but 5 does not. The second shot then depends on the
  // fallback flight of 1 second, well inside the 2 seconds allowed.
  for (float speed : {50.0f, 5.0f}) {
    cannon.wantedProjectileSpeed = speed;
    Ref<BaseProjectile> shot = NextShot();
    ASSERT_TRUE(shot);
    EXPECT_TRUE(Within(2, [&] { return Distance(Vector2(shot->transform.Position()), Vector2{-25, 0}) < 1; })) << speed;
  }
}

TEST_F(Modules, TheBulletThatABrokenGunHeldDropsAsFastAsItsPieces) {
  Enlist("Enemy_Machinegun_Dron");
  Spawn();
  Wait(1);
  auto& gun = *unit->GetBelow<Kinds::UniversalWeaponCannon>();
  gun.projectileSpawnPosition->SetPosition({-10, 10});  // clear of the pieces, in which it would end
  gun.LoadProjectileToWeapon();
  // Kept in a reference of the test's own, because the gun is destroyed next and the bullet must
  // be followed after that.
  Ref<BaseProjectile> bullet = gun.loadedProjectile;
  ASSERT_TRUE(bullet);
  gun.WeaponDestroyed();
  Wait(0.5f);
  // Starting from rest, 10 units a second after half a second takes an acceleration of more than
  // 20, about twice what ordinary gravity of 9.8 would give.
  EXPECT_LT(bullet->GetBody()->Velocity().y, -10);
}

TEST_F(Modules, ACatapultKnowsHowHardToThrow) {
  auto& catapult = Try<Kinds::UniversalWeaponCatapult>("Catapult");
  Vector2 seat = catapult.projectileSpawnPosition->Position();
  // The first two numbers are an offset from the seat and the third is the expected result: 1.41
  // for a near target, 5.23 for a far one, and -1 for a point 9 up and only 10 away, which gets no
  // throw.
  for (auto [x, y, distance] : {Vector3(-10, -5, 1.41f), Vector3(-30, 0, 5.23f), Vector3(-10, 9, -1)})
    EXPECT_NEAR(catapult.CalculateAimingAngleToHit(seat.x + x, seat.y + y), distance, 0.02f);
}

TEST_F(Modules, ARamStrikesDrawsBackAndStrikesAgain) {
  auto& ram = Try<Kinds::UniversalWeaponRam>("Ram");
  // Upper is the end of the strike and Lower the drawn-back position. Asking for Upper twice shows
  // that the ram does not stop after one round.
  for (LimitState end : {LimitState::Upper, LimitState::Lower, LimitState::Upper})
    EXPECT_TRUE(Within(5, [&] { return ram.ramSlider->AtLimit() == end; }));
}

TEST_F(Modules, SpikesSpareTheirOwnSideAndNoticeNothingWhileFrozen) {
  auto& spikes = Try<Kinds::UniversalWeaponTrigger>("Spikes");
  int touches = 0;
  spikes.ObjectDetected.Add(unit, [&](SceneObject&, Collider&) { touches++; });
  WeaponPart& hull = *unit->weaponParts[0];
  float health = hull.GetHealth();
  // The contact is reported by hand, with a part of the cart itself. It is noticed and counted but
  // costs no health; the same call after the freeze must not even be counted.
  spikes.trigger->OnTriggerEnter(*hull.Get<Collider>());
  spikes.basePart->Freeze(2);
  spikes.trigger->OnTriggerEnter(*hull.Get<Collider>());
  EXPECT_EQ(touches, 1);
  EXPECT_EQ(hull.GetHealth(), health);
}

TEST_F(Modules, SpikesHurtWhatTheyRunIntoAndGrindOn) {
  Try("Spikes");
  // The post stands on the cart's road, so the cart drives into it. The first hit, between 25 and
  // 55, comes from the run, and the next, between 10 and 25, from grinding on.
  std::vector<float>& hits = Dummy::At({0, -14}).hits;
  ASSERT_TRUE(Within(20, [&] { return hits.size() >= 2; }));
  EXPECT_NEAR(hits[0], 40, 15);
  EXPECT_NEAR(hits[1], 17.5f, 7.5f);
}

TEST_F(Modules, ARamHurtsMostWhileItStrikes) {
  auto& ram = Try<Kinds::UniversalWeaponRam>("Ram");
  Wait(15);
  ASSERT_TRUE(Within(3, [&] { return ram.ramSlider->AtLimit() == LimitState::Lower; }));
  // Placed just when the ram is drawn back, with its near face 4.5 from the ram's position. The
  // first contact is thus made by the coming strike and not by the cart's slow advance.
  std::vector<float>& hits = Dummy::At(ram.ramPart->transform.Position() - Vector3(5.5f, 0)).hits;
  ASSERT_TRUE(Within(5, [&] { return !hits.empty(); }));
  EXPECT_EQ(hits[0], ram.pushDamage);
}

TEST_F(Modules, ASpawnerKeepsToItsLimitAndReplacesALoss) {
  auto& spawner = Try<Kinds::UniversalWeaponSpawnUnit>("Spawner");
  int spawns = 0;
  spawner.UnitSpawned.Add(unit, [&](auto&, auto&) { spawns++; });
  spawner.SetRechargeTime(1, 1);
  EXPECT_TRUE(Within(12, [&] { return spawner.CountActiveUnits() == 2; }));
  // With a recharge of 1 second, 2 seconds would be time enough for another unit if the limit did
  // not hold it back.
  Wait(2);
  EXPECT_EQ(spawns, 2);
  spawner.lastSpawnedUnit->WeaponDestroyed();
  Wait(0.5f);
  // The recharge ran out while the limit was reached, so the replacement comes within half a
  // second of the loss.
  EXPECT_EQ(spawns, 3);
}
