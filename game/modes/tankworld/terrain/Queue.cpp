/*
 * Keeps a doubly linked row of blocks, adding and taking at both ends while first, last and the
 * count stay in step. Links are set when a block joins and are not cut when it leaves.
 */
#include "game/modes/tankworld/terrain/Queue.h"

#include "game/modes/tankworld/terrain/Block.h"

namespace QuickTerrain2D {

void Queue::push(Ref<Block> block) {
  if (last) {
    last->right = block;
    block->left = last;
  } else {
    first = block;
  }
  last = block;
  n++;
}

void Queue::unshift(Ref<Block> block) {
  if (first) {
    first->left = block;
    block->right = first;
  } else {
    last = block;
  }
  first = block;
  n++;
}

Ref<Block> Queue::pop() {
  Ref<Block> taken = last;
  // True for one block and for none; an empty queue gives null.
  if (first == last) {
    nulify();
  } else {
    last = last->left;
    n--;
  }
  return taken;
}

Ref<Block> Queue::shift() {
  Ref<Block> taken = first;
  if (first == last) {
    nulify();
  } else {
    first = first->right;
    n--;
  }
  return taken;
}

}  // namespace QuickTerrain2D
