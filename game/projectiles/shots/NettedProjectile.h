#pragma once
#include "game/level/props/ObjectDisabler.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

// What is left of a shot that a net has caught. It has no pool: it fades, and is gone.
class NettedProjectile : public Component {
  FIELDS(NettedProjectile, Component)

 public:
  void OnStart() override { View::ObjectDisabler::Of(object)->EnableClearing(-1); }
  void OnDisabled() override { Destroy(Ref<SceneObject>(object)); }
};

}  // namespace Logic::Projectile
