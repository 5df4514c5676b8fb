#pragma once
#include "game/enemies/framework/IAccuracyConfigurable.h"
#include "game/enemies/framework/crew/IAccuracyConfigurableIndirectTarget.h"
#include "runtime/object/SceneObject.h"

// Hands the level's wish for shots at the player's stickmen on to the unit beside it.
class AccuracyConfigurableRouter : public Component, public IAccuracyConfigurable {
  FIELDS(AccuracyConfigurableRouter, Component)

 public:
  bool ShootOnlyPlayerStickmans() const override {
    auto target = Get<IAccuracyConfigurableIndirectTarget>();
    return target && target->ShootOnlyPlayerStickmans();
  }
  void SetShootOnlyPlayerStickmans(bool only) override {
    if (auto target = Get<IAccuracyConfigurableIndirectTarget>()) target->SetShootOnlyPlayerStickmans(only);
  }
};
