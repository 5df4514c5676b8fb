#pragma once
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/Touchables.h"

// A window onto content that is larger than itself: the finger drags it, and it glides on.
class ScrollView : public Component, public IPressable, public IDraggable {
 public:
  Ref<RectTransform> content, viewport;  // no viewport: its own rectangle
  bool across = true, down = true;
  bool elastic = true;  // it may be dragged over its end, and swings back
  bool glides = true;
  float slowdown = 0.135f;  // the share of its speed that is left after a second of gliding
  float elasticity = 0.1f;  // about the seconds that the way back takes
  FIELDS(ScrollView, Component, content, viewport, across, down, elastic, glides, slowdown, elasticity)

  Event<Vector2> moved;  // the new position

  // 0 to 1 from the left and from the bottom; beyond that while it is dragged over its end.
  Vector2 Position() const;
  void SetPosition(Vector2 position);
  Vector2 Velocity() const { return velocity; }
  void SetVelocity(Vector2 unitsPerSecond) { velocity = unitsPerSecond; }

  void OnPress(const Finger& finger) override;
  void OnDragBegin(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;
  void OnDragEnd(const Finger& finger) override;
  void OnLateFrame() override;
  void OnDisabled() override;

 private:
  RectTransform& View() const;
  ::Rect ContentInView() const;
  // How far the content has to go, so that no empty space shows.
  Vector2 WayBack() const;
  void MoveTo(Vector2 place);
  void Glide(float seconds);

  Vector2 velocity, lastPlace, lastPosition;
  Vector2 grabbedAt, placeAtGrab;
  bool dragging = false;
};
