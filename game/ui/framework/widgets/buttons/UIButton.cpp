/*
 * Passes a canvas button's click on to onButtonClick, with the sound first; a derived class can
 * override OnButtonClicked to put conditions before both.
 */
#include "game/ui/framework/widgets/buttons/UIButton.h"

#include "game/core/sound/SoundsManager.h"
#include "runtime/canvas/controls/Button.h"

void UIButton::OnCreated() { button->clicked.Add(this, &UIButton::OnButtonClicked); }

bool UIButton::Interactable() const { return button->interactable; }
void UIButton::SetInteractable(bool interactable) { button->interactable = interactable; }

void UIButton::OnButtonClicked() {
  PlayClick();
  onButtonClick();
}

void UIButton::PlayClick() const {
  if (!muteClickSound) SoundsManager::PlaySound("Click");
}
