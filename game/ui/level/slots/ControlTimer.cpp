/*
 * Turns a duration into a share per frame, which Sweep adds to an image's fill until the shares
 * sum to one.
 */
#include "game/ui/level/slots/ControlTimer.h"

#include "game/core/scenes/SlowMotion.h"
#include "runtime/canvas/graphics/Image.h"

namespace ControlTimer {

float FrameShare(float seconds) {
  // A duration of zero or less is over within one frame, and the division below never sees a zero.
  if (seconds <= 0) return 1;
  return Time::scale == 0 ? 0 : Time::frame * SlowMotion::Pace() / seconds;
}

Routine Sweep(Ref<Image> overlay, float direction, std::function<float()> seconds) {
  for (float done = 0; done < 1;) {
    float share = FrameShare(seconds());
    done += share;
    overlay->fill = std::clamp(overlay->fill + direction * share, 0.0f, 1.0f);
    co_await NextFrame();
  }
}

Routine Sweep(Ref<Image> overlay, float direction, float seconds) {
  return Sweep(overlay, direction, [seconds] { return seconds; });
}

}  // namespace ControlTimer
