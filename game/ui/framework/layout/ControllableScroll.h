#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/time/Tween.h"

class RectTransform;
class ScrollView;

// Beside a view that scrolls sideways: tells which item is in the middle, and brings items into view.
class ControllableScroll : public Component, public IDraggable {
 public:
  Ref<ScrollView> scroll;
  FIELDS(ControllableScroll, Component, scroll)

  Event<int> ActiveItemIntexChanged;

  int ClosestToCenter() const { return closestToCenter; }
  void SetClosestToCenter(int index);
  void ScrollToItem(int blockIndex);
  void ScrollToItem(const Transform& item);

  void OnCreated() override;
  void OnFrame() override;
  void OnDragBegin(const Finger&) override { tween.Kill(); }
  void OnDrag(const Finger&) override {}

 private:
  RectTransform& Viewport() const;
  Rect SeenFromView(Transform& item) const;

  Tween tween;
  int closestToCenter = 0;
};
