#pragma once
#include "game/tutorials/effects/TutorialFinger.h"
#include "game/tutorials/effects/TutorialHint.h"

namespace GameTutorial::Tree {

using TargetIds = std::vector<std::string>;
using TargetList = std::vector<Ref<Targets::TutorialTarget>>;

// Thrown by a step whose targets have gone with their scene while it waited for them: the player has gone another way,
// and the tutorial ends uncompleted.
struct TargetsGone : std::exception {};

// What the steps of tutorials are made of.
class CommonBase {
 public:
  using Finger = Effects::TutorialFinger;
  using Hint = Effects::TutorialHint;

  static Routine ShowDarkPanel(float duration, std::optional<float> alpha = {});
  static Routine HideDarkPanel(float duration);
  static Routine ShowAimFinger(Finger::FingerShowParameters parameters);
  static Routine HideAimFinger(Finger::FingerHideParameters parameters);

  static Routine WaitForLoadingScreen();
  static Routine WaitForNoWindows();
  static Routine WaitForClosedDonationPanel();

 protected:
  // Those that there are.
  static TargetList RequestTargets(const TargetIds& targetIds);
  static TargetList RequestTargets(const std::vector<int>& indexes, const TargetIds& targetIds);

  static Routine ShowFinger(Finger::FingerShowParameters parameters);
  static Routine HideFinger(Finger::FingerHideParameters parameters);
  static Routine ShowHint(Hint::HintShowParameters parameters);
  static Routine HideHint(Hint::HintHideParameters parameters);

  // The interface can be touched meanwhile, even if the tutorial has switched that off. Both listen from the call on:
  // who is quick holds a pedal before the finger that points at it has faded in.
  static Routine WaitForUIButton(bool waitForPointerDown, TargetList targets);
  static Routine WaitForUIToggle(TargetList targets);
  static Routine WaitForAnswer(std::unique_ptr<Wait> answer, TargetList targets);
  static Routine WaitWhileTargetsLast(Wait& wait, TargetList targets);
};

}  // namespace GameTutorial::Tree
