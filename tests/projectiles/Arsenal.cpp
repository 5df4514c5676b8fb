/*
 * Fires single kinds of projectile and checks what is peculiar to each: engines, chains, debris,
 * homing, the way arrows point, piercing and exploding bolts. Load gives a projectile ready on its
 * launcher, Shoot sends it off with an impulse, and Wait lets the world run until the result can
 * be read from bodies, parts or the pool. Some tests also send a projectile back to its pool and
 * ready it again, since the same object is used for later flights.
 */
#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/scenes/InitController.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/arrows/ArrowProjectile.h"
#include "game/projectiles/cores/ChainShotProjectile.h"
#include "runtime/physics/Smoothing.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/combat/CombatTest.h"

using Arsenal = CombatTest;

TEST_F(Arsenal, RocketLightsItsEngineOnlyAfterAHardShotAndAsSoonInSlowMotion) {
  // The engine needs more than 400: an impulse of exactly 400 leaves it dark, 401 lights it. The
  // third round repeats the hard shot at half speed and must light within the same wait.
  for (auto [impulse, scale] : {std::pair{400.0f, 1.0f}, {401.0f, 1.0f}, {401.0f, 0.5f}}) {
    Time::scale = scale;
    InitController::instance->isSlowmotionActive = scale < 1;
    Ref<BaseProjectile> rocket = Load(ProjectileType::PlayerRocket, {-30, impulse > 400 ? 10.0f : -10.0f});
    rocket->Shoot({impulse, 0}, true);
    Wait(0.35f);
    // A burning engine shows in the body's gravity scale, which is zero while the rocket drives
    // itself.
    EXPECT_EQ(rocket->GetBody()->GravityScale() == 0, impulse > 400) << impulse;
    rocket->ReturnToPool();
  }
  // The time scale is global and would slow whatever runs next.
  Time::scale = 1;
  InitController::instance->isSlowmotionActive = false;
}

TEST_F(Arsenal, RepelledRocketLosesItsEngineAndIsNotTooFast) {
  Ref<BaseProjectile> rocket = Load(ProjectileType::PlayerRocket, {-30, 0});
  rocket->Shoot({900, 0}, true);
  Wait(0.4f);
  rocket->Repel(Logic::Projectile::RepelSettings::Default());
  // Flying right, it is sent left at exactly 65, and a gravity scale above zero shows that the
  // engine is out.
  EXPECT_EQ(rocket->GetBody()->Velocity().x, -65);
  EXPECT_GT(rocket->GetBody()->GravityScale(), 0);
}

TEST_F(Arsenal, ChainShotSendsItsBallsApartAndIsWholeAgainAfterBreaking) {
  auto chain = Load(ProjectileType::Chain, {-30, 0})->Get<Logic::Projectile::ChainShotProjectile>();
  chain->shootForceMultiplier = 2;
  chain->Shoot({100, 50}, true);
  float mass = chain->GetBody()->Mass();
  // Velocity times mass gives back the impulse. The two balls get 155 and 25 upwards, and this
  // difference drives them apart.
  EXPECT_NEAR(chain->GetBody()->Velocity().y * mass, 155, 0.1f);
  EXPECT_NEAR(chain->chainShotProjectile->GetBody()->Velocity().y * mass, 25, 0.1f);

  Wait(0.3f);
  // One lost joint breaks the chain, so even the first link is cut from its parent. Returning and
  // parking must then restore each link's joint, activity and parent.
  Destroy(Ref<Component>(chain->chainParts[2]->Get<HingeJoint>()));
  Wait(0.1f);
  EXPECT_FALSE(chain->chainParts[0]->transform.Parent());
  chain->ReturnToPool();
  Park(chain, {-30, 0});
  for (const Ref<ChainPartProjectile>& link : chain->chainParts)
    EXPECT_TRUE(link->Get<HingeJoint>() && link->object.IsActive() && link->transform.Parent());
}

TEST_F(Arsenal, AChainHoldsTheBallThatPullsAtIt) {
  auto chain = Load(ProjectileType::Chain, {})->Get<Logic::Projectile::ChainShotProjectile>();
  chain->Shoot({20, 0}, true);
  chain->GetBody()->SetKind(BodyKind::Static);  // caught on an island
  Transform& other = chain->chainShotProjectile->transform;
  float farthest = 0;
  for (int i = 0; i < 20; i++) {
    // Renewed 20 times, this pull would carry a free ball about 30 units in a second; the chain
    // must stop it near 5.4.
    chain->chainShotProjectile->GetBody()->SetVelocity({0, -30});
    Wait(0.05f);
    farthest = std::max(farthest, (other.Position() - chain->transform.Position()).Length());
  }
  EXPECT_NEAR(farthest, 5.4f, 0.3f);
}

