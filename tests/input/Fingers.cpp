/*
 * Checks that touches go through their phases one frame at a time even if a whole tap is reported
 * between two frames. What is pressed, moved or released waits until Seen takes the next step.
 */
#include <gtest/gtest.h>

#include "runtime/input/Input.h"

namespace {
// Each call is a frame of its own, so calling it twice moves the touches on twice.
std::string Seen() {
  Input::Update();
  std::string seen;
  for (const Touch& touch : Input::Touches()) seen += std::to_string(touch.finger) + ToText(touch.phase) + " ";
  return seen;
}

TEST(Fingers, ShowOnePhaseAFrameHoweverFastTheyTap) {
  for (const Touch& touch : Input::Touches()) Input::Cancel(touch.finger);
  Seen(), Seen();  // what earlier tests left
  Input::Press(7, {10, 10});
  Input::Move(7, {20, 10});
  Input::Release(7);
  // The same finger presses again before its first tap was seen. That becomes a new touch, listed
  // behind finger 1.
  Input::Press(7, {50, 50});
  Input::Press(1, {90, 90});
  EXPECT_EQ(Seen(), "7Began 1Began ");
  EXPECT_TRUE(Input::PointerDown());
  EXPECT_EQ(Input::Pointer(), (Vector2{10, 10}));
  EXPECT_EQ(Seen(), "7Moved 1Stationary ");
  EXPECT_EQ(Input::Touches().front().delta, (Vector2{10, 0}));
  EXPECT_EQ(Seen(), "7Ended 1Stationary ");
  EXPECT_TRUE(Input::PointerReleased());
  EXPECT_EQ(Seen(), "1Stationary 7Began ");
  Input::Cancel(1);
  Input::Release(7);
  EXPECT_EQ(Seen(), "1Cancelled 7Ended ");
  EXPECT_EQ(Seen(), "");

  Input::Back();
  Input::Update();
  EXPECT_TRUE(Input::BackDown() && Input::BackDown()) << "several may ask";
  Input::Update();
  EXPECT_FALSE(Input::BackDown());
}
}  // namespace
