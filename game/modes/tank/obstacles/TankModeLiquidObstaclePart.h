/*
 * Pours slippery liquid where an explosive block bursts. The block adds nothing to the explosion
 * itself: it takes the effect its base class returns and hands the trap on it this block's model,
 * which supplies the spot and the number of drops.
 */
#pragma once
#include "game/modes/tank/obstacles/TankModeExplosiveObstaclePart.h"
#include "game/modes/tank/traps/liquid/TankModeLiquidTrap.h"
#include "runtime/object/Search.h"

class TankModeLiquidObstaclePartModel : public TankModeExplosiveObstaclePartModel, public ILiquidTrapModel {
 public:
  Ref<TankModeSlipperySpotModel> slipperySpotModel;
  int amountDrops = 5;
  FIELDS(TankModeLiquidObstaclePartModel, TankModeExplosiveObstaclePartModel, slipperySpotModel, amountDrops)

  Ref<TankModeSlipperySpotModel> SlipperySpotModel() const override { return slipperySpotModel; }
  int AmountDrops() const override { return amountDrops; }
};

// A block that bursts into something slippery.
class TankModeLiquidObstaclePart : public TankModeExplosiveObstaclePart {
  FIELDS(TankModeLiquidObstaclePart, TankModeExplosiveObstaclePart)

 public:
  void Initialize(WeaponPartMaterial material) override {
    TankModeExplosiveObstaclePart::Initialize(material);
    // Stays null when the block was given a model of another type, and EnableExplodeEffect then
    // returns null.
    liquidModel = dynamic_cast<TankModeLiquidObstaclePartModel*>(Model.Get());
  }

 protected:
  Ref<SceneObject> EnableExplodeEffect() override {
    Ref<SceneObject> effect = TankModeExplosiveObstaclePart::EnableExplodeEffect();
    Ref<TankModeLiquidTrap> liquid = effect ? effect->Get<TankModeLiquidTrap>() : nullptr;
    // The base call has already been made here, so null only withholds the effect from the caller.
    if (!liquid || !liquidModel) return nullptr;
    liquid->Init(*liquidModel);
    return effect;
  }

 private:
  Ref<TankModeLiquidObstaclePartModel> liquidModel;
};
