/*
 * Checks that the game stands still until everyone who paused it, told apart by a number, has let
 * go, and that a pause can be forbidden. The pause state is static, so the fixture resets it
 * before and after each test.
 */
#include <gtest/gtest.h>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/PauseStack.h"
#include "runtime/time/Time.h"

namespace {
class Pause : public testing::Test {
 protected:
  void SetUp() override { PauseStack::ForceRestoreAndUnpause(); }
  void TearDown() override { PauseStack::ForceRestoreAndUnpause(); }
};

TEST_F(Pause, LastsUntilTheLastLetsGo) {
  // True means that this call stopped the game, while later ones only add a holder.
  EXPECT_TRUE(PauseStack::Pause());
  EXPECT_FALSE(PauseStack::Pause(7));
  EXPECT_FALSE(PauseStack::Pause(7)) << "counts once";
  EXPECT_EQ(Time::scale, 0);
  EXPECT_FALSE(PauseStack::TryUnpause(7));
  EXPECT_FALSE(PauseStack::TryUnpause(7)) << "has let go already";
  EXPECT_TRUE(PauseStack::IsGamePaused());
  EXPECT_TRUE(PauseStack::TryUnpause());
  EXPECT_EQ(Time::scale, 1);
}

TEST_F(Pause, IsRefusedWhileSomebodyDisallowsIt) {
  PauseStack::DisAllowPausing(3);
  EXPECT_FALSE(PauseStack::Pause(1));
  EXPECT_FALSE(PauseStack::IsGamePaused());
  EXPECT_TRUE(PauseStack::TryAllowPausing(3));
  EXPECT_TRUE(PauseStack::Pause(1));
}

TEST_F(Pause, GoesBackToSlowMotionAndKeepsItsMeasure) {
  Time::scale = 0.25f;
  EventManager::slowMotionStarted();
  PauseStack::Pause(1);
  // The measure is 1 / 0.25 = 4 and is kept although the pause has set the time scale to 0.
  EXPECT_EQ(PauseStack::SlowmoInverceScaler(), 4);
  PauseStack::TryUnpause(1);
  EXPECT_EQ(Time::scale, 0.25f);
  EventManager::slowMotionEnded();
  EXPECT_EQ(PauseStack::SlowmoInverceScaler(), 1);
}
}  // namespace
