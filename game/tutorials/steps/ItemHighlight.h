#pragma once
#include "game/tutorials/steps/CommonBase.h"

namespace GameTutorial::Tree {

// Darkens everything but its targets.
class ItemHighlight : public CommonBase {
 public:
  struct HighlightParameters {
    float ShowDuration = 0.2f, HideDuration = 0.1f;
    float Delay = 0.1f;             // after it is shown
    bool DisableRaycaster = false;  // the targets are seen, but take no touches
  };

  ItemHighlight(HighlightParameters parameters, TargetList targets)
      : parameters(parameters), targets(std::move(targets)) {}

  Routine Highlight() const;
  Routine ClearHighlight() const;

 private:
  HighlightParameters parameters;
  TargetList targets;
};

}  // namespace GameTutorial::Tree
