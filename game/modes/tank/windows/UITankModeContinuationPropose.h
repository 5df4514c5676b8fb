#pragma once
#include "game/modes/tankworld/models/ITankModeContinueSettings.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

// Least form: it offers nothing yet, and declines at once.
class UITankModeContinuationPropose : public UIWindowManager::Windows::AAutoOpenWindow {
  FIELDS(UITankModeContinuationPropose, AAutoOpenWindow)

 public:
  void Initialize(const Logic::Global::GameMode::TankMode::ITankModeContinueSettings*, std::function<void()>,
                  std::function<void()> onDiscard) {
    onDiscard();
  }
};
