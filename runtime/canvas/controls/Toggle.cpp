/*
 * Flips on a click, and reports a real change to the bound calls before the event.
 */
#include "runtime/canvas/controls/Toggle.h"

void Toggle::SetOnSilently(bool on) {
  isOn = on;
  if (mark) mark->SetEnabled(on);
}

void Toggle::SetOn(bool on) {
  if (on == isOn) return;
  SetOnSilently(on);
  BoundCall::CallAll(onChange, *this);
  changed(on);
}

void Toggle::OnClick(const Finger&) {
  if (IsInteractable()) SetOn(!isOn);
}
