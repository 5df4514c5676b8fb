#include "game/ui/framework/currency/adapters/UITestDriveModeCurrencyPanelsHider.h"

#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"

void UI::CurrencyPanelsBase::Adapters::UITestDriveModeCurrencyPanelsHider::OnStart() {
  if (WeaponTestDriveManager::IsInTestDrive()) CurrencyPanels::SetIsShown(false);
}
