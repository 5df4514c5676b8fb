#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class ParticleEmitControl;

namespace Logic::Projectile {

// An emitter that belongs to a projectile. It stays behind when that goes, so that its particles can fade, and then
// follows it into the pool. Without an emitter it does nothing.
class OwnTrail {
 public:
  void Bind(Ref<ParticleEmitControl> emitControl, Transform& projectile);
  void Detach();
  void LeaveBehind();  // for a second and a half
  void Recall();
  void OnProjectileDestroyed();

 private:
  Ref<ParticleEmitControl> emitter;
  Ref<Transform> owner;
  Vector2 initialEmitPosition;
  Tween recall;
};

}  // namespace Logic::Projectile
