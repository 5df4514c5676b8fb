#pragma once
#include "runtime/object/SceneObject.h"

class Toggle;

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

}  // namespace IngameDebug
