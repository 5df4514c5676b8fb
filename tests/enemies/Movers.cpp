/*
 * Follows units as they drive, fly, dig, fall and ride on each other, and checks where they and
 * their shots end up. Most tests enlist a real unit and disturb it at a chosen moment with frost,
 * a break or a rock, then compare positions after a measured wait. Bare builds a unit from
 * components instead, for kinds whose rules can be tested without a plan. Enlist and Bare both
 * change the fixture's current controller, so a test with two units must keep the first one's
 * before it makes the second. The fixture's kill count shows when a unit is gone for the level.
 */
#include "game/characters/CharacterPart.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/framework/ground/UnderGroundWeaponGeneric.h"
#include "game/enemies/framework/mixed/FlyWeaponGenericSubmodule.h"
#include "game/enemies/framework/mixed/GroundWeaponGenericSubmodule.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/units/machines/EnemyMixMonoWheel.h"
#include "runtime/physics/Body.h"
#include "tests/enemies/EnemyTest.h"

namespace {

// A digger with a fixed route: 30 units to the right and then 10 straight up, 40 in all.
class Mole : public Logic::Weapon::UnderGroundWeaponGeneric {
  FIELDS(Mole, UnderGroundWeaponGeneric)

 public:
  std::vector<Vector3> GetRoutePoints() override { return {{0, 0, 0}, {30, 0, 0}, {30, 10, 0}}; }
};

class Movers : public EnemyTest {
 protected:
  // Only puts the components together and makes the unit the controller's weapon. The caller must
  // still call InitializeWeapon and then spawn it, after any further components have been added.
  template <class Unit>
  Unit& Bare() {
    SceneObject& object = SceneObject::Create("Bare");
    controller = object.Add<EnemyWeaponController>();
    Unit& made = object.Add<Unit>();
    controller->weapon = made;
    object.Add<Logic::Weapon::UnitGroundMoving>();
    return made;
  }
};

}  // namespace

TEST_F(Movers, ACartWaitsOutTheFrostAndStopsAtItsDestination) {
  Enlist("Enemy_Ground_Boar");
  Spawn();
  auto& cart = dynamic_cast<Logic::Weapon::GroundWeaponGeneric&>(*unit);
  int arrivals = 0;
  cart.onArrivedToDestination().Add(unit, [&] { arrivals++; });
  Wait(3);
  // A single frozen wheel has to hold the whole cart.
  cart.wheels[0]->Get<WeaponPart>()->Freeze(3);
  Wait(1);
  // Measured one second into the frost, when the cart has come to a stop. The next check falls at
  // 2.5 seconds, still inside the 3 seconds of frost.
  float x = cart.CurrentPosition().x;
  Wait(1.5f);
  EXPECT_NEAR(cart.CurrentPosition().x, x, 0.2f);
  Wait(12);
  // Standing still in the frost must not be reported as an arrival; only the real one counts.
  EXPECT_EQ(arrivals, 1);
  EXPECT_NEAR(cart.CurrentPosition().x, 0, 1.5f);
  // The height asked for is -13.9, give or take 0.3.
  EXPECT_NEAR(cart.CurrentPosition().y, -16 + 2.1f, 0.3f) << "the hull does not sag";
}

// As bosses do all the time.
TEST_F(Movers, ACartSentOnAsItArrivesRumblesWithoutABreak) {
  // The manager is needed for SoundsManager::instance, through which the rumble is looked up. The
  // test owns this copy and destroys it at the end.
  Ref<SceneObject> sounds = Copy(Content::LoadTemplate("Managers/Core/SoundsManager"));
  Enlist("Enemy_Ground_Boar");
  Spawn();
  auto& mover = *unit->Get<Logic::Weapon::UnitGroundMoving>();
  // Searched anew at each call by the sound's name and the cart's id, because the object is
  // expected to be gone at the end.
  auto rumble = [&] {
    return SoundsManager::instance->transform.Find("Sounds: " + mover.movingSoundName +
                                                   std::to_string(mover.object.Id()));
  };
  int arrivals = 0, breaksBefore = -1;
  mover.onArrivedToDestination.Add(unit, [&] {
    // Only the first arrival sends the cart on. At the second it returns early, so the cart stays
    // where it is.
    if (++arrivals > 1) return;
    // Noted inside the arrival event, before the new order. If the rumble were switched off and on
    // again around it, the count of deactivations would have grown by the check below.
    breaksBefore = rumble()->object.Deactivations();
    mover.SetDestinationPosition(mover.CurrentPositionX() + 10);
    mover.StartWeaponMoving(0, 1);
  });
  ASSERT_TRUE(Within(20, [&] { return arrivals == 1; }));
  ASSERT_TRUE(rumble());
  EXPECT_EQ(rumble()->object.Deactivations(), breaksBefore);
  ASSERT_TRUE(Within(20, [&] { return arrivals == 2; }));
  Wait(0.1f);
  EXPECT_FALSE(rumble()) << "it stands";
  Destroy(sounds);
}

