#pragma once
#include "game/tutorials/tree/TreeConstructor.h"

namespace GameTutorial::Scenarios {

// Turns a tutorial into steps, anew for each run.
class TutorialScenarioBase : public Component {
 public:
  FIELDS(TutorialScenarioBase, Component)

  virtual std::string TutorialName() const = 0;
  virtual Tree::TutorialTree GetTutorialTree() = 0;
  // However it has ended. A stopped tree never reaches its last steps, so what it took hold of is let go here.
  virtual void OnTutorialEnded() {}

 protected:
  Tree::TreeConstructor Begin() const { return Tree::TreeConstructor(TutorialName()); }
  // The whole of a tutorial that only points at one button.
  Tree::TutorialTree PointAt(const std::string& tag, Tree::HighlightItemWithButton::Parameters parameters) const {
    parameters.UseDarkPanel = false;
    return Begin().Sequence().HighlightButton(parameters, {tag}).Analytic(TutorialName()).End().Get();
  }
};

}  // namespace GameTutorial::Scenarios
