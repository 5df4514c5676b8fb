/*
 * Turns the place of a finger on the track into a value, and the value into anchors. Press and
 * drag both end in SetValue, which stores through SetValueSilently and then tells the listeners.
 */
#include "runtime/canvas/controls/Slider.h"

#include "runtime/canvas/Canvas.h"

float Slider::Share() const { return InverseLerp(low, high, value); }

void Slider::SetValueSilently(float newValue) {
  // The ends are sorted first, because std::clamp needs them in order and low may lie above high.
  value = std::clamp(newValue, std::min(low, high), std::max(low, high));
  if (wholeNumbers) value = std::round(value);
  if (fill) fill->SetAnchors({0, fill->AnchorMin().y}, {Share(), fill->AnchorMax().y});
  if (handle) handle->SetAnchors({Share(), handle->AnchorMin().y}, {Share(), handle->AnchorMax().y});
}

void Slider::SetValue(float newValue) {
  float before = value;
  SetValueSilently(newValue);
  // Compared after clamping and rounding, so a drag within the same whole number tells nobody.
  if (value != before) changed(value);
}

void Slider::Follow(const Finger& finger) {
  if (!IsInteractable()) return;
  auto* track = dynamic_cast<RectTransform*>(handle ? handle->Parent().Get() : &transform);
  if (!track) return;
  ::Rect area = track->Area();
  Vector2 at = track->ToLocal(Canvas::Of(*this)->PixelToWorld(finger.position));
  SetValue(LerpUnclamped(low, high, InverseLerp(area.x, area.Max().x, at.x)));
}

void Slider::OnPress(const Finger& finger) {
  Control::OnPress(finger);
  Follow(finger);
}
void Slider::OnDrag(const Finger& finger) { Follow(finger); }
