/*
 * Plays four kinds of tutorial step as routines. Each looks up its targets, ends at once if there
 * are none, shows a finger, a darkness or a hint, waits for the player, and takes back what it
 * showed in reverse order. The button and toggle steps do the lookup in the call itself and leave
 * the rest to PointingStep::Point, while the other two are coroutines throughout.
 */
#include "game/tutorials/steps/HighlightSteps.h"

#include "game/core/waits/WaitForEvent.h"
#include "game/core/waits/WaitForTap.h"
#include "game/tutorials/targets/TutorialTarget.h"

namespace GameTutorial::Tree {
namespace {
// Needs at least one target, since it reads the front; the callers have returned on an empty list
// before.
template <class Parameters>
CommonBase::Finger::FingerShowParameters FingerAt(const TargetList& targets, const Parameters& parameters) {
  return {.TargetPosition = targets.front()->FingerPosition(),
          .TargetScale = parameters.FingerScale,
          .Offset = parameters.FingerOffset,
          .Duration = 0.1f};
}

// What the steps for buttons and for toggles share.
struct PointingStep : CommonBase {
  // The answer is made before this routine runs, so it already listens while the darkness and the
  // finger appear; here it is only awaited. The highlight is held by value because its own
  // routines read it across their waits.
  static Routine Point(Finger::FingerShowParameters finger, std::optional<ItemHighlight> highlight, Routine answer) {
    if (highlight) co_await highlight->Highlight();
    co_await ShowFinger(finger);
    co_await answer;
    co_await HideFinger(Finger::FingerHideParameters());
    if (highlight) co_await highlight->ClearHighlight();
  }

  // None makes Point skip the lifting as well as the darkening: the targets keep their place and
  // only the finger shows.
  template <class Parameters>
  static std::optional<ItemHighlight> Darkness(const TargetList& targets, const Parameters& parameters) {
    if (!parameters.UseDarkPanel) return std::nullopt;
    return ItemHighlight(parameters.HighlightParameters, targets);
  }
};
}  // namespace

Routine HighlightItemWithButton::Highlight(Parameters parameters, TargetIds targetIds) {
  TargetList targets = RequestTargets(parameters.Indexes, targetIds);
  if (targets.empty()) return {};
  auto finger = FingerAt(targets, parameters);
  finger.LinkToCamera = parameters.LinkFingerToCamera;
  return PointingStep::Point(finger, PointingStep::Darkness(targets, parameters),
                             WaitForUIButton(parameters.WaitForPointerDown, targets));
}

Routine HighlightItemWithToggle::Highlight(Parameters parameters, TargetIds targetIds) {
  TargetList targets = RequestTargets(parameters.Indexes, targetIds);
  if (targets.empty()) return {};
  auto finger = FingerAt(targets, parameters);
  finger.LinkToCamera = parameters.LinkFingerToCamera;
  finger.LinkToTarget = parameters.LinkFingerToTarget;
  return PointingStep::Point(finger, PointingStep::Darkness(targets, parameters), WaitForUIToggle(targets));
}

Routine SceneObjectHighlight::Highlight(Parameters parameters, TargetIds targetIds) {
  TargetList targets = RequestTargets(targetIds);
  if (targets.empty()) co_return;
  auto finger = FingerAt(targets, parameters);
  finger.LinkToTarget = parameters.LinkToObject;
  co_await ShowFinger(finger);
  // Lives in this coroutine's frame, as the wait below takes it by reference.
  Extensions::CustomYieldInstructions::WaitForEvent event(parameters.EventName);
  co_await WaitWhileTargetsLast(event, targets);
  co_await HideFinger(Finger::FingerHideParameters());
}

Routine HighlightItemWithDescription::Highlight(Parameters parameters, TargetIds targetIds) {
  TargetList targets = RequestTargets(parameters.Indexes, targetIds);
  if (targets.empty()) co_return;
  ItemHighlight highlight(parameters.HighlightParameters, targets);
  // The parameters are this run's own copy, so the target set here does not reach those kept in
  // the tree.
  parameters.HintShowParameters.Target = parameters.LinkHintToTarget ? targets.front() : nullptr;
  co_await highlight.Highlight();
  co_await ShowHint(parameters.HintShowParameters);
  co_await Extensions::CustomYieldInstructions::WaitForTap();
  co_await HideHint(Hint::HintHideParameters());
  co_await highlight.ClearHighlight();
}

}  // namespace GameTutorial::Tree
