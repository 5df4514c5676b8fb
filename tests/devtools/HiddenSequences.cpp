/*
 * Checks that a secret sequence is compared with the latest taps: 3, 1, 3, 1, 4 completes {3, 1,
 * 4}, and another 4 matches nothing.
 */
#include <gtest/gtest.h>

#include "game/devtools/sequences/Sequence.h"

TEST(HiddenSequences, AFalseStartCountsAsANewBeginning) {
  SecretSequences::Sequence sequence;
  sequence.sequenceIds = {3, 1, 4};
  std::vector<int> taps;
  for (auto [tap, match] : {std::pair(9, -1), {3, 0}, {1, 1}, {3, 0}, {1, 1}, {4, 2}, {4, -1}}) {
    taps.push_back(tap);
    EXPECT_EQ(sequence.GetMatchIndex(taps), match);
    EXPECT_EQ(sequence.TryActivate(taps), match == 2);
  }
}
