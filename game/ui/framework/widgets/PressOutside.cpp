#include "game/ui/framework/widgets/PressOutside.h"

#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/input/Input.h"

bool IsPressedOutside(const SceneObject& panel, Ref<Raycaster> raycaster) {
  if (!Input::PointerDown()) return false;
  return std::ranges::none_of(raycaster ? raycaster->At(Input::Pointer()) : Touchables::At(Input::Pointer()),
                              [&](const Ref<Graphic>& hit) { return &hit->object == &panel; });
}