// On the tank's road carts drive to and fro, and frost may find one at rest.
TEST_F(Movers, ACartToldInFrostToDriveOnDoesSoAfterIt) {
  Enlist("Enemy_Ground_Boar");
  Spawn();
  auto& mover = *unit->Get<Logic::Weapon::UnitGroundMoving>();
  // The cart must be at rest before the frost, as the order to drive is the thing under test and
  // not a drive that was interrupted.
  ASSERT_TRUE(Within(20, [&] { return mover.IsArrived(); }));
  for (const auto& part : unit->weaponParts) part->Freeze(3);
  float rest = mover.CurrentPositionX();
  mover.SetDestinationPosition(rest - 10);
  mover.StartWeaponMoving(rest - 10, 1);
  // The order was given during 3 seconds of frost, and 2.5 seconds in the cart may not have moved
  // yet.
  Wait(2.5f);
  EXPECT_NEAR(mover.CurrentPositionX(), rest, 0.3f);
  Wait(6);
  // By now 5.5 seconds have passed since the thaw, and at least 8 of the 10 units must be behind
  // it.
  EXPECT_LT(mover.CurrentPositionX(), rest - 8);
}

// Each was held where nobody else would have set it going again; the mole breaks through the ground at that moment.
TEST_F(Movers, WhoeverIsHeldOnHisWayInGoesOnAfterwards) {
  enum class By { Dance, FrostOnCrew, FrostOnParts };
  // One row is a unit, the seconds after its spawn at which it is held, and the way of holding it.
  struct Hold {
    const char* name;
    float after;
    By by;
  };
  for (auto [name, after, by] :
       {Hold{"Enemy_forsage", 1.5f, By::Dance}, Hold{"Enemy_Ground_Loader", 2.5f, By::FrostOnCrew},
        Hold{"Enemy_Ground_Boer", 4, By::FrostOnParts}}) {
    SCOPED_TRACE(name);
    Enlist(name);
    Spawn();
    Wait(after);
    for (const auto& man : unit->GetAllCharacters()) {
      if (by == By::Dance) man->BeginCharacterForcedAnim(CharacterAnimType::Dancing, "Dance_1");
      if (by == By::FrostOnCrew) man->SetFrozen(2, true);
    }
    for (const auto& part : unit->weaponParts)
      if (by == By::FrostOnParts) part->Freeze(2);
    // Just longer than the 2 seconds of frost. The dance is ended by the call that follows, so in
    // all three cases the hold is over when the position is taken.
    Wait(2.1f);
    for (const auto& man : unit->GetAllCharacters()) man->StopCharacterForcedAnim(CharacterAnimType::Dancing);
    auto x = [&] { return unit->weaponParts.front()->transform.Position().x; };
    float held = x();
    Wait(10);
    // Ten seconds without further help must bring the unit at least 5 units on to the left.
    EXPECT_LT(x(), held - 5);
    Destroy(Ref<SceneObject>(controller->object));
  }
}

TEST_F(Movers, AHareShattersInFrostThatFindsItAtRest) {
  Enlist("Enemy_Ground_JumpMachine");
  Spawn();
  Body& hull = *unit->weaponParts.front()->GetRigidbody();
  // Waits until the machine has shown itself and its hull is nearly still, so the frost cannot
  // catch it in a jump.
  ASSERT_TRUE(Within(10, [&] { return unit->CheckShowed() && hull.Velocity().Length() < 0.1f; }));
  for (const auto& part : unit->weaponParts) part->Freeze(7);
  // The frost would last 7 seconds, so the end within 1 second comes from the freezing and not
  // from the thaw.
  EXPECT_TRUE(Within(1, [&] { return unit->IsDestroyed(); }));
}

