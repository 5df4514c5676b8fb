#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModeTankModuleData.h"

// The body of a tank. The first one carries the mounts of the sub-weapons.
class TankModeTankModule_Hull : public TankModeTankModule {
 public:
  Ref<TankModeTankModuleData> data;
  FIELDS(TankModeTankModule_Hull, TankModeTankModule, data)

  Ref<TankModeTankModuleData> Data() const override { return data; }

 protected:
  void InternalInit(Ref<TankModeTankData>, int) override {}
};
