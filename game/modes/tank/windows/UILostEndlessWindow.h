#pragma once
#include "game/modes/tank/windows/UILostWindow.h"

namespace Logic::Global::GameMode::TankMode {

// Closes an endless run: how many fell, and how many waves were finished.
class UILostEndlessWindow : public UILostWindow {
 public:
  Ref<Text> killsCount, wavesCount;
  FIELDS(UILostEndlessWindow, UILostWindow, killsCount, wavesCount)

  void OnCreated() override;
};

}  // namespace Logic::Global::GameMode::TankMode
