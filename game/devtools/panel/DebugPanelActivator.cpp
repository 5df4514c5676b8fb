/*
 * Keeps the canvas of its object, and the raycaster if there is one, in step with debugMenuShowed.
 * Both the flag and the optional toggle lead to Apply, which refuses to hide while the toggle is
 * on. The flag is static and outlives this component, so the listeners are removed at destruction.
 */
#include "game/devtools/panel/GameDebugControl.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/object/SceneObject.h"

namespace IngameDebug {

// Shows its canvas with the debug menu. A toggle can keep it on after the menu has gone.
class DebugPanelActivator : public Component {
 public:
  Ref<Toggle> dependency;
  FIELDS(DebugPanelActivator, Component, dependency)

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void OnToggled(bool isOn);
  void Apply(bool isMenuShown);
};

void DebugPanelActivator::OnCreated() {
  GameDebugControl::debugMenuShowed.StartListening(this, &Self::Apply);
  if (dependency) dependency->changed.Add(this, &Self::OnToggled);
  // Listening brings no call for the value already held, so the first state is applied by hand.
  Apply(GameDebugControl::debugMenuShowed.Value());
}

void DebugPanelActivator::OnDestroyed() {
  GameDebugControl::debugMenuShowed.StopListening(this, &Self::Apply);
  if (dependency) dependency->changed.Remove(this, &Self::OnToggled);
}

void DebugPanelActivator::OnToggled(bool isOn) {
  if (!isOn) Apply(GameDebugControl::debugMenuShowed.Value());
}

void DebugPanelActivator::Apply(bool isMenuShown) {
  if (!isMenuShown && dependency && dependency->IsOn()) return;
  Get<Canvas>()->SetEnabled(isMenuShown);
  if (auto raycaster = Get<Raycaster>()) raycaster->SetEnabled(isMenuShown);
}

}  // namespace IngameDebug
