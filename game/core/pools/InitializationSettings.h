#pragma once
#include <functional>
#include <optional>

#include "runtime/object/SceneObject.h"

namespace Pooling {
class ObjectPool;

struct PreInitializationArgs {
  Ref<SceneObject> instance;
  bool isNewInstance;  // made for this, not taken from those at rest
};

// How an instance is to stand and what is done to it before it plays. It may be used for several.
// Each chain has its own, so an instance may take another from the same pool while it is being set up.
//   ObjectPools::WithInit(stone).WithPosition(place).WithAutoReturn(2, false).GetOrCreate();
class InitializationSettings {
 public:
  explicit InitializationSettings(ObjectPool& pool) : pool(pool) {}

  InitializationSettings& WithParent(Ref<Transform> parent, bool worldPositionStays = false);
  InitializationSettings& WithPosition(Vector3 position);
  InitializationSettings& WithLocalPosition(Vector3 position);
  InitializationSettings& WithRotation(const Quaternion& rotation);
  InitializationSettings& WithLocalRotation(const Quaternion& rotation);
  InitializationSettings& WithLossyScale(Vector3 scale);
  InitializationSettings& WithLocalScale(Vector3 scale);
  InitializationSettings& WithAutoReturn(float delay, bool unscaled);
  InitializationSettings& WithPreInitialization(std::function<void(const PreInitializationArgs&)> preInitializator);

  Ref<SceneObject> GetOrCreate() const;

 private:
  friend class ObjectPool;
  void ApplyTo(Ref<SceneObject> instance, bool isNewInstance) const;

  ObjectPool& pool;
  Ref<Transform> parent;
  bool keepWorldPose = false;
  std::optional<Vector3> position, localPosition, lossyScale, localScale;
  std::optional<Quaternion> rotation, localRotation;
  std::optional<float> returnDelay;
  bool unscaledDelay = false;
  std::function<void(Ref<SceneObject>)> prePreInitializator;  // of whoever began the chain
  std::function<void(const PreInitializationArgs&)> preInitializator;
};
}  // namespace Pooling
