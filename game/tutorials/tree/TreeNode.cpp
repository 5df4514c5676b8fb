/*
 * Gives the routines of the single nodes, which read their node while they run.
 */
#include "game/tutorials/tree/TreeNode.h"

namespace GameTutorial::Tree {

Routine TreeNode::Run(TreeNode& node) {
  if (std::optional<Routine> routine = node.Get())
    co_await std::move(*routine);
  else
    co_await NextFrame();
}

Routine DelayNode::Delay() const {
  if (unscaled)
    co_await RealSeconds(delay);
  else
    co_await Seconds(delay);
}

Routine ActionNode::Act() const {
  if (callBack) callBack();
  // Even an empty action takes a frame, so two actions in a sequence do not share one.
  co_await NextFrame();
}

Routine RoutineNode::Call() const {
  if (callBack)
    co_await callBack();
  else
    co_await NextFrame();
}

}  // namespace GameTutorial::Tree
