/*
 * Plays through the attacks of island enemies named after animals and a few others: volleys,
 * lasers, spawned units and the knocking away of shots. Bring enlists and spawns an island by the
 * short form of its name and returns the module under test, after which the tests sample the
 * level's lists of projectiles while time passes. Those lists belong to the shared
 * InfoGameplayController, so tests that count shots clear them or collect ids. The laser tests
 * need RaiseTower first, which gives the beam something to hit.
 */
#include <set>

#include "game/combat/rays/Laser.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/rays/UniversalWeaponLaserCover.h"
#include "game/enemies/modules/rays/UniversalWeaponTesla.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnitCover.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class ModuleIslands : public EnemyTest {
 protected:
  // Takes the name without its common prefix. Unlike a plain Spawn it also fetches the module,
  // which must exist in the unit because the result is dereferenced.
  template <class Module = Logic::Weapon::UniversalWeapon::UniversalWeaponBase>
  Module& Bring(const std::string& animal) {
    Enlist("Enemy_island_" + animal);
    Spawn();
    return *unit->GetBelow<Module>();
  }
  // The block is 4 wide around x = -30, so its near face lies at -28. It replaces the whole list
  // of tower parts.
  static void RaiseTower() {
    SceneObject& block = SceneObject::Create("Block");
    block.transform.SetPosition({-30, 0});
    block.Add<BoxCollider>().SetSize({4, 4});
    InfoGameplayController::instance->towerParts = {block};
  }
};

// The animal also becomes the name of the test instance, so it must be unique and hold only
// characters that GoogleTest accepts in a test name.
struct Volley {
  const char* animal;
  size_t shots;
};
class Volleys : public ModuleIslands, public testing::WithParamInterface<Volley> {};

}  // namespace

TEST_P(Volleys, HoldTheirNumberOfShotsTimeAfterTime) {
  Bring(GetParam().animal);
  for (int volley = 0; volley < 2; volley++) {
    ASSERT_TRUE(NextShot());
    std::set<int> seen;
    // The condition never comes true, so Within runs its full 1.5 seconds and serves as a sampler.
    // Collecting ids counts a shot once however many frames it is seen in, and still counts it
    // after it has left the list.
    Within(1.5f, [&] {
      for (const auto& shot : InfoGameplayController::instance->enemysProjectiles) seen.insert(shot->Id());
      return false;
    });
    EXPECT_EQ(seen.size(), GetParam().shots);
  }
}

INSTANTIATE_TEST_SUITE_P(Each, Volleys,
                         testing::Values(Volley{"kangaroo", 2}, Volley{"cerberus", 3}, Volley{"clam", 2},
                                         Volley{"armadillo", 1}, Volley{"octopus", 5}, Volley{"hamster", 3},
                                         Volley{"koala", 2}),
                         [](const auto& row) { return row.param.animal; });

TEST_F(ModuleIslands, AnOctopusThrowsTheRestOfAVolleyOnceItHasThawed) {
  Bring("octopus");
  ASSERT_TRUE(NextShot());
  // A reference to the level's own list, so that clearing it below really removes the first shot
  // from the count.
  std::vector<Ref<BaseProjectile>>& flying = InfoGameplayController::instance->enemysProjectiles;
  unit->GetAllCharacters().front()->SetFrozen(2, true);
  flying.clear();
  // The crew is frozen for 2 seconds, so nothing may fly during the first 1.8.
  EXPECT_FALSE(Within(1.8f, [&] { return !flying.empty(); }));
  // Four are left of the octopus's volley of five, since the first was cleared away. The window
  // closes 3.3 seconds after the freeze began, 1.3 after the thaw.
  EXPECT_TRUE(Within(1.5f, [&] { return flying.size() == 4; }));
}

// From a high island the player lies far below the muzzle; the shot must not fly over him, or end in the island's turf.
TEST_F(ModuleIslands, ShotsFromAHighIslandComeDownToThePlayer) {
  Vector2 crew = InfoGameplayController::instance->playerCharacters.front()->transform.Position();
  // Near enough means less than 6 to either side and less than 4 above. There is no lower bound,
  // so a shot that passes over him at a height of 4 or more does not count.
  auto isAtCrew = [crew](const Ref<BaseProjectile>& shot) {
    Vector2 off = Vector2(shot->transform.Position()) - crew;
    return std::fabs(off.x) < 6 && off.y < 4;
  };
  for (const char* animal : {"ballista", "flak", "hamster", "owl_post", "crossbowman", "koala"}) {
    Enlist(std::string("Enemy_island_") + animal);
    Spawn();
    controller->transform.SetPosition({0, 9, 0});
    EXPECT_TRUE(Within(60, [&] {
      return std::ranges::any_of(InfoGameplayController::instance->enemysProjectiles, isAtCrew);
    })) << animal;
    // The island is put away and its shots are dropped, or a leftover shot could let the next
    // animal pass.
    controller->object.SetActive(false);
    InfoGameplayController::instance->enemysProjectiles.clear();
  }
}

