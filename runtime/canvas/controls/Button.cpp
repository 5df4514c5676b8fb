#include "runtime/canvas/controls/Button.h"

void Button::Click() {
  BoundCall::All(onClick, *this);
  clicked();
}

void Button::OnClick(const Finger&) {
  if (IsInteractable()) Click();
}
