/*
 * Breaks and mends the tubes of a two-tubed launcher, once with each tube as the first to go.
 * Rockets in the air after a release tell how many tubes still fire, and the level may end only
 * with the second loss.
 */
#include "game/combat/part/WeaponPart.h"
#include "tests/player/PlayerTest.h"

namespace {
class DoubleRocketLauncher : public PlayerTest, public testing::WithParamInterface<std::vector<std::string>> {
 protected:
  DoubleRocketLauncher() { Saved::SetInt("SelectedWeapon", 11); }
  // Counts straight after the release, then waits 4 seconds so that these rockets are gone before
  // the next count.
  static size_t RocketsOfARelease() {
    LetGo();
    size_t flying = InfoGameplayController::instance->playerProjectiles.size();
    Wait(4);
    return flying;
  }
};
}  // namespace

// First the one tube is lost, and then the other.
TEST_P(DoubleRocketLauncher, GoesOnWithOneTubeAndWithTheRocketThatWasLoaded) {
  auto breakTube = [&](const std::string& name) {
    player->transform.Find("Launcher/" + name)->Get<WeaponPart>()->PartHit(nullptr, 9999, true, true);
    Wait(0.2f);
  };
  Pull(8);
  EXPECT_EQ(RocketsOfARelease(), 2u);
  Pull(8);
  // Broken after the pull, so the lost tube's loaded rocket must not fly.
  breakTube(GetParam().front());
  EXPECT_EQ(RocketsOfARelease(), 1u);
  Pull(8);
  EXPECT_EQ(RocketsOfARelease(), 1u);
  EXPECT_TRUE(display->ends.empty());
  breakTube(GetParam().back());
  EXPECT_FALSE(display->ends.empty());
}

TEST_P(DoubleRocketLauncher, PointsAMendedTubeWhereTheOtherAims) {
  Pull(8);
  LetGo();
  WeaponPart& lost = *player->transform.Find("Launcher/" + GetParam().front())->Get<WeaponPart>();
  lost.PartHit(nullptr, 9999, true, true);
  Wait(0.5f);
  lost.RepairPart(true);
  Wait(0.1f);
  float aim = player->transform.Find("Launcher/" + GetParam().back())->LocalAngle();
  // Rules out a pass in which both tubes merely rest at zero.
  EXPECT_GT(aim, 20);
  EXPECT_NEAR(lost.transform.LocalAngle(), aim, 0.1f);
}

INSTANTIATE_TEST_SUITE_P(EachTubeFirst, DoubleRocketLauncher,
                         testing::Values(std::vector<std::string>{"Barrel", "LowerBarrel"},
                                         std::vector<std::string>{"LowerBarrel", "Barrel"}));