TEST_F(Movers, ACartThatHasLeftTheViewAgainIsRemoved) {
  Enlist("Enemy_Ground_Boar");
  Spawn();
  auto& cart = dynamic_cast<Logic::Weapon::GroundWeaponGeneric&>(*unit);
  while (cart.CurrentPosition().x > InfoGameplayController::instance->HorizontalExtendRight()) Wait(0.02f);
  // The cart has just come into view. It is halted first, or it would drive back in from where the
  // next line puts it.
  cart.Get<Logic::Weapon::UnitGroundMoving>()->StopWeaponMoving(false);
  controller->transform.SetPosition(controller->transform.Position() + Vector3{35, 0, 0});
  Wait(4.5f);
  // After 4.5 seconds out of view the cart still has its chance to return; 2 seconds later it must
  // be gone, which the fixture counts as a kill.
  EXPECT_EQ(kills, 0);
  Wait(2);
  EXPECT_EQ(kills, 1);
}

TEST_F(Movers, AFrozenFlierDiesOnlyOnTheGround) {
  Enlist("Enemy_Fly_Fish");
  Spawn();
  auto& flier = dynamic_cast<Logic::Weapon::FlyWeaponGeneric&>(*unit);
  // Frost before the flier has come into view is to have no effect. The same call after 5 seconds
  // is the one that brings it down.
  flier.FrozenAllPart();
  EXPECT_FALSE(flier.IsFlyFrozen()) << "it is not in view yet";
  Wait(5);
  flier.FrozenAllPart();
  flier.WeaponHit(1e6f);
  // The blow is deadly, but the kill may be counted only once the flier has fallen, for which it
  // gets 3 seconds.
  EXPECT_EQ(kills, 0);
  Wait(3);
  EXPECT_EQ(kills, 1);
}

TEST_F(Movers, TheTicksGunnerFallsPastTheIslandThatItHangsFrom) {
  Enlist("Enemy_island_cannon");
  Spawn();
  // Kept here because the next Enlist makes the parasite's controller the current one.
  Ref<EnemyWeaponController> host = controller;
  Enlist("Enemy_island_parasite");
  // Attached before the spawn, so that the parasite appears on its host.
  controller->SetAsParasiteToWeapon(host);
  Spawn();
  auto man = controller->GetBelow<Logic::Character::CharacterBase>();
  man->transform.SetPosition(host->transform.Position() + Vector3{-1, -7, 0});  // as a blast throws him
  man->CharacteKilled();
  Wait(1.5f);
  // The man starts 7 below the host's position, so a limb has to fall at least 3 more. One caught
  // by the island would still be higher than that.
  for (const Ref<Logic::Character::CharacterPart>& limb : man->partList)
    EXPECT_LT(limb->transform.Position().y, host->transform.Position().y - 10) << limb->Name();
}

// It would hang in the rock.
class FallenFliers : public Movers, public testing::WithParamInterface<const char*> {};

TEST_P(FallenFliers, FallPastTheIslandThatTheyWereBefore) {
  Enlist(GetParam());
  Spawn();
  Logic::Weapon::WeaponGeneric& flier = *controller->weapon;
  // The flier must be well in view first, as the rock is then set right on top of it.
  ASSERT_TRUE(Within(15, [&] { return flier.IsWeaponInsideCameraView(4); }));
  Vector2 place = flier.GetBelow<WeaponPart>()->transform.Position();
  SceneObject& rock = SceneObject::Create("Rock");
  rock.SetLayer(Layers::Number("Platform"));
  rock.transform.SetPosition(place);
  // The rock is 18 high around the flier, so its underside lies 9 below the flier's place. The
  // last check uses the same 9: a piece must have left the rock through the bottom.
  rock.Add<BoxCollider>().SetSize({24, 18});
  for (const Ref<WeaponPart>& part : flier.GetAllBelow<WeaponPart>()) Break(*part);
  Wait(0.2f);
  std::vector<Ref<Component>> pieces;
  for (const auto& piece : FindAll<WeaponDebrisParticle>()) pieces.push_back(piece);
  // The first body part stands for the whole man.
  for (const auto& man : flier.GetAllBelow<Logic::Character::CharacterBase>()) pieces.push_back(man->partList.front());
  // Guards the loop below, which would pass with nothing to look at if the debris had not
  // appeared.
  EXPECT_GT(pieces.size(), 4u);
  Wait(1.8f);
  for (const Ref<Component>& piece : pieces) EXPECT_LT(piece->transform.Position().y, place.y - 9) << piece->Name();
}

