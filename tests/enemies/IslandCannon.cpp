/*
 * Puts one enemy, Enemy_island_cannon, through aiming, missing on purpose, losing parts, returning
 * from its pool, and a lost and continued level. SetUp enlists it once, and each test then spawns
 * it as often as it needs, moves time on by single frames or by Wait, and breaks parts by name.
 * What comes of that is read from the shared list of enemy projectiles, the kill count and the
 * state of the unit.
 */
#include "game/characters/CharacterBase.h"
#include "game/core/util/helper/Helper.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/enemies/EnemyTest.h"

namespace {

class IslandCannon : public EnemyTest {
 protected:
  void SetUp() override {
    EnemyTest::SetUp();
    Enlist("Enemy_island_cannon");
  }
  // The name must be that of an object under Island/Unit that carries a WeaponPart. It goes
  // through the controller, so it works from Enlist on, even before Spawn.
  WeaponPart& Part(const std::string& name) {
    return *controller->transform.Find("Island/Unit/" + name)->Get<WeaponPart>();
  }
};

}  // namespace

TEST_F(IslandCannon, TurnsItsBarrelStepByStepAndShootsWhereThatPoints) {
  Spawn();
  Transform& barrel = Part("Barrel").transform;
  std::vector<Ref<BaseProjectile>>& flying = InfoGameplayController::instance->enemysProjectiles;
  float angle = barrel.LocalAngle();
  int turns = 0;
  // Stops in the frame of the first shot, or after 600 frames (10 seconds), so that the barrel is
  // still at the angle it fired from when the two are compared.
  for (int frame = 0; frame < 600 && flying.empty(); frame++) {
    Loop::Frame(1 / 60.0f);
    float turn = std::fabs(DeltaAngle(angle, barrel.LocalAngle()));
    angle = barrel.LocalAngle();
    // A step of 0.75 degrees a frame, which is 45 a second, with a little room for rounding.
    EXPECT_LE(turn, 0.751f);
    turns += turn > 0;
  }
  ASSERT_EQ(flying.size(), 1u);
  EXPECT_GT(turns, 1);
  // The barrel's own angle points away from the flight of the ball, hence the half turn.
  EXPECT_NEAR(DeltaAngle(flying[0]->PreviousFrameVelocity.Angle(), barrel.Angle() + 180), 0, 0.5f);
}

TEST_F(IslandCannon, MissesThePlayersWeaponWhenItIsToMiss) {
  for (bool isStupid : {true, false}) {
    Spawn(isStupid);
    int near = 0;
    for (int shot = 0; shot < 12; shot++) {
      Ref<BaseProjectile> ball = NextShot();
      ASSERT_TRUE(ball);
      bool isNear = false;
      // Follows each ball for two seconds. However many frames it spends in the player's zone, it
      // counts as one near shot of the twelve.
      for (int frame = 0; frame < 120; frame++, Loop::Frame(1 / 60.0f))
        isNear |= ball->IsLaunched() && Helper::IsPointInPlayerZone(ball->transform.Position());
      near += isNear;
    }
    if (isStupid)
      EXPECT_LE(near, 1);
    else
      EXPECT_GE(near, 3);
  }
}

TEST_F(IslandCannon, FallsWithWhatItCannotDoWithout) {
  struct {
    const char* what;
    std::function<void()> loss;
    bool falls;
  } losses[] = {{"a wheel", [&] { Break(Part("FrontWheel")); }, false},
                {"the carriage", [&] { Break(Part("Carriage")); }, true},
                {"the barrel", [&] { Break(Part("Barrel")); }, true},
                {"its only gunner", [&] { unit->GetAllCharacters().at(0)->CharacteKilled(); }, true}};
  for (auto& [what, loss, falls] : losses) {
    kills = 0;
    Spawn();
    Wait(2.5f);
    // The loss is dealt twice on purpose: the second must not count as another kill. For the
    // barrel, kills must be 1 and not 2; for the wheel it stays 0.
    loss();
    loss();
    Wait(0.5f);
    EXPECT_EQ(unit->IsDestroyed(), falls) << what;
    EXPECT_EQ(kills, falls) << what;
    EXPECT_EQ(unit->GetAllCharacters().at(0)->IsKilled() || unit->GetAllCharacters().at(0)->IsEscaping(), falls)
        << what;
    Wait(2);
    EXPECT_EQ(controller->object.IsActive(), !falls) << what;
    // One that has only lost a wheel is still on the field here, so it is put away by hand before
    // the next Spawn.
    controller->object.SetActive(false);
  }
}

