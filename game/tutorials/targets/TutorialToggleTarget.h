#pragma once
#include "game/tutorials/targets/TutorialTarget.h"
#include "runtime/canvas/controls/Toggle.h"

namespace GameTutorial::Targets {

// A toggle that a tutorial may wait for.
class TutorialToggleTarget : public TutorialTarget {
 public:
  Ref<Toggle> targetToggle;  // none: that of its own object
  FIELDS(TutorialToggleTarget, TutorialTarget, targetToggle)

  void OnCreated() override {
    if (!targetToggle) targetToggle = Get<Toggle>();
    TutorialTarget::OnCreated();
  }
};

}  // namespace GameTutorial::Targets
