/*
 * Passes the state of a toggle on to a panel and an optional label, at creation and then at each
 * change.
 */
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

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

void DubugPanelToggle::OnCreated() {
  Get<Toggle>()->changed.Add(this, &Self::Apply);
  Apply(Get<Toggle>()->IsOn());
}

void DubugPanelToggle::Apply(bool isOn) {
  // With inverce set, a toggle that is on gives true != true, which hides the panel; the label
  // follows the toggle alone.
  panel->SetActive(isOn != inverce);
  if (label) label->text = isOn ? isOnText : isOffText;
}

}  // namespace IngameDebug
