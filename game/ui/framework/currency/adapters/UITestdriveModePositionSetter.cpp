#include "game/ui/framework/currency/adapters/UITestdriveModePositionSetter.h"

#include "game/meta/progression/WeaponTestDriveManager.h"

namespace UI::CurrencyPanelsBase::Adapters {

void UITestdriveModePositionSetter::OnCreated() {
  changer = Get<Changer>();
  changer->ChangePositionValidation.Add(this, &UITestdriveModePositionSetter::Validate);
}

void UITestdriveModePositionSetter::Validate(Changer::ChangePositionValidationEventArgs& args) {
  if (!WeaponTestDriveManager::IsInTestDrive()) return;
  if (otherSource && !args.changePosition) changer->source = otherSource;
  args.changePosition = true;
}

}  // namespace UI::CurrencyPanelsBase::Adapters
