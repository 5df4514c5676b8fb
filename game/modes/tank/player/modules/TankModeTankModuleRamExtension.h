#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

// Beside the module of a ram or of tracks: tells its parts what ramming does at its level.
class TankModeTankModuleRamExtension : public Component, public ITankModeTankModuleExtension {
 public:
  std::vector<Ref<RamDamageHandler>> damageProviders;
  FIELDS(TankModeTankModuleRamExtension, Component, damageProviders)

  void Initialize(TankModeTankModule& module, Ref<TankModeTankData>, int level) override {
    if (auto* source = dynamic_cast<ITankModeTankModuleRamDamageHandler*>(module.Data().Get()))
      RamDamageHandlerExtensions::Initialize(damageProviders, source->RamTargetsDamage().List(), level);
  }
};
