/*
 * Passes a click on the tab's button to its UITabControl, which answers through SetSelectedState
 * on every tab; a click on the tab already selected stops here and causes no callback.
 */
#include "game/ui/framework/widgets/tabs/UITabControlItem.h"

#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/tabs/UITabControl.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"

void UITabControlItem::Initialize(UITabControl& control, int index) {
  tabControl = control;
  tabIndex = index;
  tabButton->onButtonClick.Add(this, &UITabControlItem::OnTabButtonClicked);
}

void UITabControlItem::OnTabButtonClicked() {
  if (!isSelected) tabControl->OnTabButtonClicked(tabIndex);
}

void UITabControlItem::SetSelectedState(bool state) {
  isSelected = state;
  tabToggle->SetObjectState(state);
}
