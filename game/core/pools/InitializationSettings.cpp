/*
 * Collects what a caller wants done to a pooled instance and applies it when one is handed out.
 * The chained setters only record values; nothing touches a scene object until GetOrCreate passes
 * these settings to the pool's Take, which calls ApplyTo before it activates the instance. World
 * and local values of the same kind exclude each other, so the later call in a chain wins.
 */
#include "game/core/pools/InitializationSettings.h"

#include "game/core/extensions/TransformExtensions.h"
#include "game/core/pools/ObjectPool.h"
#include "runtime/Log.h"

namespace Pooling {

InitializationSettings& InitializationSettings::WithParent(Ref<Transform> newParent, bool worldPositionStays) {
  parent = newParent;
  keepWorldPose = worldPositionStays;
  return *this;
}

InitializationSettings& InitializationSettings::WithPosition(Vector3 place) {
  position = place;
  localPosition.reset();
  return *this;
}

InitializationSettings& InitializationSettings::WithLocalPosition(Vector3 place) {
  localPosition = place;
  position.reset();
  return *this;
}

InitializationSettings& InitializationSettings::WithRotation(const Quaternion& turn) {
  rotation = turn;
  localRotation.reset();
  return *this;
}

InitializationSettings& InitializationSettings::WithLocalRotation(const Quaternion& turn) {
  localRotation = turn;
  rotation.reset();
  return *this;
}

InitializationSettings& InitializationSettings::WithLossyScale(Vector3 scale) {
  lossyScale = scale;
  localScale.reset();
  return *this;
}

InitializationSettings& InitializationSettings::WithLocalScale(Vector3 scale) {
  localScale = scale;
  lossyScale.reset();
  return *this;
}

InitializationSettings& InitializationSettings::WithAutoReturn(float delay, bool unscaled) {
  returnDelay = delay;
  unscaledDelay = unscaled;
  return *this;
}

InitializationSettings& InitializationSettings::WithPreInitialization(
    std::function<void(const PreInitializationArgs&)> call) {
  preInitializator = std::move(call);
  return *this;
}

Ref<SceneObject> InitializationSettings::GetOrCreate() const { return pool.Take(this); }

void InitializationSettings::ApplyTo(Ref<SceneObject> instance, bool isNewInstance) const {
  Transform& transform = instance->transform;
  // A reused instance may still have the pose of its last use, so the prefab's pose, as the pool
  // recorded it, is put back first.
  transform.SetLocalPosition(pool.initialLocalPosition);
  transform.SetLocalScale(pool.initialLocalScale);
  transform.SetLocalRotation(pool.initialLocalRotation);
  // Comes before the requested values, because local ones are relative to the parent. Without a
  // requested parent this passes null, which takes a resting instance out from below the pool's
  // container.
  transform.SetParent(parent, keepWorldPose);

  if (position) transform.SetPosition(*position);
  if (localPosition) transform.SetLocalPosition(*localPosition);
  if (rotation) transform.SetRotation(*rotation);
  if (localRotation) transform.SetLocalRotation(*localRotation);
  if (lossyScale) SetLossyScale(transform, *lossyScale);
  if (localScale) transform.SetLocalScale(*localScale);

  // At most one of these two runs. The delay counts from here, before the callbacks and the
  // activation.
  if (returnDelay && unscaledDelay) pool.ReturnDelayedUnscaled(instance, *returnDelay);
  if (returnDelay && !unscaledDelay) pool.ReturnDelayed(instance, *returnDelay);
  // The callback of whoever began the chain runs before the caller's own, and both before Take
  // activates the instance.
  if (prePreInitializator) Guarded("pool", [&] { prePreInitializator(instance); });
  if (preInitializator) Guarded("pool", [&] { preInitializator({instance, isNewInstance}); });
}

}  // namespace Pooling
