/*
 * Remembers the list that the base class builds, so that others can ask whether it is open, and
 * raises events around its life.
 */
#include "game/devtools/widgets/CustomDropDown.h"

#include "runtime/object/SceneObject.h"

bool CustomDropDown::IsShown() const { return cachedDropdown && cachedDropdown->ActiveSelf(); }

Ref<SceneObject> CustomDropDown::CreateList() {
  cachedDropdown = Dropdown::CreateList();
  Opened();
  return cachedDropdown;
}

void CustomDropDown::DestroyList(Ref<SceneObject> shown) {
  Dropdown::DestroyList(shown);
  Closed();
}
