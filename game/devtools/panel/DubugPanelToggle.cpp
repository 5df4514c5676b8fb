#include "game/devtools/panel/DubugPanelToggle.h"

#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Text.h"

namespace IngameDebug {

void DubugPanelToggle::OnCreated() {
  Get<Toggle>()->changed.Add(this, &Self::Apply);
  Apply(Get<Toggle>()->IsOn());
}

void DubugPanelToggle::Apply(bool isOn) {
  panel->SetActive(isOn != inverce);
  if (label) label->text = isOn ? isOnText : isOffText;
}

}  // namespace IngameDebug
