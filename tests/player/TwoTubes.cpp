#include "game/combat/part/WeaponPart.h"
#include "tests/player/PlayerTest.h"

namespace {
class DoubleRocketLauncher : public PlayerTest {
 protected:
  DoubleRocketLauncher() { Saved::SetInt("SelectedWeapon", 11); }
  static size_t RocketsOfARelease() {
    LetGo();
    size_t flying = InfoGameplayController::instance->playerProjectiles.size();
    Wait(4);
    return flying;
  }
};
}  // namespace

TEST_F(DoubleRocketLauncher, GoesOnWithOneTubeAndWithTheRocketThatWasLoaded) {
  Pull(8);
  EXPECT_EQ(RocketsOfARelease(), 2u);
  Pull(8);
  player->transform.Find("Launcher/Barrel")->Get<WeaponPart>()->PartDestroyed(false);
  Wait(0.2f);
  EXPECT_EQ(RocketsOfARelease(), 1u);
  Pull(8);
  EXPECT_EQ(RocketsOfARelease(), 1u);
  EXPECT_TRUE(display->ends.empty());
}
