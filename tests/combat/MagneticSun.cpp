/*
 * Flies a magnetic sun through a unit of its own side and into one of the other side, then checks
 * by position, hidden sprite and pool that it went off there.
 */
#include "game/combat/special/MagneticSunProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/combat/CombatTest.h"

using MagneticSun = CombatTest;

TEST_F(MagneticSun, PassesThroughItsOwnSideAndGoesOffAtTheOther) {
  MakeUnit({{5, 0}}, {2, 2}, "", GameSide::AI);
  MakeUnit({{15, 0}}, {2, 2}, "", GameSide::Player2)->weaponParts[0]->object.SetLayer(Layers::Number("Default"));
  Ref<BaseProjectile> sun = Copy(Content::LoadTemplate("Projectiles/Projectile"))->Add<MagneticSunProjectile>();
  sun->InitProjectileInPool(projectiles);
  Park(sun, {0, 0}, GameSide::AI);
  sun->object.SetLayer(Layers::Number("Default"));  // which meets both sides
  sun->Shoot({200, 0}, true);
  Wait(0.5f);
  EXPECT_NEAR(sun->transform.Position().x, 10, 0.5f);
  Wait(0.25f);
  EXPECT_FALSE(sun->Get<SpriteRenderer>()->Enabled());
  // At 20 units a second it would be at 15 by now, so it stopped short.
  EXPECT_NEAR(sun->transform.Position().x, 13.3f, 0.7f);
  Wait(0.3f);
  EXPECT_TRUE(sun->IsInPool());
}