TEST_F(ModuleIslands, AChameleonFiresItsKindsInTurn) {
  Bring("chameleon");
  using enum ProjectileType;
  // Steel stands at both ends of the list to show that the turn starts over after three kinds.
  for (ProjectileType kind : {Steel, FireStone, Snowball, Steel}) {
    Ref<BaseProjectile> shot = NextShot();
    ASSERT_TRUE(shot);
    EXPECT_EQ(shot->projectileType, kind);
  }
}

TEST_F(ModuleIslands, ALaserReachesTheTowerThroughFieldsThatNobodySees) {
  RaiseTower();
  auto& lamp = Bring<Logic::Weapon::UniversalWeapon::UniversalWeaponLaser>("inferno");
  Vector2 muzzle = lamp.projectilePosition->Position();
  // Puts the field halfway between the muzzle and the tower, right in the path of the beam.
  Copy(Content::LoadTemplate("Projectiles/Push"))->transform.SetPosition((muzzle + Vector2{-30, 0}) / 2);
  SceneObject& watch = SceneObject::Create("Watch");  // as a cart has it that dodges shots
  watch.transform.SetPosition(muzzle);
  BoxCollider& reach = watch.Add<BoxCollider>();
  reach.SetSize({20, 20});
  // The box surrounds the muzzle, so the beam starts inside it. Being a trigger, it must not count
  // as an obstacle.
  reach.SetTrigger(true);
  ASSERT_TRUE(Within(15, [&] { return lamp.laser->object.IsActive(); }));
  // The tower's near face is at -28, which leaves 3 units to spare. A beam stopped by the field or
  // the box would end far to the right of this.
  EXPECT_LT(lamp.laser->endPoint->transform.Position().x, -25);
}

TEST_F(ModuleIslands, ACoveredLaserEndsItsShotAndShutsAlsoWhenFrostCutsItShort) {
  RaiseTower();
  auto& eye = Bring<Logic::Weapon::UniversalWeapon::UniversalWeaponLaserCover>("spider");
  // The frozen shot stands between two ordinary ones, so the last round shows that the cover and
  // the laser work again afterwards.
  for (bool freezes : {false, true, false}) {
    ASSERT_TRUE(Within(15, [&] { return eye.laser->object.IsActive(); }));
    EXPECT_TRUE(eye.IsAllCoversOpened());
    if (freezes) eye.launcher->Freeze(1);
    // An ordinary shot may take up to 4 seconds to end, but frost must put the beam out almost at
    // once. The covers then get the same 3 seconds to shut in both cases.
    EXPECT_TRUE(Within(freezes ? 0.1f : 4, [&] { return !eye.laser->object.IsActive(); }));
    EXPECT_TRUE(Within(3, [&] { return eye.IsAllCoversClosed(); }));
  }
}

TEST_F(ModuleIslands, AHiveOpensForEachWaspAndKeepsToItsLimit) {
  auto& hive = Bring<Logic::Weapon::UniversalWeapon::UniversalWeaponSpawnUnitCover>("hive");
  EXPECT_TRUE(Within(25, [&] { return hive.CountActiveUnits() == 2; }));
  // Watches for 10 more seconds after the limit of two was reached; a third unit at any moment
  // would fail it.
  EXPECT_FALSE(Within(10, [&] { return hive.CountActiveUnits() > 2; }));
}

TEST_F(ModuleIslands, AnEelKnocksAwayOneShotACharge) {
  auto& eel = Bring<Logic::Weapon::UniversalWeapon::UniversalWeaponTesla>("eel");
  ASSERT_TRUE(Within(10, [&] { return eel.IsWeaponRecharged(); }));
  InfoGameplayController& level = *InfoGameplayController::instance;
  // Two shots are sent at different heights while the eel holds a single charge.
  for (float y : {6.0f, 12.0f}) {
    SceneObject& sling = SceneObject::Create("Sling");
    sling.transform.SetPosition({4, y});
    Ref<BaseProjectile> shot = projectiles->GetSpecialProjectileFromAiPool("Enemy_island_eel", ProjectileType::Steel);
    shot->SpawnProjectileAtCatapult(GameSide::Player1, sling.transform, 1);
    shot->Shoot({50, 0}, false);
    // Entered by hand, because the shot is launched here without a player's weapon that could list
    // it.
    level.playerProjectiles.push_back(shot);
  }
  Wait(0.2f);
  EXPECT_EQ(level.playerProjectileId.size(), 1u);
  // Having dealt with one shot the eel must be out of charge, which is why the second gets past
  // it.
  EXPECT_FALSE(eel.IsWeaponRecharged());
}
