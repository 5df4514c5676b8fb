/*
 * Scales an object whenever its toggle changes, listening only while enabled. Show replaces the
 * object's whole scale, so a size set elsewhere is lost.
 */
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// Shows the state of its object's toggle by its size.
class ToggleScale : public Component {
 public:
  float on = 1, off = 0.8f;
  FIELDS(ToggleScale, Component, on, off)

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFieldsWritten() override;

 private:
  void Show(bool isOn);

  Ref<Toggle> toggle;
};

void ToggleScale::OnEnabled() {
  toggle = Get<Toggle>();
  toggle->changed.Add(this, &ToggleScale::Show);
}

void ToggleScale::OnDisabled() {
  if (toggle) toggle->changed.Remove(this, &ToggleScale::Show);
}

void ToggleScale::OnFieldsWritten() {
  // Before the first enabling there is no toggle to ask.
  if (toggle) Show(toggle->IsOn());
}

// With the defaults, off gives 0.8 on all three axes.
void ToggleScale::Show(bool isOn) { transform.SetLocalScale(Vector3{1, 1, 1} * (isOn ? on : off)); }
