#pragma once
#include "game/combat/effects/EffectData.h"
#include "game/modes/tank/traps/liquid/TankModeSlipperySpot.h"

class ParticleSystem;

// What a barrel or a block spills.
class ILiquidTrapModel {
 public:
  virtual ~ILiquidTrapModel() = default;
  virtual Ref<TankModeSlipperySpotModel> SlipperySpotModel() const = 0;
  virtual int AmountDrops() const = 0;
};

// One volley of drops, thrown by the particles on its object. Each leaves a slippery spot where it lands.
class TankModeLiquidTrap : public Component {
 public:
  Ref<EffectData> splash;
  FIELDS(TankModeLiquidTrap, Component, splash)

  void Init(const ILiquidTrapModel& model);
  void CreateDirtSpot(Vector2 position, Vector2 normal);

  void OnParticleHit(SceneObject& other) override;

 private:
  Ref<ParticleSystem> particleSystem;
  Ref<TankModeSlipperySpotModel> spotModel;
};
