#pragma once
#include "game/devtools/health/HealthLabels.h"
#include "game/devtools/health/IDebugHandler.h"

class PlayerWeaponController;

namespace DebugMode {

// A read-out of something of the player's, which a continue builds anew.
class PlayerSideHandler : public Component, public IDebugHandler {
  FIELDS(PlayerSideHandler, Component)

 public:
  void EnableDebug() override { Acquire(); }
  void DisableDebug() override { labels.Show({}); }
  void OnGameContinued();

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  static constexpr int mostLabels = 30;

  static Ref<PlayerWeaponController> Player();  // none outside a level
  virtual void Acquire() {}

  HealthLabels labels;
};

}  // namespace DebugMode
