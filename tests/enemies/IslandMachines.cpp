/*
 * Tests what is peculiar to single island machines: the size of their volleys, which losses they
 * survive, shutters, a shield with its generator, a cart that dodges, and harpoons. Each test
 * calls Bring, which enlists and spawns a unit by name and thereby replaces the controller that
 * Part and the checks go through. Meanwhile a handler on the static shot event counts shots for
 * Volley, from SetUp until TearDown.
 */
#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/enemies/units/ballistas/EnemyIslandBallistaWithPedals.h"
#include "game/enemies/units/ballistas/EnemyIslandHarpoonShileded.h"
#include "game/projectiles/harpoons/HarpoonProjectile.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class IslandMachines : public EnemyTest {
 protected:
  void Bring(const std::string& name) {
    Enlist(name);
    controller->SetWeaponShootCooldown();
    Spawn();
  }
  // The first part of that name wins. An unknown name throws, so a misspelt one ends the test at
  // once.
  WeaponPart& Part(const std::string& name) {
    for (const Ref<WeaponPart>& part : controller->weapon->weaponParts)
      if (part->Name() == name) return *part;
    throw std::runtime_error("No part " + name);
  }
  // The next shot, and those that follow it closely.
  static int Volley() {
    // NextShot runs up to the first shot, and the wait lets the rest of the volley follow. The
    // exchange returns the old mark and moves it up to the present count: after two volleys of
    // three, shots is 6 and counted was 3, which gives 3. Shots fired between two calls fall into
    // the later result.
    if (!NextShot()) return 0;
    Wait(1.5f);
    return shots - std::exchange(counted, shots);
  }
  void SetUp() override {
    EnemyTest::SetUp();
    shots = counted = 0;
    // The event is static and outlasts the test, so the handler has to be removed again in
    // TearDown, or later tests would go on counting here.
    BaseProjectile::BaseShotAny.Add(&Count);
  }
  void TearDown() override {
    BaseProjectile::BaseShotAny.Remove(&Count);
    EnemyTest::TearDown();
  }
  // Counts only what flies left faster than 1, the way these machines shoot.
  static void Count(Ref<BaseProjectile> shot) { shots += shot->GetBody()->Velocity().x < -1; }
  static inline int shots, counted;
};

}  // namespace

TEST_F(IslandMachines, VolleysAreWhole) {
  for (auto [name, size] : {std::pair("Enemy_island_hwacha", 3),
                            {"Enemy_island_rotate_catapult", 3},
                            {"Enemy_island_hummer", 2},
                            {"Enemy_Island_Ballista_4", 4}}) {
    Bring(name);
    EXPECT_EQ(Volley(), size) << name;
    EXPECT_EQ(Volley(), size) << name;
    controller->object.SetActive(false);
  }
}

TEST_F(IslandMachines, AWheelThrowsWithTheSpoonsThatAreLeftAndFallsWithTheLast) {
  Bring("Enemy_island_rotate_catapult");
  Wait(1);
  // With one of three spoons gone, a volley is two stones; the machine must stand until the third
  // is broken.
  Break(Part("Spoon2"));
  EXPECT_EQ(Volley(), 2);
  Break(Part("Spoon1"));
  EXPECT_FALSE(controller->weapon->IsDestroyed());
  Break(Part("Spoon3"));
  EXPECT_TRUE(controller->weapon->IsDestroyed());
}

TEST_F(IslandMachines, AFortressFightsOnWithOneOfItsWeapons) {
  for (auto [lost, left] : {std::pair("Barrel", "Spoon"), {"Spoon", "Barrel"}}) {
    Bring("Enemy_island_active_shield");
    Wait(0.5f);
    Break(Part(lost));
    Wait(4);
    // Only more than none is asked for, since shots fired during the wait above are counted too.
    EXPECT_GT(Volley(), 0) << left;
    Break(Part(left));
    EXPECT_TRUE(Within(1, [&] { return controller->weapon->IsDestroyed(); })) << left;
    Wait(8);
  }
}

TEST_F(IslandMachines, AShutterThatWasLeftOpenIsShutInTheNextLife) {
  Bring("Enemy_island_cover_cannon");
  ASSERT_TRUE(NextShot());
  EXPECT_GT(Part("Cover").Get<HingeJoint>()->Angle(), 60);
  // Breaks the hull while the cover stands open, so that the unit goes back to its pool in that
  // state and the next life has to shut it.
  Break(Part("Hull"));
  ASSERT_TRUE(Within(10, [&] { return !controller->object.IsActive(); }));
  Spawn();
  Wait(0.5f);
  EXPECT_NEAR(Part("Cover").Get<HingeJoint>()->Angle(), 0, 3);
}

TEST_F(IslandMachines, ABombardaKeepsItsPowerAndFiresWithoutItsFrontWheel) {
  Bring("Enemy_island_bombarda");
  float speed = NextShot()->GetBody()->Velocity().Length();
  EXPECT_NEAR(NextShot()->GetBody()->Velocity().Length(), speed, 1);
  Break(Part("FrontWheel"));
  EXPECT_TRUE(NextShot());
}

