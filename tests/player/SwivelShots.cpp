#include "game/level/statistics/StatisticController.h"
#include "tests/player/PlayerTest.h"

namespace {
// By its place among the player's weapons.
class CannonAndBallista : public PlayerTest, public testing::WithParamInterface<int> {
 protected:
  CannonAndBallista() { Saved::SetInt("SelectedWeapon", GetParam()); }
};
}  // namespace

INSTANTIATE_TEST_SUITE_P(Launchers, CannonAndBallista, testing::Values(1, 2, 7, 9, 10, 11));

TEST_P(CannonAndBallista, FiresThroughTheDots) {
  ASSERT_FALSE(player->transform.Find("Launcher/Arm"));
  for (float pull : {1.0f, 4.0f, 9.0f})
    for (float angle : {-60.0f, 20.0f, 85.0f}) ExpectFlightThroughTheDots(pull, angle);
}

TEST_P(CannonAndBallista, IsLostOnceAndWhatWasLoadedIsNoShot) {
  Pull(5);
  player->weapon->DestroyAllWeaponPart();
  LetGo();
  Wait(1);
  EXPECT_EQ(display->ends, std::vector{false});
  EXPECT_TRUE(Dots().empty());
  EXPECT_EQ(Logic::Global::StatisticController::Instance().numberOfShellsInLevel, 0);
}
