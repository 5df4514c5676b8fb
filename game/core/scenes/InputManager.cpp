#include "game/core/scenes/InputManager.h"

#include "runtime/Log.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/input/Input.h"
#include "runtime/object/Layers.h"

void InputManager::SetIsInputActive(bool value) {
  if (std::exchange(isInputActive, value) != value) Guarded("input", [&] { InputActivationChanged(value); });
}

// The latest finger counts, as for taps: an earlier one may be a thumb that only holds the phone.
std::vector<Ref<Graphic>> InputManager::GetEventSystemRaycastResults() {
  return Touchables::At(Input::Touches().empty() ? Input::Pointer() : Input::Touches().back().position);
}

bool InputManager::IsPointerOverUIElement() { return IsPointerOverUIElement(GetEventSystemRaycastResults()); }

// Content gives the layer to a canvas, not to each element on it.
bool InputManager::IsPointerOverUIElement(const std::vector<Ref<Graphic>>& results) {
  int interface = Layers::Number("UI");
  for (const Ref<Graphic>& result : results)
    for (Ref<Transform> at = result ? Ref(result->transform) : nullptr; at; at = at->Parent())
      if (at->object.Layer() == interface) return true;
  return false;
}
