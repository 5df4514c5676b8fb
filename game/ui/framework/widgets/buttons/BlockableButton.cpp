#include "game/ui/framework/widgets/buttons/BlockableButton.h"

#include "game/data/progress/DataManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace View {

void BlockableButton::OnCreated() {
  if (!referenceButton) referenceButton = Get<Button>();
}

void BlockableButton::OnStart() {
  SetButtonState(lockLevel == -1 || Logic::Global::DataManager::instance->GetLevelStatistics(lockLevel - 1) > 0);
}

void BlockableButton::SetButtonState(bool state) {
  isActive = state;
  state ? ActivateButton() : DeactivateButton();
}

void BlockableButton::DeactivateButton() {
  Show(false);
  targetIndicator->text = std::to_string(lockLevel);
}

void BlockableButton::Show(bool open) {
  referenceButton->interactable = open;
  activeState->SetActive(open);
  disabledState->SetActive(!open);
}

}  // namespace View
