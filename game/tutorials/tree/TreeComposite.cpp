/*
 * Runs children in turn or by a check, asking each for its routine only when it is reached.
 */
#include "game/tutorials/tree/TreeComposite.h"

namespace GameTutorial::Tree {

Routine TreeSequence::CompositeGet() {
  for (const std::unique_ptr<TreeNode>& child : children)
    if (std::optional<Routine> routine = child->Get()) co_await std::move(*routine);
  co_await NextFrame();
}

Routine TreeSelector::CompositeGet() {
  if (!checkRequest) co_return;
  // With a single child and a failed check, index 1 is out of range and nothing runs.
  size_t chosen = checkRequest() ? 0 : 1;
  if (chosen < children.size()) co_await Run(*children[chosen]);
}

}  // namespace GameTutorial::Tree
