#pragma once
#include "runtime/object/Ref.h"

namespace QuickTerrain2D {

class Block;

// The active blocks from left to right, linked through the blocks themselves. One that leaves keeps its links.
class Queue {
 public:
  Ref<Block> first, last;

  int count() const { return n; }
  bool empty() const { return !first; }
  void push(Ref<Block> block);
  void unshift(Ref<Block> block);
  Ref<Block> pop();
  Ref<Block> shift();
  void nulify() { *this = {}; }

 private:
  int n = 0;
};

}  // namespace QuickTerrain2D
