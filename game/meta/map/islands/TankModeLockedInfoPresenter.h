#pragma once
#include "runtime/object/Component.h"

class MainMapIsland;

// Beside the tank's island: tells whoever taps it too early when it opens.
class TankModeLockedInfoPresenter : public Component {
  FIELDS(TankModeLockedInfoPresenter, Component)

 public:
  void OnCreated() override;

 private:
  void OnClockedWhenLocked(MainMapIsland& island);
};
