/*
 * Shows one of two objects and hides the other, skipping a missing one; only SetObjectState
 * records the choice in isActive.
 */
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"

#include "runtime/object/SceneObject.h"

namespace View {

void ToggleableObjects::SetObjectState(bool state) {
  isActive = state;
  Show(state);
}

void ToggleableObjects::Show(bool active) {
  if (activeState) activeState->SetActive(active);
  if (disabledState) disabledState->SetActive(!active);
}

}  // namespace View
