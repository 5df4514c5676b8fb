#pragma once
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

// Says how soon the tank is at full speed, and how hard its wheels pull.
class TankModeTankModule_Engine : public TankModeTankModule {
 public:
  Ref<TankModeTankModuleData_Engine> data;
  Ref<TankModeTankMover> mover;
  FIELDS(TankModeTankModule_Engine, TankModeTankModule, data, mover)

  Ref<TankModeTankModuleData> Data() const override { return data; }

 protected:
  void InternalInit(Ref<TankModeTankData>, int level) override {
    mover->SetAccelecationCurve(data->Acceleration()[level]);
    mover->SetMaxWheelTorque(data->MaxForce()[level]);
  }
};
