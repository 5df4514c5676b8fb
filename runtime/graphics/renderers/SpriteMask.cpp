/*
 * Draws its sprite twice, with mask steps 1 and -1, at the two orders between which the mask
 * counts.
 */
#include "runtime/graphics/renderers/SpriteMask.h"

void SpriteMask::Draw(DrawList& list) const {
  DrawStyle style = Style();
  style.mask = MaskInteraction::None;
  style.maskStep = -1;
  DrawStyle ending = style;
  if (upToLayer) ending.layer = SortingLayers::Number(*upToLayer);
  DrawStyled(list, ending);
  if (fromLayer) style.layer = SortingLayers::Number(*fromLayer);
  style.order = after;
  style.maskStep = 1;
  DrawStyled(list, style);
}
