#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/ui/framework/hands/RightHandMode_PositionChanger.h"

namespace UI::CurrencyPanelsBase::Adapters {

// In a test drive its element leaves its usual place, whichever hand the player uses.
class UITestdriveModePositionSetter : public Component {
 public:
  Ref<Transform> otherSource;  // where it goes for the left hand
  FIELDS(UITestdriveModePositionSetter, Component, otherSource)

  void OnCreated() override;

 private:
  using Changer = RightHandedMode::RightHandMode_PositionChanger;
  void Validate(Changer::ChangePositionValidationEventArgs& args);

  Ref<Changer> changer;
};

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
