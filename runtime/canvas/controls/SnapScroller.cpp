/*
 * Carries a position, counted in cells, from the finger through a glide to rest on a whole cell. A
 * drag begins as Dragged, its end makes it Gliding, and OnFrame glides on until Glide picks a cell
 * and hands over to the tween of ScrollTo. Drag, glide and tween all move through MoveTo, which
 * raises moved.
 */
#include "runtime/canvas/controls/SnapScroller.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/time/Time.h"

void SnapScroller::ScrollTo(int index, float seconds) {
  state = State::Resting;
  scroll.Kill();
  float target = static_cast<float>(index);
  if (seconds <= 0) return MoveTo(target);
  scroll = TweenValue(position, target, seconds, [this](float cells) { MoveTo(cells); });
  scroll.Ease(Ease::OutCubic).Clock(Clock::Real).Owner(this);
}

float SnapScroller::CellsAt(Vector2 pixel) const {
  return transform.ToLocal(Canvas::Of(*this)->PixelToWorld(pixel)).x / cellWidth;
}

void SnapScroller::MoveTo(float cells) {
  position = cells;
  moved(position);
}

void SnapScroller::OnDragBegin(const Finger& finger) {
  if (count == 0) return;
  scroll.Kill();
  state = State::Dragged;
  speed = 0;
  lastPosition = position;
  // Position plus finger cell stays constant: held at position 2 with the finger at cell 1, the
  // sum is 3, so a finger at 0.5 gives 2.5.
  grabbed = position + CellsAt(finger.position - finger.delta);
  dragBegan();
}

void SnapScroller::OnDrag(const Finger& finger) {
  if (state != State::Dragged) return;
  float wanted = grabbed - CellsAt(finger.position);
  float over = wanted - Clamped(wanted);
  // One cell too far shows as 0.5, three as 0.75.
  MoveTo(Clamped(wanted) + over / (1 + std::fabs(over)));  // never a whole cell beyond an end
}

void SnapScroller::OnDragEnd(const Finger&) {
  if (state == State::Dragged) state = State::Gliding;
}

void SnapScroller::OnFrame() {
  float seconds = Time::realFrame;
  // The division below needs a frame that took time.
  if (seconds <= 0) return;
  // Smoothed, so that the last small movement doesn't decide how far it flies.
  if (state == State::Dragged)
    speed = std::lerp(speed, (position - lastPosition) / seconds, std::min(seconds * 10, 1.0f));
  if (state == State::Gliding) Glide(seconds);
  lastPosition = position;
}

void SnapScroller::Glide(float seconds) {
  if (std::fabs(speed) > snapSpeed && position == Clamped(position)) {
    speed *= std::pow(slowdown, seconds);
    return MoveTo(position + speed * seconds);
  }
  // Half of speed times time is the way of an even slowdown: from 3.3 at 2 cells a second, 0.25
  // seconds lead to 3.55, so cell 4.
  int index = static_cast<int>(std::lround(Clamped(position + speed * snapSeconds / 2)));
  ScrollTo(index, snapSeconds);
  snapped(index);
}
