/*
 * Lifts the targets before the dark panel comes, and puts them back before it goes.
 */
#include "game/tutorials/steps/ItemHighlight.h"

#include "game/tutorials/targets/TutorialTarget.h"

namespace GameTutorial::Tree {

Routine ItemHighlight::Highlight() const {
  for (const auto& target : targets) target->EnableHighlight(parameters.DisableRaycaster);
  co_await ShowDarkPanel(parameters.ShowDuration);
  co_await Seconds(parameters.Delay);
}

Routine ItemHighlight::ClearHighlight() const {
  // A target may have gone meanwhile, hence the check. They are put back one by one: three with
  // added canvases take three frames.
  for (const auto& target : targets)
    if (target) co_await target->DisableHighlight();
  co_await HideDarkPanel(parameters.HideDuration);
}

}  // namespace GameTutorial::Tree
