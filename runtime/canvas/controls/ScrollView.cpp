/*
 * Scrolls by moving the content's place within the view. During a drag the content follows the
 * finger, and OnLateFrame() measures its velocity; afterwards Glide() lets it run on or brings it
 * back. WayBack() tells both how far it lies beyond its ends. Position() gives the scrolled share
 * of what is hidden, and moved fires when that changes.
 */
#include "runtime/canvas/controls/ScrollView.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/time/Time.h"

namespace {
// The farther it is dragged over its end, the less it follows the finger.
float Stretched(float over, float view) {
  // 100 over in a view of 400 gives about 48; however far the drag goes, the result stays below
  // the view's length.
  return view <= 0 ? 0 : (1 - 1 / (std::fabs(over) * 0.55f / view + 1)) * view * Sign(over);
}

// Content that fits has nothing hidden; it counts as 0 instead of dividing by zero.
float ShareHidden(float before, float hidden) { return hidden > 0 ? before / hidden : 0; }
}  // namespace

RectTransform& ScrollView::View() const { return viewport ? *viewport : RectTransform::Of(transform); }

Rect ScrollView::ContentInView() const {
  std::array<Vector3, 4> corners = content->Corners();
  Vector2 low = View().ToLocal(corners[0]), high = View().ToLocal(corners[2]);
  return Rect::Between(low, high);
}

Vector2 ScrollView::Position() const {
  ::Rect inside = ContentInView(), view = View().Area();
  // Content 1000 wide in a view of 400 hides 600; with its left edge 150 before the view's, the
  // share is 0.25.
  Vector2 hidden = inside.Size() - view.Size(), before = view.Min() - inside.Min();
  return {ShareHidden(before.x, hidden.x), ShareHidden(before.y, hidden.y)};
}

void ScrollView::SetPosition(Vector2 position) {
  ::Rect inside = ContentInView(), view = View().Area();
  Vector2 hidden = inside.Size() - view.Size();
  Vector2 way = view.Min() - position * hidden - inside.Min();
  Vector2 back = WayBack();  // smaller content has one place only, and would glide back to it
  MoveTo(content->Place() + Vector2{hidden.x > 0 ? way.x : back.x, hidden.y > 0 ? way.y : back.y});
}

void ScrollView::MoveTo(Vector2 place) {
  Vector2 now = content->Place();
  content->SetPlace({across ? place.x : now.x, down ? place.y : now.y});
}

Vector2 ScrollView::WayBack() const {
  ::Rect inside = ContentInView(), view = View().Area();
  auto way = [](float low, float high, float viewLow, float viewHigh, bool fromHigh) {
    // Content that is smaller than the view rests at its beginning.
    if (high - low <= viewHigh - viewLow) return fromHigh ? viewHigh - high : viewLow - low;
    // Content from 30 to 1030 in a view from 0 to 400 leaves a gap at its low end and gets -30.
    return low > viewLow ? viewLow - low : high < viewHigh ? viewHigh - high : 0.0f;
  };
  // Across begins at the left, down at the top, so smaller content rests in the upper left.
  return {across ? way(inside.x, inside.Max().x, view.x, view.Max().x, false) : 0,
          down ? way(inside.y, inside.Max().y, view.y, view.Max().y, true) : 0};
}

void ScrollView::OnPress(const Finger&) { velocity = {}; }

void ScrollView::OnDragBegin(const Finger& finger) {
  dragging = true;
  // Measured from before this frame's movement, so the OnDrag() that follows with the same finger
  // already moves the content by it.
  grabbedAt = View().ToLocal(Canvas::Of(*this)->PixelToWorld(finger.position - finger.delta));
  placeAtGrab = content->Place();
}

void ScrollView::OnDrag(const Finger& finger) {
  // If it was disabled during a drag, it takes a new OnDragBegin() to follow again.
  if (!dragging) return;
  Vector2 at = View().ToLocal(Canvas::Of(*this)->PixelToWorld(finger.position));
  // Placed from the grab each time, so the give at the ends doesn't add up over frames. Only with
  // the content right under the finger does WayBack() measure the whole excess: 100 over goes back
  // by 100, then out again by the stretched 48.
  MoveTo(placeAtGrab + at - grabbedAt);
  Vector2 back = WayBack(), view = View().Size();
  if (elastic) back = back + Vector2{Stretched(-back.x, view.x), Stretched(-back.y, view.y)};
  MoveTo(content->Place() + back);
}

void ScrollView::OnDragEnd(const Finger&) { dragging = false; }

void ScrollView::OnDisabled() {
  dragging = false;
  velocity = {};
}

void ScrollView::OnLateFrame() {
  float seconds = Time::realFrame;
  if (!content || seconds <= 0) return;
  if (transform.WorldScale().x == 0) return;  // in a window that has yet to spring up, nothing can be measured
  if (dragging) {
    // Smoothed, so that the last small movement doesn't decide how far it flies.
    velocity = Lerp(velocity, (content->Place() - lastPlace) / seconds, seconds * 10);
  } else {
    Glide(seconds);
  }
  // Kept up to date without a drag too, so that the first frame of the next one measures only its
  // own movement.
  lastPlace = content->Place();
  Vector2 position = Position();
  if (position != lastPosition) moved(position);
  lastPosition = position;
}

void ScrollView::Glide(float seconds) {
  Vector2 back = WayBack();
  Vector2 place = content->Place();
  // With an elasticity of 0.1, a frame of 0.02 seconds covers a fifth of the way left; without
  // elastic it is covered at once.
  float reach = elastic ? std::min(seconds / std::max(elasticity, 0.001f), 1.0f) : 1;
  auto glide = [&](float& at, float& speed, float way) {
    if (way != 0) {
      speed = 0;
      // The last half unit is taken whole, as shares of the rest would never quite arrive.
      at += std::fabs(way) < 0.5f ? way : way * reach;
    } else if (glides && std::fabs(speed) > 1) {
      // The slowdown is the share of speed left after a second, whatever the frame rate.
      speed *= std::pow(slowdown, seconds);
      at += speed * seconds;
    } else {
      speed = 0;
    }
  };
  glide(place.x, velocity.x, back.x);
  glide(place.y, velocity.y, back.y);
  if (place != content->Place()) MoveTo(place);
}
