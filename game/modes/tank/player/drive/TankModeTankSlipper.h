#pragma once
#include "runtime/object/Component.h"

class TankModeTankFacade;
class TankModeTankModule_Tracks;
class TankModeTankMover;

// Holds the tank on the spot while both pedals are down, with its tracks spinning.
class TankModeTankSlipper : public Component {
 public:
  FIELDS(TankModeTankSlipper, Component)

  void Initialize(Ref<TankModeTankFacade> facade);
  void OnFrame() override;
  void OnPhysicsStep() override;

 private:
  void SetSlipping(bool slipping);

  Ref<TankModeTankFacade> controller;
  Ref<TankModeTankMover> mover;
  Ref<TankModeTankModule_Tracks> tracksModule;
  bool isSlippingEnabled = false;
  bool isHolding = false;
};
