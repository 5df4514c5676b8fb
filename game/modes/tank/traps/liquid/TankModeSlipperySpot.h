/*
 * Holds the settings of a puddle, and the component that puts them on its collider each time a
 * puddle is laid.
 */
#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Component.h"

class TankModeSlipperySpotModel : public Asset {
 public:
  Ref<SceneObject> spotPrefab;
  float width = 4;
  float friction = 0;
  // How long TankModeLiquidTrap leaves a puddle out before it returns to the pool.
  float delayToDestroy = 10;
  FIELDS(TankModeSlipperySpotModel, Asset, spotPrefab, width, friction, delayToDestroy)
};

// A puddle on which the tank's track finds no grip.
class TankModeSlipperySpot : public Component {
  FIELDS(TankModeSlipperySpot, Component)

 public:
  void Initialize(Ref<TankModeSlipperySpotModel> spotModel);

 private:
  void InternalInit();

  Ref<TankModeSlipperySpotModel> model;
};
