#pragma once
#include "runtime/object/Enum.h"

// How a change spreads over its time. In: it begins gently. Out: it ends gently. Back and Elastic swing beyond the end,
// Bounce rebounds from it.
ENUM(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart,
     OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc,
     InElastic, OutElastic, InOutElastic, InBack, OutBack, InOutBack, InBounce, OutBounce, InOutBounce)

// The share of the change that is done after this share of the time.
float Eased(Ease ease, float time);
