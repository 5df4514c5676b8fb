#include "game/core/scenes/InputManager.h"

#include "runtime/Log.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/input/Input.h"
#include "runtime/object/Layers.h"

void InputManager::SetIsInputActive(bool value) {
  if (std::exchange(isInputActive, value) != value) Guarded("input", [&] { InputActivationChanged(value); });
}

std::vector<Ref<Graphic>> InputManager::GetEventSystemRaycastResults() { return Touchables::At(Input::Pointer()); }

bool InputManager::IsPointerOverUIElement() { return IsPointerOverUIElement(GetEventSystemRaycastResults()); }

// Content gives the layer to a canvas, not to each element on it.
bool InputManager::IsPointerOverUIElement(const std::vector<Ref<Graphic>>& results) {
  int interface = Layers::Number("UI");
  for (const Ref<Graphic>& result : results)
    for (Ref<Transform> at = result ? Ref(result->transform) : nullptr; at; at = at->Parent())
      if (at->object.Layer() == interface) return true;
  return false;
}
