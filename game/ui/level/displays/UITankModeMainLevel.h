#pragma once
#include "game/modes/tank/level/TankModeLevelProgress.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"

namespace UICanvas::Window {

// Least form: shows how far the tank has come. It has no pedals, and opens no window at the end.
class UITankModeMainLevel : public UIMainLevel {
  FIELDS(UITankModeMainLevel, UIMainLevel)

 public:
  static inline bool IsContinueAvailable = true;

  void OnFrame() override {
    UIMainLevel::OnFrame();
    if (auto* way = Logic::Global::GameMode::TankMode::TankModeManager::instance->LevelProgress())
      sliderSword->SetValue(progressBar->fill = way->CurrentProgress01());
  }
};

}  // namespace UICanvas::Window
