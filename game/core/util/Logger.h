#pragma once
#include "runtime/Log.h"
#include "runtime/object/SceneObject.h"

namespace Dev {
// What goes wrong in the game is written here, and the game goes on with a default. The context is the object
// concerned.
class Logger {
 public:
  static void LogError(const std::string& message, Ref<SceneObject> context = nullptr);
  static void LogException(const std::exception& exception, Ref<SceneObject> context = nullptr);
};
}  // namespace Dev
