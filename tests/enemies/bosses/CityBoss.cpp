/*
 * Tests one boss with five guns through its entrance, fight, ram and death. The fixture enlists it
 * and finds its component, and a test then spawns it and waits until its wheels stop. Most checks
 * collect the shots in flight and sort them into guns, so a test can say which guns fire in a span
 * of time. The tests break, freeze or interrupt the boss and compare that set with the one
 * expected.
 */
#include "game/enemies/bosses/city/CityBoss.h"
#include "game/data/records/weapon/ProjectileType.h"

#include <set>

#include "game/level/objects/Explosive.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class CityBossTest : public EnemyTest {
 protected:
  void SetUp() override {
    EnemyTest::SetUp();
    entrances = 0;
    EventManager::bossHideffect.Add(&OnShown);
    Enlist("CityBoss");
    // The boss is enlisted but not yet spawned, so the search has to include inactive objects.
    boss = controller->GetBelow<Logic::Weapon::CityBoss>(Inactive::Include);
  }
  void TearDown() override {
    EventManager::bossHideffect.Remove(&OnShown);
    EnemyTest::TearDown();
  }

  // A failed ASSERT leaves only this method. Callers that must not go on without a standing boss
  // wrap the call in ASSERT_NO_FATAL_FAILURE.
  void BringIn() {
    Spawn();
    ASSERT_TRUE(Within(15, [this] { return !boss->bossWheels[0]->useMotor; })) << "it stops";
  }
  // The guns that fire within so many seconds; the two cannons differ by the height of their muzzles.
  std::set<std::string> GunsFiring(float seconds) {
    std::set<std::string> guns;
    auto& flying = InfoGameplayController::instance->enemysProjectiles;
    flying.clear();
    // The condition returns false on purpose, so the full time is played. Emptying the list at
    // each poll counts a shot once and catches it near its muzzle, where its height still tells
    // the cannons apart: above the middle cannon by more than 2.5 means top.
    Within(seconds, [&] {
      for (const auto& shot : std::exchange(flying, {})) {
        bool isHigh = shot->transform.Position().y > boss->middleCannon->transform.Position().y + 2.5f;
        if (shot->projectileType == ProjectileType::Steel) guns.insert(isHigh ? "top" : "middle");
        if (shot->projectileType == ProjectileType::Bullet) guns.insert("bottom");
        if (shot->projectileType == ProjectileType::Stone) guns.insert("spoon");
        if (shot->projectileType == ProjectileType::Balk) guns.insert("balk");
      }
      return false;
    });
    return guns;
  }
  static void OnShown(int) { entrances++; }

  const std::set<std::string> allGuns = {"top", "middle", "bottom", "spoon", "balk"};
  static inline int entrances;
  Ref<Logic::Weapon::CityBoss> boss;
};

}  // namespace

TEST_F(CityBossTest, IsWholeAndFightsWithAllFiveGunsInEveryLife) {
  for (int life = 1; life <= 2; life++) {
    ASSERT_NO_FATAL_FAILURE(BringIn());
    EXPECT_EQ(entrances, life);
    EXPECT_EQ(GunsFiring(14), allGuns);
    // It stops by its distance from x 40, so an offset of 10 would put the first wheel at 30.
    EXPECT_NEAR(boss->bossWheels[0]->transform.Position().x, 40 - boss->offsetRightBound, 1);
    for (const auto& gunner : boss->GetAllCharacters()) EXPECT_FALSE(gunner->IsKilled());

    boss->bossExplosive->Explode(false, 0, -1);
    Wait(0.1f);
    for (const Ref<WeaponPart>& part : boss->weaponParts) EXPECT_TRUE(part->IsDestroyed()) << part->Name();
    ASSERT_TRUE(Within(10, [this] { return !controller->object.IsActive(); }));
    EXPECT_EQ(kills, life);
  }
}

TEST_F(CityBossTest, LiesOnItsBellyOnceItsWheelsAreGone) {
  ASSERT_NO_FATAL_FAILURE(BringIn());
  const Transform& hull = boss->weaponParts.front()->transform;
  float height = hull.Position().y;
  for (const auto& wheel : boss->bossWheels) Break(*wheel->Get<WeaponPart>());
  Wait(3);
  EXPECT_NEAR(hull.Position().y, height, 1);
}

// The frost lasts 12 seconds and the first watch ends at 11.1, so only the middle cannon can be
// heard. The second watch runs past the thaw, and the broken spoon alone stays missing.
TEST_F(CityBossTest, AFrozenGunWaitsAndABrokenOneIsSilent) {
  BringIn();
  for (const Ref<WeaponPart>& gun : {boss->topCannon, boss->bottomGun, boss->balkSpring}) gun->Freeze(12);
  Break(*boss->bossSpoon);
  Wait(0.1f);
  EXPECT_EQ(GunsFiring(11), std::set<std::string>{"middle"});
  EXPECT_EQ(GunsFiring(14), (std::set<std::string>{"top", "middle", "bottom", "balk"}));
}

TEST_F(CityBossTest, TakesUpEveryInterruptedCycleAfterAContinue) {
  BringIn();
  // The different waits stop the guns at different points of their cycles. Five seconds of silence
  // must follow, and then all five must fire again within 12.
  for (float moment : {0.0f, 1.3f, 2.9f}) {
    Wait(moment);
    EventManager::gameEnded(false);
    EXPECT_TRUE(GunsFiring(5).empty());
    EventManager::continueLevel();
    EXPECT_EQ(GunsFiring(12), allGuns);
  }
}

TEST_F(CityBossTest, RamsTheTowerWhenItsLastGunIsGoneAndDiesOnce) {
  SceneObject& tower = SceneObject::Create("Tower");
  tower.SetTag("TowerShieldSkill");
  tower.transform.SetPosition({-25, 0, 0});
  tower.Add<BoxCollider>().SetSize({4, 40});
  BringIn();
  // The balk launcher is left out, so one weapon remains and the boss has to stay where it is,
  // although the top gunner already flees.
  for (const Ref<WeaponPart>& gun : {boss->topCannon, boss->middleCannon, boss->bottomGun, boss->bossSpoon})
    Break(*gun);
  Wait(1);
  EXPECT_FALSE(boss->bossWheels[0]->useMotor);
  EXPECT_TRUE(boss->topCharacter->IsCharacterEscaping());

  Break(*boss->balkLauncher);
  ASSERT_TRUE(Within(20, [this] { return boss->IsDestroyed(); }));
  EXPECT_TRUE(boss->bossExplosive->IsExploded());
  // Leaves time for a second death to be counted, since the ram and the explosion could both
  // report one.
  Wait(5);
  EXPECT_EQ(kills, 1);
}
