#pragma once
#include "runtime/object/Component.h"

namespace View {

// One of two objects: selected or not, open or locked.
class ToggleableObjects : public Component {
 public:
  Ref<SceneObject> activeState, disabledState;
  bool isActive = true;
  FIELDS(ToggleableObjects, Component, activeState, disabledState, isActive)

  void SetObjectState(bool state);
  void ActivateImage() { Show(true); }
  void DeactivateImage() { Show(false); }
  OPERATIONS(Component, SetObjectState, ActivateImage, DeactivateImage)

 private:
  void Show(bool active);
};

}  // namespace View
