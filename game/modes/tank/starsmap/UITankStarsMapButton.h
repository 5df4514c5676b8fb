#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class Button;
class Hashtable;

namespace Logic::Global::GameMode::TankMode {

// Opens the stars map from the tank's island, and carries a mark while a reward waits there.
class UITankStarsMapButton : public Component {
 public:
  Ref<Button> button;
  Ref<SceneObject> achievementNotifyIcon;
  FIELDS(UITankStarsMapButton, Component, button, achievementNotifyIcon)

  void OnEnabled() override;
  void OnStart() override { StartRoutine(ShowOnTankIsland()); }
  void OnDisabled() override;

 private:
  Routine ShowOnTankIsland();
  void OnClick();
  void OnRewardReceived(const Hashtable& message);
};

}  // namespace Logic::Global::GameMode::TankMode
