#pragma once
#include "runtime/object/SceneObject.h"

class Graphic;
class RectTransform;

// A green frame around an element of the interface, for whoever lays one out.
class GraphicGizmos : public Component {
 public:
  struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;

    Padding(Vector4 sides) : left(sides.x), right(sides.z), top(sides.w), bottom(sides.y) {}
    operator Vector4() const { return {left, bottom, right, top}; }
    float Width() const { return left + right; }
    float Height() const { return top + bottom; }
  };

  Vector4 padding;  // left, bottom, right, top: the frame stands so far inside
  FIELDS(GraphicGizmos, Component, padding)

  ::Graphic& Graphic();  // added if there is none
  RectTransform& Transform();
  static Rect AddPadding(const Rect& rect, const Padding& padding);

  void OnStart() override;
  void OnLateFrame() override;

 private:
  Ref<RectTransform> frame;
};
