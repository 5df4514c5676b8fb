#pragma once
#include "game/enemies/framework/IStandingEntity.h"
#include "runtime/object/Component.h"

// Least form: its unit drops to the ground by itself.
class TankModeStandingOnObserver : public Component {
 public:
  FIELDS(TankModeStandingOnObserver, Component)

  void Init(Ref<IStandingEntity>) {}
};
