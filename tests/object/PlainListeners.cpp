/*
 * Checks that a listener removed by an earlier listener during a call is skipped in that same
 * call.
 */
#include <gtest/gtest.h>

#include "runtime/object/Event.h"

namespace {
struct PlainListener {
  virtual ~PlainListener() = default;
  virtual void Hear(int value) { heard += value; }
  int heard = 0;
};

TEST(PlainListeners, AreCalledUntilTheMomentTheyAreRemoved) {
  // Static so that the lambda can use it without a capture; staying is local and dies first, hence
  // the Clear at the end.
  static Event<int> event;
  static PlainListener leaving;
  PlainListener staying;
  event.Add([](int value) {
    if (value == 10) event.Remove(&leaving, &PlainListener::Hear);
  });
  event.Add(&leaving, &PlainListener::Hear);
  event.Add(&staying, &PlainListener::Hear);
  event(1);
  event(10);
  EXPECT_EQ(leaving.heard, 1);
  EXPECT_EQ(staying.heard, 11);
  event.Clear();
}
}  // namespace
