/*
 * Tracks the press and tints the graphic by it each late frame, where not being interactable
 * outranks being pressed.
 */
#include "runtime/canvas/controls/Control.h"

#include "runtime/canvas/CanvasGroup.h"

bool Control::IsInteractable() const { return interactable && IsActive() && CanvasGroup::Of(*this).interactive; }

void Control::OnPress(const Finger&) { pressed = IsInteractable(); }
void Control::OnRelease(const Finger&) { pressed = false; }
// Once disabled, it isn't told of the release.
void Control::OnDisabled() { pressed = false; }

void Control::OnLateFrame() {
  if (!graphic) graphic = Get<Graphic>();
  if (graphic) graphic->tint = !IsInteractable() ? disabledTint : pressed ? pressedTint : Color::White;
}