TEST_F(IslandMachines, ABombardaFiresPastTheIslandAboveIt) {
  Bring("Enemy_island_bombarda");
  Vector2 muzzle = NextShot()->transform.Position();
  SceneObject& rock = SceneObject::Create("Rock");
  rock.SetTag("Platform");
  rock.SetLayer(Layers::Number("Platform"));
  // The rock is 3 wide and centred 7 to the left of the muzzle, so it fills 5.5 to 8.5 in front of
  // it and reaches 15 above and below. A shot that gets 12 away has passed it.
  rock.transform.SetPosition(muzzle - Vector2(7, 0));
  rock.Add<BoxCollider>().SetSize({3, 30});
  Ref<Logic::Projectile::BaseProjectile> shot = NextShot();
  EXPECT_TRUE(Within(2, [&] { return shot->transform.Position().x < muzzle.x - 12; }));
}

TEST_F(IslandMachines, ADomeBreaksAtTwoHitsAndComesBackWhileItsGeneratorStands) {
  Bring("Enemy_island_harpoon_shielded");
  auto& gun = *controller->Get<Logic::Weapon::Ballista::EnemyIslandHarpoonShileded>();
  Wait(1);
  // The first hit must leave the dome up and the second take it down. After the full recharge time
  // it is back.
  gun.ShieldDefenceHitted(false);
  EXPECT_TRUE(gun.IsInvulnerability);
  gun.ShieldDefenceHitted(false);
  EXPECT_FALSE(gun.IsInvulnerability || gun.weaponShield->IsUp());
  Wait(gun.fullRechargeTime + 0.5f);
  EXPECT_TRUE(gun.IsInvulnerability && gun.weaponShield->IsUp());

  // The dome is taken down again, this time with the generator broken, and the same wait must not
  // bring it back.
  gun.weaponShield->ForceDeactivate();
  Break(Part("Generator"));
  Wait(gun.fullRechargeTime + 0.5f);
  EXPECT_FALSE(gun.IsInvulnerability || gun.weaponShield->IsUp());
}

TEST_F(IslandMachines, APedalCartDodgesThePlayersShotAndComesBack) {
  using Cart = Logic::Weapon::Ballista::EnemyIslandBallistaWithPedals;
  Bring("Enemy_island_ball_pedals");
  Cart& cart = *controller->GetBelow<Cart>();
  Wait(1);
  Transform& frame = Part("Hull").transform;
  for (int dodge = 0; dodge < 3; dodge++) {
    Ref<BaseProjectile> stone = projectiles->GetProjectileFromAIPool();
    // The stone comes from the enemies' pool but is spawned for Player1, so the cart takes it for
    // the player's shot.
    stone->SpawnProjectileAtCatapult(GameSide::Player1, SceneObject::Create("Above").transform, 1);
    stone->SetAsAdditional();
    stone->transform.SetPosition({-5, 10});
    stone->Shoot({0, 100}, false);
    ASSERT_TRUE(Within(0.2f, [&] { return cart.stateMove == Cart::StateMove::RIGHT; }));
    // Once the cart has begun to move the stone has done its work; taken away, it can neither hit
    // the cart nor set off another dodge.
    stone->ReturnToPool();
    EXPECT_TRUE(Within(2, [&] { return frame.Position().x > 18; }));
    ASSERT_TRUE(Within(3, [&] { return cart.stateMove == Cart::StateMove::STOP; }));
    Wait(1);
    // Each dodge must end where it began, near 12, after going beyond 18. Three in a row would
    // show a drift.
    EXPECT_NEAR(frame.Position().x, 12, 1.5);
  }
  EXPECT_TRUE(NextShot());
  EXPECT_FALSE(cart.IsDestroyed());
}

TEST_F(IslandMachines, AHarpoonChangesSidesWhenStruckAndDoesNoHarmWhenStuck) {
  Bring("Enemy_island_harpoon");
  auto harpoon = NextShot()->Get<Logic::Projectile::HarpoonProjectile>();
  Ref<BaseProjectile> stone = projectiles->GetProjectileFromAIPool();
  stone->ChangeLaunchedSide(GameSide::Player1);
  // The reaction is called directly, so no real collision has to be arranged. The harpoon takes
  // the side of the stone that struck it and leaves its set trajectory.
  harpoon->ProjectileProjectileReaction(stone->object);
  EXPECT_EQ(harpoon->Side(), GameSide::Player1);
  EXPECT_FALSE(harpoon->followTrajectory);

  harpoon = NextShot()->Get<Logic::Projectile::HarpoonProjectile>();
  harpoon->ProjectileStuck(SceneObject::Create("Wall"));
  Wait(0.1f);
  // A stuck harpoon deals no damage, and once loose it must be a dynamic body again.
  EXPECT_EQ(harpoon->GetProjectileDefaultDamage(), 0);
  harpoon->ProjectileUnstuck();
  EXPECT_EQ(harpoon->GetBody()->Kind(), BodyKind::Dynamic);
}
