#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

// The head in front. Its damage comes from a TankModeTankModuleRamExtension beside it.
class TankModeTankModule_Ram : public TankModeTankModule {
 public:
  Ref<TankModeTankModuleData_Ram> data;
  FIELDS(TankModeTankModule_Ram, TankModeTankModule, data)

  Ref<TankModeTankModuleData> Data() const override { return data; }

 protected:
  void InternalInit(Ref<TankModeTankData>, int) override {}
};
