#pragma once
#include "runtime/graphics/DrawList.h"

class Collider;
class Joint;
class SceneObject;

// Draws what holds things together over their picture. Colliders are green, blue where no dynamic body carries them,
// and yellow as triggers; a joint is a magenta ring, with lines to its own body and to the other one; pivots are red
// crosses whose long arm points along x.
class RigOverlay {
 public:
  static inline bool shown = false;

  explicit RigOverlay(DrawList& list) : list(list), pixel(1 / list.pixelsPerUnit) {}
  void DrawScenes();
  void DrawTree(const SceneObject& top);  // also of a template

 private:
  void DrawCollider(const Collider& collider);
  void DrawJoint(const Joint& joint);
  void DrawPivot(const SceneObject& object);
  void Ring(Vector2 center, float pixels, const Color& color);
  void Stroke(Vector2 from, Vector2 to, const Color& color, float width = 0);

  DrawList& list;
  float pixel;  // in units
};
