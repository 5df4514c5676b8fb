#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "runtime/time/Routine.h"

namespace GameTutorial::Tree {

// A step of a tutorial, or several. It outlives the routine that it gives.
class TreeNode {
 public:
  virtual ~TreeNode() = default;
  // None when there is nothing to do.
  virtual std::optional<Routine> Get() = 0;

 protected:
  // A node with nothing to do still takes a frame.
  static Routine Run(TreeNode& node);
};

class DelayNode : public TreeNode {
 public:
  explicit DelayNode(float delay, bool unscaled = false) : delay(delay), unscaled(unscaled) {}
  std::optional<Routine> Get() override { return Delay(); }

 private:
  Routine Delay() const;

  float delay;
  bool unscaled;
};

class ActionNode : public TreeNode {
 public:
  explicit ActionNode(std::function<void()> callBack) : callBack(std::move(callBack)) {}
  std::optional<Routine> Get() override { return Act(); }

 private:
  Routine Act() const;

  std::function<void()> callBack;
};

// Its routine is made when the node is reached, and so sees the game as it is then.
class RoutineNode : public TreeNode {
 public:
  explicit RoutineNode(std::function<Routine()> callBack) : callBack(std::move(callBack)) {}
  std::optional<Routine> Get() override { return Call(); }

 private:
  Routine Call() const;

  std::function<Routine()> callBack;
};

}  // namespace GameTutorial::Tree
