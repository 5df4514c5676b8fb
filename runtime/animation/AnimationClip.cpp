/*
 * Gives a clip without a length that of its latest event or longest curve, at least 0.001 seconds,
 * since AnimatorLayer divides by it.
 */
#include "runtime/animation/AnimationClip.h"

#include <algorithm>

void AnimationClip::OnLoaded() {
  if (length > 0) return;
  for (const Event& event : events) length = std::max(length, event.time);
  for (const Track& track : tracks)
    for (const Curve* curve :
         {&track.x, &track.y, &track.angle, &track.scaleX, &track.scaleY, &track.active, &track.values})
      length = std::max(length, curve->Length());
  length = std::max({length, walkX.Length(), walkY.Length(), 0.001f});
}
