/*
 * Turns the share of a shell's flight into the place, angle and size of a mark. The long Point
 * sets the mark on the ground and goes on to the short one, which wakes the object, works out the
 * scale and leaves it to Show to apply. So the long one is needed once per shot, and the short one
 * suffices while the mark grows.
 */
#pragma once
#include "game/combat/pointers/IProjectileTargetPointer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Gradient.h"

// What the marks share: each stands upright on the ground and grows by a curve.
class GrowingTargetPointer : public Component, public IProjectileTargetPointer {
 public:
  Curve size;
  float maxSize = 1;
  FIELDS(GrowingTargetPointer, Component, size, maxSize)

  SceneObject& GetSceneObject() const override { return object; }
  // Handed out by reference, so a caller may change it; the next Point uses the new value.
  float& MaxSize() override { return maxSize; }
  void Deactivate() override { object.SetActive(false); }

  void Point(float normalizedSize, Vector2 position, Vector2 normal) override {
    // Flat ground, with a normal of (0, 1), gives an angle of 0.
    transform.SetAngle(SignedAngle({0, 1}, normal));
    transform.SetPosition({position, Depth()});
    Point(normalizedSize);
  }

  void Point(float normalizedSize) override {
    object.SetActive(true);
    float share = Clamp01(normalizedSize);
    // With a maxSize of 4 and a curve value of 0.5 the scale is 2. The curve may exceed 1, as only
    // its input is clamped.
    Show(share, Vector3{1, 1, 1} * maxSize * size.At(share));
  }

 protected:
  virtual float Depth() const { return 0; }
  virtual void Show(float share, Vector3 scale) = 0;
};

// A mark of which one part grows.
class ShermanMortarProjectileTargetPointer : public GrowingTargetPointer {
 public:
  Ref<Transform> sizeTarget;
  float z = -20;
  FIELDS(ShermanMortarProjectileTargetPointer, GrowingTargetPointer, sizeTarget, z)

 private:
  float Depth() const override { return z; }
  // The root keeps its own scale, so the other parts of the mark do not grow.
  void Show(float, Vector3 scale) override { sizeTarget->SetLocalScale(scale); }
};

// A sprite that grows and changes its colour.
class SpriteRendererProjectilePointer : public GrowingTargetPointer {
 public:
  Gradient color;
  Ref<SpriteRenderer> renderer;
  FIELDS(SpriteRendererProjectilePointer, GrowingTargetPointer, color, renderer)

 private:
  void Show(float share, Vector3 scale) override {
    transform.SetLocalScale(scale);
    renderer->color = color.At(share);
  }
};