TEST_F(IslandCannon, ComesAgainWhole) {
  Spawn();
  Wait(2.5f);
  Vector3 place = Part("Barrel").transform.Position();
  Break(Part("FrontWheel"));
  Break(Part("Barrel"));
  Wait(1.5f);
  Wait(2.5f);
  EXPECT_FALSE(controller->object.IsActive());
  Spawn();
  Wait(2.5f);
  for (const Ref<WeaponPart>& part : unit->weaponParts)
    EXPECT_TRUE(part->object.IsActive() && !part->IsDestroyed()) << part->Name();
  EXPECT_LT(Distance(Part("Barrel").transform.Position(), place), 0.01f);
  EXPECT_TRUE(NextShot());
}

TEST_F(IslandCannon, HoldsItsFireBetweenALossAndTheContinue) {
  Spawn();
  EXPECT_TRUE(NextShot());
  EventManager::gameEnded(false);
  EXPECT_FALSE(NextShot());
  EventManager::continueLevel();
  EXPECT_TRUE(NextShot());
}

TEST_F(IslandCannon, LetsGoOfWhatItHasLoaded) {
  Spawn();
  Ref<Transform> muzzle = Part("Barrel").transform.Find("Muzzle");
  // A loaded ball hangs below the muzzle as its child until it is fired, so a first child means
  // that the cannon is loaded but has not shot.
  for (int frame = 0; frame < 600 && muzzle->ChildCount() == 0; frame++) Loop::Frame(1 / 60.0f);
  ASSERT_EQ(muzzle->ChildCount(), 1);
  Ref<BaseProjectile> ball = muzzle->Child(0)->Get<BaseProjectile>();
  EXPECT_FALSE(ball->object.IsActive()) << "a stone that hits the barrel would break on it";
  Break(Part("Carriage"));
  // Losing the carriage fells the unit, and the ball must then be let go as nobody's, not stay on
  // the muzzle.
  EXPECT_TRUE(ball->IsLaunched() && ball->Side() == GameSide::None);
}

TEST_F(IslandCannon, ThrowsAPieceAtThePlayerWhenLittleIsLeftButOnceAMinuteOnly) {
  int& bonus = Logic::Global::StatisticController::Instance().amountBonusPercentageAccuracy;
  bonus = 0;
  // This time is static and outlives a unit, so it is set back lest an earlier throw hold up the
  // first one here.
  Logic::Weapon::WeaponGeneric::NextTimeToBrokenPartFly = 0;
  Part("Barrel").partMaterial = WeaponPartMaterial::Wood;  // metal never flies
  // The bonus is a running total. Two broken parts add nothing, three add 5. The third wreck comes
  // about 7.5 seconds after that throw and adds nothing; the fourth comes some 70 seconds after it
  // and brings the total to 10.
  struct {
    std::vector<std::string> broken;
    float pause;
    int bonus;
  } wrecks[] = {{{"FrontWheel", "Carriage"}, 5, 0},
                {{"FrontWheel", "BackWheel", "Carriage"}, 5, 5},
                {{"FrontWheel", "BackWheel", "Carriage"}, 60, 5},
                {{"FrontWheel", "BackWheel", "Carriage"}, 5, 10}};
  for (auto& [broken, pause, expected] : wrecks) {
    Spawn();
    Wait(2.5f);
    for (const std::string& part : broken) Break(Part(part));
    Wait(pause);
    EXPECT_EQ(bonus, expected);
  }
}