INSTANTIATE_TEST_SUITE_P(Each, FallenFliers, testing::Values("Enemy_Fly_Fish", "Enemy_Single_Bird"));

TEST_F(Movers, ATallCartPassesInFrontOfAnIsland) {
  SceneObject& island = SceneObject::Create("Island");
  // With a controller, the tag and the layer the block is taken for an enemy island. It spans x
  // from 32.5 to 35.5 and y from -12.5 to 3.5, so it hangs in the way of a tall cart.
  island.Add<EnemyWeaponController>();
  island.SetTag("Platform");
  island.SetLayer(Layers::Number("Platform"));
  island.transform.SetPosition({34, -4.5f});
  island.Add<BoxCollider>().SetSize({3, 16});
  for (const char* name : {"Enemy_Ground_MillVagen", "Enemy_Ground_Sawshark", "Enemy_forsage"}) {
    Enlist(name);
    Spawn();
    // Passing x = 34 means that the front part has got beyond the middle of the island.
    EXPECT_TRUE(Within(20, [&] { return controller->weapon->weaponParts.front()->transform.Position().x < 34; }))
        << name;
    controller->object.SetActive(false);
  }
  Enlist("Enemy_Mix_MonoWheel");
  Spawn();
  Wait(5);
  // Without its jet pack the unit falls and goes on as a ground unit, which is the form to be
  // tried here.
  Break(*dynamic_cast<Logic::Weapon::EnemyMixMonoWheel&>(*unit).jetPackPart);
  const Transform& wheel = unit->weaponParts.front()->transform;
  ASSERT_TRUE(Within(4, [&] { return wheel.Position().y < -12; }));
  // Only now that the wheel is down is the island moved, to 9 units in front of it.
  float x = wheel.Position().x - 9;
  island.transform.SetPosition({x, -4.5f});
  EXPECT_TRUE(Within(15, [&] { return wheel.Position().x < x; }));
}

TEST_F(Movers, WhatACartThrowsFliesPastItsPeoplesIslands) {
  SceneObject& rock = SceneObject::Create("Rock");
  rock.SetTag("Platform");
  rock.SetLayer(Layers::Number("Platform"));
  rock.Add<BoxCollider>().SetSize({6, 30});
  for (const char* name : {"Enemy_Ground_Sawshark", "Enemy_Ground_Boar"}) {
    // Far to the left and out of the way while the next cart drives in, since the rock is shared
    // by both rounds.
    rock.transform.SetPosition({-60, 2});
    Enlist(name);
    Spawn();
    Wait(10);
    float x = controller->weapon->weaponParts.front()->transform.Position().x;
    // The rock now spans from 21 to 15 units ahead of the cart and is 30 high. The shot counts as
    // past at 22, one unit behind the far side.
    rock.transform.SetPosition({x - 18, 2});
    Ref<BaseProjectile> shot = NextShot();
    ASSERT_TRUE(shot) << name;
    // A shot that has gone back to the pool is not past, wherever its transform may be. The shot
    // is captured by reference, so the check follows the later shots as well.
    auto isPast = [&] { return !shot->IsInPool() && shot->transform.Position().x < x - 22; };
    EXPECT_TRUE(Within(3, isPast)) << name;
    // The layer stays the same and only the tag changes, so the passage must depend on what the
    // obstacle is.
    rock.SetTag("TransferContactToParent");
    shot = NextShot();
    EXPECT_FALSE(Within(3, isPast)) << name << ": a barrel of the tank's road";
    rock.SetTag("Platform");

    // The same projectile is used again from a muzzle that is not part of the cart. Leave to pass
    // must not stick to it from its earlier flight.
    shot->ReturnToPool();
    SceneObject& muzzle = SceneObject::Create("Muzzle");
    muzzle.transform.SetPosition({x, 0});
    shot->SpawnProjectileAtCatapult(GameSide::AI, muzzle.transform, 1);
    shot->Shoot({-400, 0}, true);
    EXPECT_FALSE(Within(3, isPast)) << name << ": another's";
    controller->object.SetActive(false);
  }
}

