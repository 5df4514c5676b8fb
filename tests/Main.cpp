#include <gtest/gtest.h>

#include <cstdlib>

int main(int count, char** arguments) {
  setenv("SDL_AUDIODRIVER", "dummy", 0);  // nobody wants to hear the tests
  testing::InitGoogleTest(&count, arguments);
  return RUN_ALL_TESTS();
}
