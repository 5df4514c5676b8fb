#pragma once
#include "game/tutorials/steps/HighlightSteps.h"
#include "game/tutorials/tree/TutorialTree.h"

namespace GameTutorial::Tree {

// Writes a tutorial down in the order in which it is played:
//   TreeConstructor("Shop").Sequence().Delay(0.5f).HighlightButton({.UseDarkPanel = false}, {"Buy"}).End().Get()
class TreeConstructor {
 public:
  explicit TreeConstructor(std::string tutorialName) : tree(std::move(tutorialName)) {}

  // What follows belongs to these, up to their End.
  TreeConstructor& Sequence() { return Open(std::make_unique<TreeSequence>()); }
  TreeConstructor& Selector(std::function<bool()> checkRequest);
  TreeConstructor& End();

  TreeConstructor& Delay(float duration, bool unscaled = false);
  TreeConstructor& Action(std::function<void()> callback);
  TreeConstructor& Routine(std::function<::Routine()> callback);

  TreeConstructor& HighlightButton(HighlightItemWithButton::Parameters parameters, TargetIds targetIds);
  TreeConstructor& HighlightToggle(HighlightItemWithToggle::Parameters parameters, TargetIds targetIds);
  TreeConstructor& HighlightSceneObject(SceneObjectHighlight::Parameters parameters, TargetIds targetIds);
  TreeConstructor& HighlightHint(HighlightItemWithDescription::Parameters parameters, TargetIds targetIds);

  TreeConstructor& EventState(bool state);
  TreeConstructor& ResetEventState();
  TreeConstructor& Analytic(std::string state);
  TreeConstructor& CurrencyPanelState(bool state, int instanceID);

  // What is still open is logged, and counts as ended.
  TutorialTree Get();

 private:
  TreeConstructor& Add(std::unique_ptr<TreeNode> node);
  TreeConstructor& Open(std::unique_ptr<TreeComposite> composite);

  TutorialTree tree;
  std::vector<TreeComposite*> compositeList;  // the open ones, the innermost last
};

}  // namespace GameTutorial::Tree
