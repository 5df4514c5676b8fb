#pragma once
#include "runtime/object/SceneObject.h"

class Text;

namespace IngameDebug {

// Shows and hides one panel by the toggle on its object.
class DubugPanelToggle : public Component {
 public:
  bool inverce = false;
  Ref<SceneObject> panel;
  Ref<Text> label;
  std::string isOnText = "hide", isOffText = "show";
  FIELDS(DubugPanelToggle, Component, inverce, panel, label, isOnText, isOffText)

  void OnCreated() override;

 private:
  void Apply(bool isOn);
};

}  // namespace IngameDebug
