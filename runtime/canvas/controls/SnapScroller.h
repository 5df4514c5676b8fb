#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/time/Tween.h"

// Turns sideways drags into a position along a row of cells, which glides on and comes to rest on a whole cell.
// It moves nothing itself: a RecyclingList follows it.
class SnapScroller : public Component, public IDraggable {
 public:
  float cellWidth = 100;   // so far a finger moves for one cell
  float slowdown = 0.01f;  // the share of its speed that is left after a second of gliding
  float snapSpeed = 2.5f;  // cells a second; slower than this it chooses its cell
  float snapSeconds = 0.25f;
  FIELDS(SnapScroller, Component, cellWidth, slowdown, snapSpeed, snapSeconds)

  Event<float> moved;
  Event<int> snapped;  // after a drag, as soon as the cell is chosen
  Event<> dragBegan;

  float Position() const { return position; }  // in cells
  void SetTotalCount(int cells) { count = cells; }
  void ScrollTo(int index, float seconds);  // takes it out of the finger's hand

  void OnDragBegin(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;
  void OnDragEnd(const Finger& finger) override;
  void OnFrame() override;

 private:
  enum class State { Resting, Dragged, Gliding };

  float CellsAt(Vector2 pixel) const;
  float Clamped(float cells) const { return std::clamp(cells, 0.0f, std::max(count - 1.0f, 0.0f)); }
  void MoveTo(float cells);
  void Glide(float seconds);

  State state = State::Resting;
  int count = 0;
  float position = 0, lastPosition = 0, speed = 0;
  float grabbed = 0;  // the place of the row that the finger holds
  Tween scroll;
};
