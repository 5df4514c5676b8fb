#pragma once
#include "runtime/object/SceneObject.h"

enum class GameSide : int;

// The owner of something that hurts by its status effect alone: a drop of acid, a burning splinter.
class ICommonContactsDetectorObject {
 public:
  virtual ~ICommonContactsDetectorObject() = default;
  virtual Ref<SceneObject> sourceObject() const = 0;
  virtual GameSide sourceSide() const = 0;
};
INTERFACE(ICommonContactsDetectorObject)
