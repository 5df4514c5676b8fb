/*
 * Checks that guns and a laser behind a lid go on firing when something lies where the lid would
 * shut. Each test notes the place of the closed lid, waits until the weapon has opened fire, and
 * only then puts a wedge there. Three more shots, or three turns of the laser, must follow.
 */
#include "game/combat/rays/Laser.h"
#include "game/core/Tags.h"
#include "game/enemies/modules/rays/UniversalWeaponLaserCover.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "tests/enemies/EnemyTest.h"

namespace {

struct CoveredGun {
  const char *unit, *plan;
};

class CoveredGuns : public EnemyTest, public testing::WithParamInterface<std::tuple<CoveredGun, float>> {
 protected:
  // Where its lid lies now, something will lie that is not to be moved.
  Vector2 PlaceOfLid() const {
    // The unit must have a part named Cover. The centre of its collider is taken, not the position
    // of the part.
    auto lid = std::ranges::find(unit->weaponParts, "Cover", [](const auto& part) { return part->Name(); });
    return (*lid)->Get<Collider>()->Bounds().Center();
  }
  static void Jam(Vector2 place, float radius) {
    SceneObject& wedge = SceneObject::Create("Wedge");
    wedge.SetLayer(Layers::Number("PlayerProjectileLayer"));
    wedge.SetTag(Tags::Ground);  // any that nobody asks for its class
    wedge.transform.SetPosition(place);
    wedge.Add<CircleCollider>().SetRadius(radius);
  }
};

}  // namespace

TEST_P(CoveredGuns, FireOnWhenAShotKeepsTheirLidFromShutting) {
  auto [gun, radius] = GetParam();
  Enlist(gun.unit, gun.plan);
  Spawn();
  Wait(18);  // a cart has stopped
  // Has to be read before the first shot, while the lid is still shut; afterwards it would give
  // the place of the open lid.
  Vector2 shut = PlaceOfLid();
  ASSERT_TRUE(NextShot());
  Jam(shut, radius);
  for (int cycle = 1; cycle <= 3; cycle++) {
    Wait(3);
    // A second try is allowed, so one wait without a shot does not fail the cycle.
    EXPECT_TRUE(NextShot() || NextShot()) << cycle;
  }
}

// Six guns with three sizes of wedge make 18 cases.
INSTANTIATE_TEST_SUITE_P(
    Each, CoveredGuns,
    testing::Combine(testing::Values(CoveredGun{"Enemy_Ground_Boar", "Modules/Trials/CoveredCannon"},
                                     CoveredGun{"Enemy_Ground_Boar", "Modules/Trials/JawedCannon"},
                                     CoveredGun{"Enemy_Ground_Boar", "Modules/Trials/CoveredMachinegun"},
                                     CoveredGun{"Enemy_Ground_Turtle", ""}, CoveredGun{"Enemy_island_clam", ""},
                                     CoveredGun{"Enemy_island_covered_catapult", ""}),
                     testing::Values(0.2f, 0.4f, 0.8f)));

using CoveredLasers = CoveredGuns;

TEST_F(CoveredLasers, FireOnAsWell) {
  SceneObject& block = SceneObject::Create("Block");
  block.transform.SetPosition({-30, 0});
  block.Add<BoxCollider>().SetSize({4, 4});
  // Gives the laser a tower to aim at, made of this one block.
  InfoGameplayController::instance->towerParts = {block};
  Enlist("Enemy_island_spider");
  Spawn();
  auto& eye = *unit->GetBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponLaserCover>();
  Vector2 shut = PlaceOfLid();
  for (int cycle = 1; cycle <= 3; cycle++) {
    ASSERT_TRUE(Within(25, [&] { return eye.laser->object.IsActive(); })) << cycle;
    // One wedge, set while the laser burns and the lid is open, stays for all three cycles.
    if (cycle == 1) Jam(shut, 0.6f);
    ASSERT_TRUE(Within(5, [&] { return !eye.laser->object.IsActive(); }));
    Wait(2);
    // Shows that the wedge really holds the lid; if it could shut, the test would prove nothing.
    EXPECT_FALSE(eye.IsAllCoversClosed());
  }
}
