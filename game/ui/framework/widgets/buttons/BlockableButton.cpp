/*
 * Shows a button as locked or open. At start it looks up the result of the level named by
 * lockLevel and passes the answer to SetButtonState, which also serves callers who decide for
 * themselves. Both ways end in Show, where the button's touchability and its two pictures change
 * together.
 */
#include "game/data/progress/DataManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

namespace View {

// A button that stays locked until a day of the campaign is won.
class BlockableButton : public Component {
 public:
  Ref<SceneObject> activeState, disabledState;
  Ref<Text> targetIndicator;
  Ref<Button> referenceButton;  // none: that of its own object
  int lockLevel = 72;           // from 1; -1: never locked
  bool isActive = true;
  FIELDS(BlockableButton, Component, activeState, disabledState, targetIndicator, referenceButton, lockLevel, isActive)

  void SetButtonState(bool state);
  void ActivateButton() { Show(true); }
  void DeactivateButton();

  void OnCreated() override;
  void OnStart() override;

 private:
  void Show(bool open);
};

void BlockableButton::OnCreated() {
  // Done at creation, because Show uses the button without a check, from OnStart on.
  if (!referenceButton) referenceButton = Get<Button>();
}

void BlockableButton::OnStart() {
  // Statistics count levels from 0: a lockLevel of 72 asks for entry 71, and any result above 0
  // opens the button.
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
