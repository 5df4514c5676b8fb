/*
 * Watches a scroll view every frame, replaces slow drifting by a set speed and updates two arrows
 * from the scroll position.
 */
#include "game/shop/widgets/ScrollRectVelocityControl.h"

#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Image.h"

void ScrollRectVelocityControl::OnCreated() {
  if (!cachedScroll) cachedScroll = Get<::ScrollView>();
  if (!controlArrows) ShowArrows(false, false);
}

void ScrollRectVelocityControl::SetControlState(bool state) {
  // Both arrows follow the state at once; while enabled, the next frame corrects them by position.
  if (controlArrows) ShowArrows(state, state);
  SetEnabled(state);
}

void ScrollRectVelocityControl::OnFrame() {
  if (!cachedScroll) return;
  float speed = cachedScroll->Velocity().Length();
  // With limits 0 and 50, a speed of 30 becomes stopSpeed, while 50 is left alone. At stopSpeed
  // itself the test fails, so it is not set again.
  if (controlVelocity && speed > stopSpeed.Length() && speed < minimumVelocity) cachedScroll->SetVelocity(stopSpeed);
  if (controlArrows) UpdateArrows();
}

void ScrollRectVelocityControl::UpdateArrows() {
  if (cachedScroll->content && cachedScroll->content->SizeBeyondAnchors().y < RectTransform::Of(transform).Height()) {
    // Content shorter than the view turns the arrows off for good, as nothing here sets the flag
    // again.
    controlArrows = false;
    return ShowArrows(false, false);
  }
  float height = cachedScroll->Position().y;
  bool isAtTop = height >= 0.95f, isAtBottom = height <= 0.05f;
  // Position 1 is the top. At 0.5 both arrows show, or neither when inverted; at 0.97 only
  // arrowAtEnd shows either way.
  ShowArrows(invertArrows ? isAtBottom : !isAtTop, invertArrows ? isAtTop : !isAtBottom);
}

void ScrollRectVelocityControl::ShowArrows(bool atStart, bool atEnd) {
  if (arrowAtStart) arrowAtStart->SetEnabled(atStart);
  if (arrowAtEnd) arrowAtEnd->SetEnabled(atEnd);
}
