#pragma once
#include "runtime/object/SceneObject.h"

namespace Dev {
// For what would go wrong in every frame. The same message about the same object is written once, and again only when
// "treshold" seconds have passed, if there are any.
class LoggerOnce {
 public:
  static void LogError(const std::string& message, Ref<SceneObject> context = nullptr, float treshold = 0,
                       bool isScaled = true);
  static void LogException(const std::exception& exception, Ref<SceneObject> context = nullptr, float treshold = 0,
                           bool isScaled = true);
};
}  // namespace Dev