TEST_F(Movers, WhatAFlierShootsBeforeAnIslandFliesOutOfIt) {
  for (const char* flier : {"Enemy_Fly_Fish", "Enemy_Mix_MonoWheel"}) {
    SCOPED_TRACE(flier);
    Enlist(flier);
    Spawn();
    Wait(5);
    Ref<SceneObject> island = Copy(Content::LoadTemplate("Enemy/SmallIsland"));
    Ref<Transform> rock = island->transform.Find("Island");
    Transform& muzzle =
        unit->GetBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponCannon>()->projectileSpawnPosition->transform;
    // Only the rock itself is wanted. It is taken out of the template before the rest of the
    // island is destroyed, or it would go with its parent.
    rock->SetParent(nullptr);
    Destroy(island);
    Destroy(rock->Find("Clearing")->object);  // it is the level that tells it whom to clear away
    std::vector<Ref<BaseProjectile>>& flying = InfoGameplayController::instance->enemysProjectiles;
    flying.clear();
    ASSERT_TRUE(Within(10, [&] {
      // The flier keeps moving, so the rock is carried along with the muzzle until a shot appears.
      // From then on it stands still and the shot has to find its own way out.
      if (flying.empty()) rock->SetPosition(muzzle.Position() + Vector3{-1.5f, 4, 0});
      return !flying.empty();
    }));
    Ref<BaseProjectile> shot = flying.back();
    float x = shot->transform.Position().x;
    // The distance is counted from where the shot was first seen, close to the rock.
    EXPECT_TRUE(Within(1.5f, [&] { return shot->transform.Position().x < x - 10; }));
    Destroy(rock->object);
  }
}

// A shield beside it throws it back there. In rock that closed around it, it hung and spun for a minute.
TEST_F(Movers, AShotThrownBackInsideAnIslandLeavesItAndMeetsItFromThenOn) {
  Enlist("Enemy_Ground_Boar");
  Spawn();
  Wait(10);
  Ref<SceneObject> island = Copy(Content::LoadTemplate("Enemy/SmallIsland"));
  Ref<Transform> rock = island->transform.Find("Island");
  rock->SetParent(nullptr);
  Destroy(island);
  float x = controller->weapon->weaponParts.front()->transform.Position().x;
  for (float height : {4.0f, 6.0f}) {
    SCOPED_TRACE(height);
    rock->SetPosition({x - 18, 5});
    Ref<BaseProjectile> shot = NextShot();
    ASSERT_TRUE(shot);
    auto ahead = [&] { return shot->transform.Position().x - rock->Position().x; };
    // The shot is still the cart's own here and passes the middle of the rock unhindered.
    ASSERT_TRUE(Within(3, [&] { return ahead() < 0; }));
    // The rock is put 4 and then 6 units above the shot, so that it closes around it at two
    // different depths.
    rock->SetPosition(shot->transform.Position() + Vector3{0, height});
    shot->ChangeLaunchedSide(GameSide::Player1);
    shot->Get<Body>()->SetVelocity({40, 0});
    // At a speed of 40 half a second is worth 20 units, so a free shot passes 10 with time to
    // spare, while one that is stuck does not.
    EXPECT_TRUE(Within(0.5f, [&] { return ahead() > 10; }));
    // Now the rock is set 10 units ahead of the shot, a quarter of a second away at that speed.
    // Having once left it, the shot must be stopped and may not reach the middle.
    rock->SetPosition(shot->transform.Position() + Vector3{10, 3});
    EXPECT_FALSE(Within(0.5f, [&] { return ahead() > 0; }));
  }
}

// Pressed from all sides by the wedges of its outline, one hung there for twenty seconds.
TEST_F(Movers, AStoneWithinTheMillsHeadFallsOutOfTheCart) {
  Enlist("Enemy_Ground_MillVagen");
  Spawn();
  Wait(12);
  Transform& head = *unit->transform.Find("Head");
  Transform& muzzle = SceneObject::Create("Muzzle").transform;
  // Two places inside the head, as offsets from its position.
  for (Vector2 place : {Vector2{-0.1f, 0.75f}, Vector2{-0.9f, 1}}) {
    SCOPED_TRACE(place.x);
    muzzle.SetPosition(head.Position() + Vector3(place));
    Ref<BaseProjectile> stone = Copy(Content::LoadTemplate("Projectiles/Stone"), muzzle)->Get<BaseProjectile>();
    stone->InitProjectileInPool(projectiles);
    stone->SpawnProjectileAtCatapult(GameSide::Player1, muzzle, 1);
    // Almost no push, so it is its own weight that has to bring the stone out of the head and 4
    // units below it.
    stone->Shoot({0.1f, 0}, false);
    EXPECT_TRUE(Within(2, [&] { return stone->transform.Position().y < head.Position().y - 4; }));
  }
}

