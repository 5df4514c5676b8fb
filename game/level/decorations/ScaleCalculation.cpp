/*
 * Blends between two scales by screen ratio without clamping: with the defaults, size 20 and ratio
 * 2.16 give 4.
 */
#include "game/level/decorations/ScaleCalculation.h"

#include "runtime/object/Component.h"

namespace Decoration {

float ScaleCalculation::Calculate(float orthographic, float ratio) const {
  float share = includeAspectRatio ? (ratio - minTargetRatio) / (maxTargetRatio - minTargetRatio) : 1;
  return (minTargetScale + (maxTargetScale - minTargetScale) * share) * orthographic / targetOrthographic;
}

}  // namespace Decoration
