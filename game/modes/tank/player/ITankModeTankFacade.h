#pragma once
#include "game/modes/tank/player/modules/ITankModeTankModule.h"

// A tank, in a level or in the garage.
class ITankModeTankFacade {
 public:
  virtual ~ITankModeTankFacade() = default;
  virtual Ref<TankModeTankData> Data() const = 0;
};
INTERFACE(ITankModeTankFacade)

// What it is built of.
class ITankModeTankPlatform {
 public:
  virtual ~ITankModeTankPlatform() = default;
  virtual std::vector<Ref<ITankModeTankModule>> Modules() const = 0;
  virtual std::vector<Ref<Logic::Part::ITankModeWeaponPart>> Parts() const = 0;
};
INTERFACE(ITankModeTankPlatform)
