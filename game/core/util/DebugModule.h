#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"

// How a module's lines for developers are to look.
class DebugModule : public Component {
 public:
  INNER_ENUM(LogType, Error, Warning, Log)

  bool debugEnabled = false;
  std::string debugPrefix;
  Color debugColor{1, 0.92156863f, 0.015686275f, 1};
  LogType debugLogType = LogType::Log;
  std::string prefixString;
  FIELDS(DebugModule, Component, debugEnabled, debugPrefix, debugColor, debugLogType, prefixString)
};
