#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Additional {

// Something that is carried along a path, and hears of its end.
class IFollowTweenPathBase {
 public:
  virtual ~IFollowTweenPathBase() = default;
  virtual Ref<SceneObject> GetContainer() = 0;
  virtual void OnTweenPathCompleted() = 0;
};
INTERFACE(IFollowTweenPathBase)

}  // namespace Logic::Additional