TEST_F(Arsenal, CrumbsWaitForTheirStoneButDoNotOutlastIt) {
  auto stone = Load(ProjectileType::Stone, {-30, 0})->Get<Logic::Projectile::StoneProjectile>();
  // Kept apart from the stone, because the crumbs are still asked for after the stone is
  // destroyed.
  Ref<Logic::Projectile::ProjectileDebris> crumbs = stone->debris;
  crumbs->ActivateDebris(stone->transform, {}, false);
  stone->object.SetActive(false);
  Wait(25);
  ASSERT_TRUE(crumbs);
  Destroy(Ref<SceneObject>(stone->object));
  Wait(12);
  EXPECT_FALSE(crumbs);
}

TEST_F(Arsenal, SeekerStoneFindsAStandingUnitButNoMovingOne) {
  for (bool stands : {true, false}) {
    Ref<SimpleWeaponGeneric> unit = MakeUnit({{20, -12}}, {5, 5});
    Ref<EnemyWeaponController> controller = unit->Get<EnemyWeaponController>();
    controller->IsWeaponStatic = stands;
    InfoGameplayController::instance->enemys = {controller};
    WeaponPart& part = *unit->weaponParts.front();
    part.SetCurrentHealth(1000);
    Load(ProjectileType::StoneSelfDirected, {-30, 0})->Shoot({300, 100}, true);
    Wait(3);
    // Losing more than 50 of the 1000 counts as a direct hit; less is put down to crumbs.
    EXPECT_EQ(part.CurrentComponentHealth() < 950, stands) << "its crumbs hurt a little too";
    Destroy(Ref<SceneObject>(unit->object));
  }
}

TEST_F(Arsenal, ArrowOfAMirroredArcherFliesTipFirst) {
  auto arrow = Load(ProjectileType::Arrow, {0, 0})->Get<Logic::Projectile::ArrowProjectile>();
  Transform& archer = SceneObject::Create("Archer").transform;
  archer.SetLocalScale({-1, 1, 1});
  arrow->SpawnProjectileAtCatapult(GameSide::AI, archer, 1);
  arrow->Shoot({-50, 0}, true);
  Wait(0.1f);
  // It flies left, so the collider at its tip must lie at least 0.5 to the left of its centre, in
  // spite of the archer's negative scale.
  EXPECT_LT(arrow->triggerCollider->Bounds().Center().x, arrow->transform.Position().x - 0.5f);
}

TEST_F(Arsenal, AnArrowDoesNotTrembleWhenKnockedNorWhereItLies) {
  Ref<BaseProjectile> arrow = Load(ProjectileType::Arrow, {-30, 0});
  arrow->Shoot(Vector2{30, 30} * arrow->GetBody()->Mass(), true);
  arrow->GetBody()->SetSpin(2000);
  Wait(Time::step);  // what came before decides whether the first frame has a step
  for (int frame = 0; frame < 20; frame++) {
    Wait(1 / 60.0f);
    Smoothing asDrawn;
    // The arrow's own axis points backwards, hence the half turn before it is compared with the
    // way it flies.
    EXPECT_NEAR(DeltaAngle(arrow->GetBody()->Velocity().Angle() + 180, arrow->transform.Angle()), 0, 5) << frame;
  }

  float angle = arrow->transform.Angle();
  arrow->GetBody()->SetSpin(0);
  for (int frame = 0; frame < 20; frame++) {
    // The velocity turns over with each frame. An arrow that still followed it would flip by 180
    // degrees each time, so it has to keep the angle it had before the loop.
    arrow->GetBody()->SetVelocity({0, frame % 2 ? 1.0f : -1.0f});
    Wait(1 / 60.0f);
    EXPECT_NEAR(DeltaAngle(angle, arrow->transform.Angle()), 0, 5) << frame;
  }
}

TEST_F(Arsenal, PiercingBoltHurtsEveryPartOnItsWay) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{0, 0}, {8, 0}});
  for (const Ref<WeaponPart>& part : unit->weaponParts) part->SetCurrentHealth(1000);
  Load(ProjectileType::HarpoonPierce, {-20, 0})->Shoot({240, 0}, true);
  Wait(1);
  for (const Ref<WeaponPart>& part : unit->weaponParts) EXPECT_LT(part->CurrentComponentHealth(), 1000);
}

TEST_F(Arsenal, BombBoltExplodesInPlaceOfTurningRound) {
  Ref<BaseProjectile> bolt = Load(ProjectileType::HarpoonExplosive, {-20, 0});
  bolt->Shoot({40, 0}, true);
  bolt->Repel(Logic::Projectile::RepelSettings::Default());
  Wait(0.3f);
  EXPECT_TRUE(bolt->IsInPool());
}
