/*
 * Ends the wait through the change event of each listed toggle.
 */
#include "game/core/waits/WaitForUIToggle.h"

#include "runtime/canvas/controls/Toggle.h"

namespace Extensions::CustomYieldInstructions {

void WaitForUIToggle::Dispose() {
  RemoveListeners();
  toggles.clear();
}

bool WaitForUIToggle::AddListeners() {
  for (const Ref<Toggle>& toggle : toggles) toggle->changed.Add(this, &WaitForUIToggle::OnChanged);
  return !toggles.empty();
}

void WaitForUIToggle::RemoveListeners() {
  // Reset runs this before AddListeners, so null entries are gone before either loop dereferences
  // them.
  std::erase(toggles, nullptr);
  for (const Ref<Toggle>& toggle : toggles) toggle->changed.Remove(this, &WaitForUIToggle::OnChanged);
}

}  // namespace Extensions::CustomYieldInstructions
