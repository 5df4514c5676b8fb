/*
 * Measures a pinch from the first two touches, rebuilding the last frame's gap from their deltas.
 */
#include "runtime/input/Pinch.h"

#include "runtime/input/Input.h"

float PinchChange() {
  if (Input::Touches().size() < 2) return 0;
  const Touch &first = Input::Touches()[0], &second = Input::Touches()[1];
  Vector2 apart = first.position - second.position;
  return apart.Length() - (apart - first.delta + second.delta).Length();
}
