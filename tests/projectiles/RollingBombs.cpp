/*
 * Rolls, damages and teleports bombs without gravity, and checks when a robot bomb detonates and
 * when a scarab bomb keeps or regains its health. Roll gives a test its moving bomb, and Wait lets
 * time pass before the state is read.
 */
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/bombs/RoboBombProjectile.h"
#include "game/projectiles/bombs/ScarabBombProjectile.h"
#include "tests/combat/CombatTest.h"

namespace {
class RollingBombs : public CombatTest {
 protected:
  Logic::Projectile::BombProjectile& Roll(ProjectileType type, GameSide side, float speed) {
    Ref<BaseProjectile> bomb = Load(type, {0, height += 20}, side);
    bomb->GetBody()->SetGravityScale(0);
    // Speed times mass is the impulse that brings a bomb of whatever weight to that speed.
    bomb->Shoot({speed * bomb->GetBody()->Mass(), 0}, true);
    bomb->IsOnGround = true;
    return dynamic_cast<Logic::Projectile::BombProjectile&>(*bomb);
  }

  float height = 0;  // each has a lane of its own
};
}  // namespace

TEST_F(RollingBombs, ARobotGoesOffWhenItIsStoppedOrPushedBack) {
  // An AI robot heads for negative x: -8 is on its way, -1 already counts as stopped, and 8 is
  // pushed back.
  for (auto [speed, goesOff] : {std::pair{-8.0f, false}, {-1.0f, true}, {8.0f, true}}) {
    auto& robot = Roll(ProjectileType::RoboBomb, GameSide::AI, speed);
    Wait(0.1f);
    EXPECT_EQ(robot.IsDetonated(), goesOff) << speed;
  }
}

TEST_F(RollingBombs, AnEnemysRobotIgnoresATouchButNoSplash) {
  auto& robot = Roll(ProjectileType::RoboBomb, GameSide::AI, -8);
  robot.DetonateProjectile();
  EXPECT_FALSE(robot.IsDetonated());
  robot.ProjectileSplashDamageReact(*Load(ProjectileType::Bomb, {30, 0}, GameSide::AI));
  EXPECT_TRUE(robot.IsDetonated());
}

TEST_F(RollingBombs, AScarabsBombKeepsItsWoundsThroughAPortalOnly) {
  auto& bomb =
      dynamic_cast<Logic::Projectile::ScarabBombProjectile&>(Roll(ProjectileType::ScarabBomb, GameSide::AI, 0));
  bomb.TakeDamage(10);
  bomb.SelectForTeleport(bomb.object);
  Wait(0.2f);
  Park(bomb, {0, 20}, GameSide::AI);
  EXPECT_EQ(bomb.GetHealth(), bomb.maxHealth - 10);
  bomb.TakeDamage(bomb.GetHealth());
  EXPECT_TRUE(bomb.IsDetonated());
  Wait(0.5f);
  // Outside a teleport Park fills the health anew, now with the doubled multiplier.
  bomb.healthMultiplier = 2;
  Park(bomb, {0, 20}, GameSide::AI);
  EXPECT_EQ(bomb.GetHealth(), 2 * bomb.maxHealth);
}
