#pragma once
#include "runtime/object/Ref.h"
#include "runtime/time/Routine.h"

class Image;

// The timers of the level's controls keep their real speed in slow motion, and stand still while time does.
namespace ControlTimer {

// How much of so many seconds this frame is.
float FrameShare(float seconds);
// Moves the fill by one whole, up (1) or down (-1). The duration is asked for in each frame.
Routine Sweep(Ref<Image> overlay, float direction, std::function<float()> seconds);
Routine Sweep(Ref<Image> overlay, float direction, float seconds);

}  // namespace ControlTimer
