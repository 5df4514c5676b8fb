#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/math/Random.h"

// Every test has the same luck, whichever ran before it.
class SameChance : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override { Random::Shared().Seed(1); }
};

int main(int count, char** arguments) {
  setenv("SDL_AUDIODRIVER", "dummy", 0);  // nobody wants to hear the tests
  testing::InitGoogleTest(&count, arguments);
  testing::UnitTest::GetInstance()->listeners().Append(new SameChance);
  return RUN_ALL_TESTS();
}
