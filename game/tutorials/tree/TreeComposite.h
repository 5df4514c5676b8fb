#pragma once
#include <vector>

#include "game/tutorials/tree/TreeNode.h"

namespace GameTutorial::Tree {

// A node that runs others.
class TreeComposite : public TreeNode {
 public:
  // A child beyond those that a kind of composite uses is kept, and never run.
  void AddChild(std::unique_ptr<TreeNode> node) { children.push_back(std::move(node)); }
  std::optional<Routine> Get() final { return children.empty() ? std::nullopt : std::optional(CompositeGet()); }

 protected:
  virtual Routine CompositeGet() = 0;

  std::vector<std::unique_ptr<TreeNode>> children;
};

// Runs its first child.
class TreeRoot : public TreeComposite {
  Routine CompositeGet() override { return Run(*children.front()); }
};

// Runs all, one after the other.
class TreeSequence : public TreeComposite {
  Routine CompositeGet() override;
};

// Runs its first child when the check holds as it is reached, else its second.
class TreeSelector : public TreeComposite {
 public:
  explicit TreeSelector(std::function<bool()> checkRequest) : checkRequest(std::move(checkRequest)) {}

 private:
  Routine CompositeGet() override;

  std::function<bool()> checkRequest;
};

}  // namespace GameTutorial::Tree
