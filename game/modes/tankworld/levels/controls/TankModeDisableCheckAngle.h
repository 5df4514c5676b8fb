#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/modes/tank/player/drive/CheckAngle.h"
#include "runtime/object/SceneObject.h"

// For a part that breaks when it tips over on level ground, but must bear the slopes of tank mode.
class TankModeDisableCheckAngle : public Component {
  FIELDS(TankModeDisableCheckAngle, Component)

 public:
  void OnEnabled() override {
    if (auto check = Get<CheckAngle>(); check && IsActiveScene(SceneIndex::TankMode)) check->SetEnabled(false);
  }
};
