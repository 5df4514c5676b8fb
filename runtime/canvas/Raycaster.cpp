/*
 * Narrows what Touchables finds at a pixel to graphics whose nearest canvas has this raycaster on
 * its object.
 */
#include "runtime/canvas/Raycaster.h"

#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"

std::vector<Ref<Graphic>> Raycaster::At(Vector2 pixel) {
  std::vector<Ref<Graphic>> hits = Touchables::At(pixel);
  // Erasing keeps the order of the remaining hits.
  std::erase_if(hits,
                [&](const Ref<Graphic>& hit) { return Canvas::Of(*hit)->Get<Raycaster>() != Ref<Raycaster>(this); });
  return hits;
}
