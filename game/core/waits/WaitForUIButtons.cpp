/*
 * Ends the wait from the buttons' own click and press events, which hold a pointer to this object
 * until RemoveListeners takes it off.
 */
#include "game/core/waits/WaitForUIButtons.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/EventTrigger.h"

namespace Extensions::CustomYieldInstructions {

WaitForUIButtons::WaitForUIButtons(bool waitForPointerDown, std::vector<Ref<Button>> buttons)
    : buttons(std::move(buttons)), waitForPointerDown(waitForPointerDown) {
  // Runs in the body because AddListeners reads the members, which must be filled by then.
  Reset();
}

void WaitForUIButtons::Dispose() {
  RemoveListeners();
  buttons.clear();
}

bool WaitForUIButtons::AddListeners() {
  for (const Ref<Button>& button : buttons) {
    button->clicked.Add(this, &WaitForUIButtons::OnClick);
    Ref<EventTrigger> trigger = button->Get<EventTrigger>();
    if (trigger && waitForPointerDown) trigger->pressed.Add(this, &WaitForUIButtons::OnPointerDown);
  }
  return !buttons.empty();
}

void WaitForUIButtons::RemoveListeners() {
  // Null references go first, since the loop dereferences each entry. Reset calls this before
  // AddListeners, which needs the same.
  std::erase(buttons, nullptr);
  for (const Ref<Button>& button : buttons) {
    button->clicked.Remove(this, &WaitForUIButtons::OnClick);
    if (Ref<EventTrigger> trigger = button->Get<EventTrigger>())
      trigger->pressed.Remove(this, &WaitForUIButtons::OnPointerDown);
  }
}

}  // namespace Extensions::CustomYieldInstructions
