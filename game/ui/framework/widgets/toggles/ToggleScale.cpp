#include "game/ui/framework/widgets/toggles/ToggleScale.h"

#include "runtime/canvas/controls/Toggle.h"
#include "runtime/object/SceneObject.h"

void ToggleScale::OnEnabled() {
  toggle = Get<Toggle>();
  toggle->changed.Add(this, &ToggleScale::Show);
}

void ToggleScale::OnDisabled() {
  if (toggle) toggle->changed.Remove(this, &ToggleScale::Show);
}

void ToggleScale::OnFieldsWritten() {
  if (toggle) Show(toggle->IsOn());
}

void ToggleScale::Show(bool isOn) { transform.SetLocalScale(Vector3{1, 1, 1} * (isOn ? on : off)); }
