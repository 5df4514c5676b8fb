#pragma once
#include "runtime/object/SceneObject.h"

class Graphic;

// What one finger does on the interface.
struct Finger {
  int number = 0;           // as in Input
  Vector2 position, delta;  // in pixels
  Vector2 pressedAt;
  Ref<SceneObject> pressed;  // the topmost thing under it when it came down
  Ref<SceneObject> over;     // now
  bool dragging = false;
};

// An element, or one above it, answers touches by implementing these.
class IPressable {
 public:
  virtual ~IPressable() = default;
  virtual void OnPress(const Finger&) {}
  virtual void OnRelease(const Finger&) {}  // wherever the finger is by then
};
INTERFACE(IPressable)

// Pressed and released over the same thing, and not dragged away meanwhile.
class IClickable {
 public:
  virtual ~IClickable() = default;
  virtual void OnClick(const Finger&) = 0;
};
INTERFACE(IClickable)

class IDraggable {
 public:
  virtual ~IDraggable() = default;
  virtual void OnDragBegin(const Finger&) {}
  virtual void OnDrag(const Finger&) = 0;
  virtual void OnDragEnd(const Finger&) {}
};
INTERFACE(IDraggable)

class IDropTarget {
 public:
  virtual ~IDropTarget() = default;
  virtual void OnDrop(const Finger&, SceneObject& dropped) = 0;
};
INTERFACE(IDropTarget)

// Takes touches to the interface: each to the topmost element under the finger, by drawing order over all canvases. It
// runs before the frame callbacks, also at time scale 0.
class Touchables {
 public:
  // Off, no element hears of a touch. The next scene begins with it on again.
  static inline bool enabled = true;
  // So many pixels may a finger move before its press becomes a drag.
  static inline float dragThreshold = 10;

  // All elements at a pixel that catch touches, the topmost first; covered ones are listed too.
  static std::vector<Ref<Graphic>> At(Vector2 pixel);
  static bool IsOverInterface(int finger);
  static bool IsPointerOverInterface();

  static void Update();
};
