#pragma once
#include "runtime/object/Fields.h"

namespace Decoration {

// How large a theme is shown: it grows with the camera's view and with the screen's width.
struct ScaleCalculation {
  float targetOrthographic = 20, maxTargetScale = 4, minTargetScale = 2.5f, maxTargetRatio = 2.16f,
        minTargetRatio = 1.33f;
  bool includeAspectRatio = true;
  RECORD(targetOrthographic, maxTargetScale, minTargetScale, maxTargetRatio, minTargetRatio, includeAspectRatio)

  float Calculate(float orthographic, float ratio) const;
};

}  // namespace Decoration
