/*
 * On start, hides the currency counters if a test drive is running. The question is asked only
 * then, and nothing here shows the counters again.
 */
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "runtime/object/Component.h"

namespace UI::CurrencyPanelsBase::Adapters {

// A test drive shows no counters.
class UITestDriveModeCurrencyPanelsHider : public Component {
  FIELDS(UITestDriveModeCurrencyPanelsHider, Component)

 public:
  void OnStart() override;
};

}  // namespace UI::CurrencyPanelsBase::Adapters

void UI::CurrencyPanelsBase::Adapters::UITestDriveModeCurrencyPanelsHider::OnStart() {
  if (WeaponTestDriveManager::IsInTestDrive()) CurrencyPanels::SetIsShown(false);
}
