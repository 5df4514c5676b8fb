#pragma once
#include "runtime/object/SceneObject.h"

namespace View { class ObjectDisabler; }

namespace Logic::Projectile {

// One crumb of a broken projectile.
class ProjectileDebrisParticle : public Component {
  FIELDS(ProjectileDebrisParticle, Component)

 public:
  void InitParticle();
  void ActivateParticle(Vector2 velocity, bool fasterDestroy);
  void ForceDeactivate();

 private:
  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialScale;
  Quaternion initialRotation;
  bool isShown = false;
};

}  // namespace Logic::Projectile
