/*
 * Tests a new touch against the graphics under it, to tell whether it missed a given panel.
 */
#include "game/ui/framework/widgets/PressOutside.h"

#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/input/Input.h"

bool IsPressedOutside(const SceneObject& panel, Ref<Raycaster> raycaster) {
  // Only the first touch that began is tested; later ones in the list are ignored.
  auto begun = std::ranges::find(Input::Touches(), TouchPhase::Began, &Touch::phase);
  if (begun == Input::Touches().end()) return false;
  return std::ranges::none_of(raycaster ? raycaster->At(begun->position) : Touchables::At(begun->position),
                              [&](const Ref<Graphic>& hit) { return &hit->object == &panel; });
}
