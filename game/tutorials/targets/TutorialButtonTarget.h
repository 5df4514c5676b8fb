#pragma once
#include "game/tutorials/targets/TutorialTarget.h"
#include "runtime/canvas/controls/Button.h"

namespace GameTutorial::Targets {

// A button that a tutorial may wait for.
class TutorialButtonTarget : public TutorialTarget {
 public:
  Ref<Button> targetButton;  // none: that of its own object
  FIELDS(TutorialButtonTarget, TutorialTarget, targetButton)

  void UpdateReference() {
    targetButton = Get<Button>();
    fingerPosition = transform;
  }

  void OnCreated() override {
    if (!targetButton) targetButton = Get<Button>();
    TutorialTarget::OnCreated();
  }
};

}  // namespace GameTutorial::Targets
