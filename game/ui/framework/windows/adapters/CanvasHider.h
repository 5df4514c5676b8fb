#pragma once
#include "runtime/object/SceneObject.h"

namespace UIWindowManager::Adapters {

// Hides its object's canvas while any window is open.
class CanvasHider : public Component {
 public:
  FIELDS(CanvasHider, Component)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Apply(int activeWindowsCount);
};

}  // namespace UIWindowManager::Adapters
