/*
 * Scrolls a list for the player, and can switch it on or off. The free ChangePosition finds the
 * list by its tag and hands over to the method of the same name. Both movements start a tween and
 * then wait, in real time, a little longer than its duration.
 */
#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/targets/TutorialTarget.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/ScrollView.h"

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

namespace GameTutorial::Targets {

Routine TutorialScrollTarget::SetInteractableState(bool state) {
  scrollRect->SetEnabled(state);
  co_await NextFrame();
}

Routine TutorialScrollTarget::MoveToStart(float duration) {
  // Reads x anew at each step, so only the vertical position is driven to 0.
  auto show = [view = scrollRect](float y) { view->SetPosition({view->Position().x, y}); };
  TweenValue(scrollRect->Position().y, 0, duration, show).Owner(scrollRect);
  // With the default of 0.4 this waits 0.5 s.
  co_await RealSeconds(duration + 0.1f);
}

Routine TutorialScrollTarget::ChangePosition(Vector2 offset, float duration) {
  Ref<RectTransform> content = scrollRect->content;
  // The room is how far a content larger than its viewport can move. With 1000 in a viewport of
  // 400 it is 600: from 500, an offset of 200 wants 700 and gets 600, and one of -800 wants -300
  // and gets 0.
  Vector2 wanted = content->Place() + offset, room = content->Size() - scrollRect->viewport->Size();
  auto within = [](float value, float most) { return value < 0 ? 0 : std::min(value, most); };
  Vector2 goal{within(wanted.x, room.x), within(wanted.y, room.y)};
  TweenValue(content->Place(), goal, duration, [content](Vector2 place) { content->SetPlace(place); }).Owner(content);
  co_await RealSeconds(duration + 0.1f);
}

}  // namespace GameTutorial::Targets

Routine GameTutorial::Effects::TutorialScroll::ChangePosition(const std::string& targetTag, Vector2 offset) {
  // The cast gives null for a null pointer as well as for a target of another kind, and both end
  // in an empty routine.
  auto* list =
      dynamic_cast<Targets::TutorialScrollTarget*>(TutorialSystemManager::Instance().FindTarget(targetTag).Get());
  return list ? list->ChangePosition(offset) : Routine();
}
