/*
 * Gives the tutorial steps their common effects, target lookup and waits. Showing and hiding is
 * passed on to the panel, fingers and hint that the system manager holds. For an answer, a step
 * looks up its targets by id and hands them to a wait, which picks out their controls and checks
 * every frame whether the player has acted. If all the targets vanish first, the wait ends by
 * throwing TargetsGone.
 */
#include "game/tutorials/steps/CommonBase.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/waits/WaitForUIButtons.h"
#include "game/core/waits/WaitForUIToggle.h"
#include "game/shop/ShopManager.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/effects/TutorialDarkPanel.h"
#include "game/tutorials/targets/TutorialButtonTarget.h"
#include "game/tutorials/targets/TutorialToggleTarget.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace GameTutorial::Tree {
namespace {
namespace Waits = Extensions::CustomYieldInstructions;

TutorialSystemManager& Manager() { return TutorialSystemManager::Instance(); }

// The member pointer names both the kind of target and the control to take from it. Targets of
// another kind are skipped, so three targets of which two are buttons give two controls.
template <class Target, class Control>
std::vector<Ref<Control>> ControlsOf(const TargetList& targets, Ref<Control> Target::*control) {
  std::vector<Ref<Control>> controls;
  for (const auto& target : targets)
    if (auto* ofThisKind = dynamic_cast<Target*>(target.Get())) controls.push_back(ofThisKind->*control);
  return controls;
}
}  // namespace

Routine CommonBase::ShowDarkPanel(float duration, std::optional<float> alpha) {
  return Manager().darkPanel->ShowPanel(duration, alpha);
}
Routine CommonBase::HideDarkPanel(float duration) { return Manager().darkPanel->HidePanel(duration); }
Routine CommonBase::ShowFinger(Finger::FingerShowParameters parameters) {
  return Manager().tutorialFinger->ShowFinger(parameters);
}
Routine CommonBase::HideFinger(Finger::FingerHideParameters parameters) {
  return Manager().tutorialFinger->HideFinger(parameters);
}
// The manager keeps a separate finger for aiming, so what is shown here must be hidden with
// HideAimFinger and not with HideFinger.
Routine CommonBase::ShowAimFinger(Finger::FingerShowParameters parameters) {
  return Manager().tutorialFingerForAim->ShowFinger(parameters);
}
Routine CommonBase::HideAimFinger(Finger::FingerHideParameters parameters) {
  return Manager().tutorialFingerForAim->HideFinger(parameters);
}
Routine CommonBase::ShowHint(Hint::HintShowParameters parameters) {
  return Manager().tutorialHint->ShowTextHint(parameters);
}
Routine CommonBase::HideHint(Hint::HintHideParameters parameters) {
  return Manager().tutorialHint->HideHint(parameters);
}

Routine CommonBase::WaitForLoadingScreen() {
  co_await While([] { return LoadingScreen::instance->IsLoading(); });
}

Routine CommonBase::WaitForNoWindows() {
  co_await While([] { return WindowManager::Utility::IsAnyWindowOpened(); });
}

// Without a shop manager the panel counts as closed, and the wait ends at once.
Routine CommonBase::WaitForClosedDonationPanel() {
  co_await While([] { return ShopManager::instance && ShopManager::instance->IsDonatePanelOpen(); });
}

// Ids that find nothing are left out, so the list can be shorter than the ids, or empty.
TargetList CommonBase::RequestTargets(const TargetIds& targetIds) {
  TargetList targets;
  for (const std::string& tag : targetIds)
    if (auto target = Manager().FindTarget(tag)) targets.push_back(target);
  return targets;
}

// Goes through the indexes tag by tag: two tags with indexes 0 and 3 give up to four targets,
// those of the first tag in front. No indexes means a plain lookup by tag.
TargetList CommonBase::RequestTargets(const std::vector<int>& indexes, const TargetIds& targetIds) {
  if (indexes.empty()) return RequestTargets(targetIds);
  TargetList targets;
  for (const std::string& tag : targetIds)
    for (int index : indexes)
      if (auto target = Manager().FindScrollItemTarget(tag, index)) targets.push_back(target);
  return targets;
}

// The wait is built in a statement of its own because the list is moved away in the next one, and
// the controls must be read before that.
Routine CommonBase::WaitForUIButton(bool waitForPointerDown, TargetList targets) {
  auto press = std::make_unique<Waits::WaitForUIButtons>(
      waitForPointerDown, ControlsOf(targets, &Targets::TutorialButtonTarget::targetButton));
  return WaitForAnswer(std::move(press), std::move(targets));
}

Routine CommonBase::WaitForUIToggle(TargetList targets) {
  auto change =
      std::make_unique<Waits::WaitForUIToggle>(ControlsOf(targets, &Targets::TutorialToggleTarget::targetToggle));
  return WaitForAnswer(std::move(change), std::move(targets));
}

// Owns the wait and the targets for as long as it is suspended, which the reference taken by
// WaitWhileTargetsLast relies on.
Routine CommonBase::WaitForAnswer(std::unique_ptr<Wait> answer, TargetList targets) {
  Manager().UpdateEventSystem(true);
  co_await WaitWhileTargetsLast(*answer, targets);
  Manager().ResetEventSystem();
}

// One target left is enough to go on: of two, losing the first changes nothing and losing the
// second throws. An empty list counts as gone, since zero of zero are null, and throws even if the
// wait is already over.
Routine CommonBase::WaitWhileTargetsLast(Wait& wait, TargetList targets) {
  auto areGone = [&targets] { return std::ranges::count(targets, nullptr) == std::ssize(targets); };
  if (areGone()) throw TargetsGone();
  // The answer is tested before the targets, so a press that also destroys its button still counts
  // as a press.
  while (!wait.IsOver()) {
    if (areGone()) throw TargetsGone();
    co_await NextFrame();
  }
}

}  // namespace GameTutorial::Tree
