/*
 * Passes errors on to the runtime's log, with the name of the object concerned in brackets if
 * there is one.
 */
#include "game/core/util/Logger.h"

namespace {
std::string At(Ref<SceneObject> context) { return context ? " (" + context->Name() + ")" : ""; }
}  // namespace

void Dev::Logger::LogError(const std::string& message, Ref<SceneObject> context) { Log::Error(message + At(context)); }

void Dev::Logger::LogException(const std::exception& exception, Ref<SceneObject> context) {
  Log::Exception(exception, "game" + At(context));
}
