#pragma once

// Bonus levels come in blocks, and each block has one item for its prize.
struct BonusBlock {
  static constexpr int levels = 3;
  static int CountWon(int block);
};
