#pragma once
#include "game/core/util/ActivationStack.h"

class Image;

namespace UIWindowManager {

// Keeps touches from one window, as long as anybody holds its stack.
class WindowRaycastBlocker {
 public:
  explicit WindowRaycastBlocker(Ref<Image> image);
  WindowRaycastBlocker(const WindowRaycastBlocker&) = delete;

  ::ActivationStack ActivationStack{"WindowRaycastBlocker"};
  Ref<Image> RaycastBlocker() const { return raycastBlocker; }
  void Dispose() { raycastBlocker = nullptr; }

 private:
  Ref<Image> raycastBlocker;  // lies over the whole window
};

}  // namespace UIWindowManager
