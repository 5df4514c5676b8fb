/*
 * Tests when a level is made easier. The module's events are called by hand, and isEasier starts a
 * day and reads the decision.
 */
#include "game/data/records/ShopPanelDataType.h"
#include "game/level/simplification/SimplificationModule.h"
#include "tests/level/LevelTest.h"

using Simplification = LevelTest;

TEST_F(Simplification, FollowsLossesPurchasesAndTheLaunch) {
  using Module = Logic::Additional::SimplificationModule::SimplificationModule;
  Module& module = SceneObject::Create("Simplification").Add<Module>();
  module.maxRandomValue = 4;
  Wait(0.1f);
  auto isEasier = [&](int day, LevelType kind = LevelType::Simpl) {
    // LevelStarted takes no arguments, so the day and its kind have to be set here before it is
    // called.
    InitController::instance->currentMapLevel = day;
    InitController::instance->levelType = kind;
    Module::LevelStarted();
    return module.isLevelSimplified;
  };
  EXPECT_FALSE(isEasier(0, LevelType::Bonus));
  EXPECT_TRUE(isEasier(0)) << "the first day since the launch";
  Module::LevelFinished();

  // The loss is counted after each check: starts with 0, 1 and 2 losses are not easier, the one
  // after the third is.
  for (int loss = 0; loss < 3; loss++, Module::PlayerKilled()) EXPECT_FALSE(isEasier(1)) << loss;
  EXPECT_TRUE(isEasier(1));

  for (int loss = 0; loss < 2; loss++, Module::PlayerKilled()) EXPECT_FALSE(isEasier(2)) << loss;
  Module::SceneChanged("MapScene");
  EXPECT_TRUE(isEasier(2)) << "a day that was lost twice is remembered";

  Module::PurchaseCompleted(ShopPanelDataType::Projectiles);
  EXPECT_FALSE(isEasier(3));
  // Shields ease just the next day to start: day 4 is easier, day 5 is not. Projectiles ease none.
  Module::PurchaseCompleted(ShopPanelDataType::Shields);
  EXPECT_TRUE(isEasier(4));
  EXPECT_FALSE(isEasier(5));
}
