#pragma once
#include "game/tutorials/targets/TutorialTarget.h"

class ScrollView;

namespace GameTutorial::Targets {

// A list that a tutorial may scroll for the player.
class TutorialScrollTarget : public TutorialTarget {
 public:
  Ref<ScrollView> scrollRect;
  FIELDS(TutorialScrollTarget, TutorialTarget, scrollRect)

  virtual Routine SetInteractableState(bool state);
  virtual Routine MoveToStart(float duration = 0.4f);
  virtual Routine ChangePosition(Vector2 offset, float duration = 0.4f);
};

}  // namespace GameTutorial::Targets

namespace GameTutorial::Effects::TutorialScroll {
// Ends at once unless the first target of this tag is a list.
Routine ChangePosition(const std::string& targetTag, Vector2 offset);
}  // namespace GameTutorial::Effects::TutorialScroll
