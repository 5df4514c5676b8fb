/*
 * Gives the mover its top speed for the level and scales its smooth-stop speed to match.
 */
#pragma once
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

// Says how fast the tank can go.
class TankModeTankModule_Wheels : public TankModeTankModule {
 public:
  Ref<TankModeTankModuleData_Wheels> data;
  Ref<TankModeTankMover> mover;
  FIELDS(TankModeTankModule_Wheels, TankModeTankModule, data, mover)

  Ref<TankModeTankModuleData> Data() const override { return data; }

 protected:
  void InternalInit(Ref<TankModeTankData>, int level) override {
    constexpr int bestLevel = 5;
    float speed = data->MaxSpeed()[level];
    mover->SetMaxMovingSpeed(speed);
    // Scales the mover's present value, so a second run would scale it again: at a speed of 6
    // against 12 for level 5, it is halved each time.
    mover->SetSmoothStopMovingSpeed(mover->SmoothStopMovingSpeed() * speed / data->MaxSpeed()[bestLevel]);
  }
};
