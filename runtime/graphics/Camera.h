#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/Component.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Transform.h"

class Renderer;
class Texture;

// Shows a part of the scene on the screen. It looks along its z axis, from the front or from behind; depth hides
// nothing.
class Camera : public Component {
 public:
  float size = 5;    // half the height that it shows, in units
  float aspect = 0;  // width by height; 0: as the screen
  bool clears = true;
  Color background{0.37f, 0.71f, 0.87f, 1};
  LayerMask layers{-1};
  int order = 0;  // later cameras draw over earlier ones
  FIELDS(Camera, Component, size, aspect, clears, background, layers, order)

  // The active one whose object has the tag "MainCamera"; there may be none.
  static Ref<Camera> Main();

  float Aspect() const;
  // Pixels count from the lower left corner of the screen; the viewport goes from 0 to 1, and points outside are fine.
  // A world point that comes from either lies at z = 0.
  Vector2 WorldToScreen(Vector3 point) const;
  Vector2 WorldToViewport(Vector3 point) const;
  Vector3 ScreenToWorld(Vector2 pixels) const;
  Vector3 ViewportToWorld(Vector2 share) const;
  Rect View() const;  // the part of the world that it shows
  float PixelsPerUnit() const;
  Matrix ToTarget() const;  // leads to -1 … 1

  // Draws what it sees now, enabled or not. Without a surface the texture stays as it is.
  void DrawInto(Texture& target) const;

  // Whether it is in this view and on one of the camera's layers.
  bool Shows(const Renderer& renderer, const Rect& view) const;

  void OnEnabled() override;
  void OnDisabled() override;
};
