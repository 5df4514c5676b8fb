#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {
class BaseProjectile;
}

// A turning blade that shreds the projectiles that touch it.
class RotorDestroyer : public Component {
 public:
  bool isActive = true;
  Ref<SceneObject> effect;  // shown from the first one on; without it nothing is shredded
  FIELDS(RotorDestroyer, Component, isActive, effect)

  void OnCreated() override;
  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;

 private:
  void Catch(Ref<Logic::Projectile::BaseProjectile> projectile);
  Routine Shred(Ref<Logic::Projectile::BaseProjectile> projectile);
};
