/*
 * Owns the root of a tutorial's nodes and gives the routine that plays them, or none while nothing
 * has been added.
 */
#pragma once
#include <string>

#include "game/tutorials/tree/TreeComposite.h"

namespace GameTutorial::Tree {

// The steps of one run of a tutorial.
class TutorialTree {
 public:
  explicit TutorialTree(std::string tutorialName) : tutorialName(std::move(tutorialName)) {}

  const std::string& TutorialName() const { return tutorialName; }
  TreeRoot& Root() const { return *root; }
  std::optional<Routine> Get() const { return root->Get(); }

 private:
  std::string tutorialName;
  // On the heap, so that a reference from Root survives a move of the tree.
  std::unique_ptr<TreeRoot> root = std::make_unique<TreeRoot>();
};

}  // namespace GameTutorial::Tree