TEST_F(Movers, ADiggerComesUpAtTheEndOfItsRouteUnlessItDiesBefore) {
  Mole& mole = Bare<Mole>();
  controller->InitializeWeapon(nullptr, projectiles);
  // The same mole is spawned twice: first it finishes its route, and then it dies on the way.
  for (bool dies : {false, true}) {
    controller->SpawnWeapon({});
    mole.StartUndergroundMoving();
    Wait(2);
    // The protection lasts while the mole is underground, so it tells here where the mole is.
    EXPECT_TRUE(mole.IsProtectsFtomAnubisRetributionSkill());
    if (dies) mole.WeaponDestroyed();
    Wait(0.4f);
    // The 40 units of the route end between 2 and 2.4 seconds. The living mole has come up by then
    // and lost its protection, while the dead one never comes up and keeps it.
    EXPECT_EQ(mole.IsProtectsFtomAnubisRetributionSkill(), dies);
  }
}

TEST_F(Movers, AMixedUnitChangesItsFormAndEndsWithAnyOfThem) {
  auto& mixed = Bare<Logic::Weapon::MixWeaponGeneric>();
  auto& wings = mixed.object.Add<Logic::Weapon::FlyWeaponGenericSubmodule>();
  auto& wheels = mixed.object.Add<Logic::Weapon::GroundWeaponGenericSubmodule>();
  // Both forms and the starting status have to be set before InitializeWeapon, which sets up the
  // unit from them.
  mixed.subControllers = {wings, wheels};
  mixed.weaponStatus = MixWeaponStatus::Fly;
  controller->InitializeWeapon(nullptr, projectiles);
  Spawn();
  // A submodule has to name the mixed unit as its weapon, not itself.
  EXPECT_EQ(wheels.GetWeaponGeneric().Get(), &mixed);
  Wait(0.5f);

  mixed.ChangeWeaponStatus(MixWeaponStatus::Ground);
  float x = mixed.transform.Position().x;
  Wait(0.5f);
  // Exact equality is meant: the change of form alone must not shift the unit sideways.
  EXPECT_EQ(mixed.transform.Position().x, x);
  EXPECT_TRUE(controller->CheckGroundWeapon() && wheels.Enabled() && !wings.Enabled());

  wings.WeaponDestroyed();
  wheels.WeaponDestroyed();
  EXPECT_TRUE(mixed.IsDestroyed());
  // Both forms report their end, yet the unit may be counted only once.
  EXPECT_EQ(kills, 1);
}

TEST_F(Movers, AHostStaysUntilItsParasiteIsGone) {
  Enlist("Enemy_island_cannon");
  Spawn();
  Ref<EnemyWeaponController> host = controller;
  Enlist("Enemy_island_cannon_new");
  Spawn();
  controller->SetAsParasiteToWeapon(host);
  // The host is sent away first and must wait, still active, for as long as the parasite is
  // attached to it.
  host->ReturnWeaponToPool();
  Wait(1);
  EXPECT_TRUE(host->object.IsActive());
  controller->ReturnWeaponToPool();
  Wait(0.1f);
  EXPECT_FALSE(host->object.IsActive());
}

TEST_F(Movers, ABeatenHostLeavesItsParasiteOnlyTheIsland) {
  Enlist("Enemy_island_cannon");
  Spawn();
  Ref<EnemyWeaponController> host = controller;
  // Taken while unit still means the host, because the parasite's Enlist comes next.
  Ref<WeaponPart> part = unit->weaponParts.front();
  Enlist("Enemy_island_parasite");
  controller->SetAsParasiteToWeapon(host);
  Spawn();
  host->weapon->WeaponDestroyed();
  Wait(1.8f);
  // The beaten host's parts stay for about 2 seconds: still there at 1.8, gone at 2.2.
  EXPECT_TRUE(part->IsActive());
  Wait(0.4f);
  EXPECT_FALSE(part->IsActive());
  // The island has to outlast the parts, since the parasite still hangs on it.
  EXPECT_TRUE(host->Island()->IsActive());
  controller->ReturnWeaponToPool();
  Wait(2.1f);
  // Once the parasite has left, nothing holds the island and the host's whole object goes out of
  // use.
  EXPECT_FALSE(host->object.IsActive());
  Enlist("Enemy_island_cannon");  // its records
  host->object.SetActive(true);
  host->SpawnWeapon({});
  // A part put away after the defeat must return with the next life of the same host.
  EXPECT_TRUE(part->IsActive());
}
