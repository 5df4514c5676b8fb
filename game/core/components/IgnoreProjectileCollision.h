#pragma once
#include "runtime/object/SceneObject.h"

// Lets a projectile through once it has touched this object.
class IgnoreProjectileCollision : public Component {
 public:
  FIELDS(IgnoreProjectileCollision, Component)

  void OnCreated() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void IgnoreIfProjectile(SceneObject& other);

  std::vector<Ref<Collider>> colliders;
};
