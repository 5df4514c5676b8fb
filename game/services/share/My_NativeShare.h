#pragma once
#include "runtime/object/SceneObject.h"

// Least form: there is no share sheet yet.
class My_NativeShare : public Component {
  FIELDS(My_NativeShare, Component)

 public:
  void ShareScreenshotWithText() {}
  void ShareScreenshot(const std::string& /*text*/, const std::string& /*link*/) {}
};
