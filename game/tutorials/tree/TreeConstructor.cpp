/*
 * Builds a tree of nodes through chained calls; nothing is played here. A new node goes to the
 * innermost open composite, or to the root when none is open, and Sequence and Selector open
 * another one until their End. The steps are kept as callbacks, which look up targets and the
 * manager only when the tree reaches them. Get hands the tree over and has to come last.
 */
#include "game/tutorials/tree/TreeConstructor.h"

#include "game/core/util/Logger.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "runtime/text/Format.h"

namespace GameTutorial::Tree {

// The root runs only its first child, so a tutorial of several steps has to begin with a Sequence.
TreeConstructor& TreeConstructor::Add(std::unique_ptr<TreeNode> node) {
  (compositeList.empty() ? tree.Root() : *compositeList.back()).AddChild(std::move(node));
  return *this;
}

TreeConstructor& TreeConstructor::Open(std::unique_ptr<TreeComposite> composite) {
  // The raw pointer outlasts the move, as the node stays on the heap, owned by its parent. It is
  // pushed only after Add, which would otherwise give the composite to itself.
  TreeComposite* opened = composite.get();
  Add(std::move(composite));
  compositeList.push_back(opened);
  return *this;
}

// The first child is the branch for true, the second that for false; a branch of several steps
// needs a Sequence of its own.
TreeConstructor& TreeConstructor::Selector(std::function<bool()> checkRequest) {
  return Open(std::make_unique<TreeSelector>(std::move(checkRequest)));
}

TreeConstructor& TreeConstructor::End() {
  if (compositeList.empty())
    throw std::logic_error("the tutorial tree '" + tree.TutorialName() + "' has nothing to end");
  compositeList.pop_back();
  return *this;
}

TreeConstructor& TreeConstructor::Delay(float duration, bool unscaled) {
  return Add(std::make_unique<DelayNode>(duration, unscaled));
}

TreeConstructor& TreeConstructor::Action(std::function<void()> callback) {
  return Add(std::make_unique<ActionNode>(std::move(callback)));
}

// Within this class Routine names the method, hence ::Routine for the type.
TreeConstructor& TreeConstructor::Routine(std::function<::Routine()> callback) {
  return Add(std::make_unique<RoutineNode>(std::move(callback)));
}

// The callback keeps copies, as the arguments are gone by the time the step is played.
TreeConstructor& TreeConstructor::HighlightButton(HighlightItemWithButton::Parameters parameters, TargetIds targetIds) {
  return Routine([=] { return HighlightItemWithButton::Highlight(parameters, targetIds); });
}

TreeConstructor& TreeConstructor::HighlightToggle(HighlightItemWithToggle::Parameters parameters, TargetIds targetIds) {
  return Routine([=] { return HighlightItemWithToggle::Highlight(parameters, targetIds); });
}

TreeConstructor& TreeConstructor::HighlightSceneObject(SceneObjectHighlight::Parameters parameters,
                                                       TargetIds targetIds) {
  return Routine([=] { return SceneObjectHighlight::Highlight(parameters, targetIds); });
}

TreeConstructor& TreeConstructor::HighlightHint(HighlightItemWithDescription::Parameters parameters,
                                                TargetIds targetIds) {
  return Routine([=] { return HighlightItemWithDescription::Highlight(parameters, targetIds); });
}

TreeConstructor& TreeConstructor::EventState(bool state) {
  return Action([state] { TutorialSystemManager::Instance().UpdateEventSystem(state); });
}

TreeConstructor& TreeConstructor::ResetEventState() {
  return Action([] { TutorialSystemManager::Instance().ResetEventSystem(); });
}

TreeConstructor& TreeConstructor::Analytic(std::string state) {
  return Action([state] { TutorialSystemManager::Instance().SendAnalytic(state); });
}

TreeConstructor& TreeConstructor::CurrencyPanelState(bool state, int instanceID) {
  return Action([=] { TutorialSystemManager::Instance().UpdateCurrencyState(state, instanceID); });
}

// Open composites are in the tree already, so they cost no more than a log entry. The tree is
// moved out, which leaves this constructor without a root.
TutorialTree TreeConstructor::Get() {
  if (!compositeList.empty())
    Dev::Logger::LogError(
        Format("Tutorial tree '{0}' has {1} unclosed elements!", tree.TutorialName(), compositeList.size()));
  return std::move(tree);
}

}  // namespace GameTutorial::Tree
