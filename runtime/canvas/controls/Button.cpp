/*
 * Runs bound calls, then clicked; only touches need it interactable.
 */
#include "runtime/canvas/controls/Button.h"

void Button::Click() {
  BoundCall::CallAll(onClick, *this);
  clicked();
}

void Button::OnClick(const Finger&) {
  if (IsInteractable()) Click();
}
