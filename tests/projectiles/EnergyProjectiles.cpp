/*
 * Tests shots that act on others from a distance or steer themselves: black holes, whirls, laser
 * bombs, fireballs and vortices. Two projectiles are usually sent so that they pass at a known
 * distance and time, and the pool then tells which one was swallowed. The last test fires each of
 * two enemy kinds twice from one object, to show that a flight leaves nothing behind that spoils
 * the next.
 */
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/bombs/BigFireballProjectile.h"
#include "game/projectiles/energy/BundleOfEnergyProjectile.h"
#include "game/projectiles/energy/LaserBombProjectile.h"
#include "tests/combat/CombatTest.h"

namespace {
class EnergyProjectiles : public CombatTest {
 protected:
  // Shoot takes an impulse, so the wanted velocity is multiplied by the mass.
  Ref<BaseProjectile> Fire(ProjectileType type, Vector2 place, Vector2 velocity, GameSide side = GameSide::Player1) {
    Ref<BaseProjectile> shot = Load(type, place, side);
    shot->Shoot(velocity * shot->GetBody()->Mass(), true);
    return shot;
  }
};
}  // namespace

TEST_F(EnergyProjectiles, ABlackHoleSwallowsOnlyTheShotsThatComeNear) {
  auto hole = Fire(ProjectileType::BlackHole, {-10, 0}, {20, 0});
  auto near = Fire(ProjectileType::Steel, {10, 3}, {-20, 0}, GameSide::AI);
  auto far = Fire(ProjectileType::Steel, {10, 8}, {-20, 0}, GameSide::AI);
  // Closing at 40 over 20 units, they pass after about half a second, with 3 units between hole
  // and near shot and 8 to the far one.
  Wait(0.8f);
  EXPECT_TRUE(near->IsInPool());
  EXPECT_FALSE(far->IsInPool() || hole->IsInPool());

  // Loaded but not shot. The ball passes only 2 units above it, nearer than the one swallowed
  // before, and must still fly on.
  Load(ProjectileType::BlackHole, {-10, -10});
  auto atWeapon = Fire(ProjectileType::Steel, {0, -8}, {-20, 0}, GameSide::AI);
  Wait(0.6f);
  EXPECT_FALSE(atWeapon->IsInPool()) << "one that is still being aimed is no shield";
}

TEST_F(EnergyProjectiles, TheWhirlOfAnEnergeticBallSwallowsTheEnemysShot) {
  MakeUnit({{0, 0}});
  auto ball = Fire(ProjectileType::EnergeticBall, {-6, 0}, {20, 0});
  Wait(1.2f);
  // At a speed of 1 it could not cover the 9 units in the 1.5 seconds, so only the whirl can have
  // taken it.
  auto shot = Fire(ProjectileType::Steel, {0, 9}, {0, -1}, GameSide::AI);
  Wait(1.5f);
  EXPECT_TRUE(shot->IsInPool());
  EXPECT_FALSE(ball->IsInPool());
}

TEST_F(EnergyProjectiles, ALaserBombScattersItsChargesUnlessFrozen) {
  for (bool isFrozen : {true, false}) {
    auto bomb = Fire(ProjectileType::LaserBomb, {0, isFrozen ? 15.0f : 0.0f}, {1, 0});
    auto charges = bomb->Get<Logic::Projectile::LaserBombProjectile>()->childProjectiles;
    // Frozen for 5 seconds, well beyond the 1.25 after which the charges are counted.
    if (isFrozen) bomb->SetFrozen(5);
    Wait(1.25f);
    ASSERT_EQ(charges.size(), 8u);
    for (const auto& charge : charges) EXPECT_EQ(charge->IsLaunched(), !isFrozen);
  }
}

TEST_F(EnergyProjectiles, AFireballHomesInUnlessAPortalHasTakenIt) {
  SceneObject& target = SceneObject::Create("Target");
  target.transform.SetPosition({10, 0});
  for (bool isTaken : {false, true}) {
    auto ball = Load(ProjectileType::BigFireball, {-10, 0})->Get<Logic::Projectile::BigFireballProjectile>();
    ball->TargetProvider = target.transform;
    if (isTaken) ball->SelectForTeleport(target);
    // Shot straight up while the target lies 20 units to the right, so only homing can set it off
    // there.
    ball->Shoot({0, 10}, true);
    Wait(0.6f);
    EXPECT_EQ(ball->IsDetonated(), !isTaken);
    Wait(0.5f);
  }
}

TEST_F(EnergyProjectiles, AVortexFreezesAShotAndThrowsItBack) {
  auto vortex = Fire(ProjectileType::FrozenVortex, {10, 0}, {-1, 0}, GameSide::AI);
  auto shot = Fire(ProjectileType::Steel, {-10, 0}, {10, 0});
  Wait(1);
  EXPECT_TRUE(shot->IsFrozen());
  EXPECT_LE(shot->GetBody()->Velocity().x, 0);
  EXPECT_FLOAT_EQ(vortex->transform.LocalScale().x, 5);
}

TEST_F(EnergyProjectiles, TheEnemysOwnKindsHurtThePlayersWallTwice) {
  auto unit = MakeUnit({{-10, 0}}, {4, 80}, "", GameSide::Player1);
  WeaponPart& wall = *unit->weaponParts.front();
  wall.object.SetLayer(Layers::Number("PlayerWeaponLayer"));
  for (ProjectileType type : {ProjectileType::RocketCircling, ProjectileType::FrozenVortex}) {
    SCOPED_TRACE(ToText(type));
    auto shot = Load(type, {}, GameSide::AI);
    for (int flight = 0; flight < 2; flight++) {
      // Filled up before each flight, so that the second must do damage of its own.
      wall.SetCurrentHealth(10000);
      Park(shot, {15, 0}, GameSide::AI);
      shot->Shoot({-60, 0}, true);
      Wait(4);
      EXPECT_LT(wall.CurrentComponentHealth(), 10000);
      EXPECT_TRUE(shot->IsInPool());
    }
  }
}
