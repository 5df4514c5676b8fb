#pragma once
#include "runtime/object/Component.h"

enum class WeaponPartMaterial : int;
class PolygonCollider;
class Sprite;
class SpriteRenderer;

// One piece of a trap: a sprite, and a collider of its shape.
class TankModeTrapPart : public Component {
 public:
  int id = 0;  // the place of its sprite in the model's lists
  // Those beside it, unless content names them.
  Ref<::SpriteRenderer> spriteRenderer;
  Ref<::PolygonCollider> polygonCollider;
  FIELDS(TankModeTrapPart, Component, id, spriteRenderer, polygonCollider)

  virtual void Initialize(WeaponPartMaterial /*material*/) {}
  void SetSprite(Ref<Sprite> sprite);
  void UpdatePhysicsCollider();

  Ref<::SpriteRenderer> SpriteRenderer();
  Ref<::PolygonCollider> PolygonCollider();
};
