/*
 * Pairs each kind of barrel with its settings. The trap knows only the abstract model and asks it
 * for EffectSettings; the concrete type of the record it gets back decides which initializer acts
 * on the effect.
 */
#pragma once
#include "game/modes/tank/traps/TankModeTrapModel.h"
#include "game/modes/tank/traps/mines/EffectSettings.h"

// A barrel's model also says what is in it.
class ATankModeBarrelMineTrapModel : public TankModeTrapModel {
  FIELDS(ATankModeBarrelMineTrapModel, TankModeTrapModel)

 public:
  // The models below return a member, so the reference is good for as long as the model lives. A
  // new kind needs a settings record and an initializer that casts to it.
  virtual const IEffectSettings& EffectSettings() const = 0;
};

class TankModeBarrelMineTrapModel_Acid : public ATankModeBarrelMineTrapModel {
 public:
  AcidSettings explosionSettings;
  FIELDS(TankModeBarrelMineTrapModel_Acid, ATankModeBarrelMineTrapModel, explosionSettings)

  const IEffectSettings& EffectSettings() const override { return explosionSettings; }
};

class TankModeBarrelMineTrapModel_Explosive : public ATankModeBarrelMineTrapModel {
 public:
  ExplosionSettings explosionSettings;
  FIELDS(TankModeBarrelMineTrapModel_Explosive, ATankModeBarrelMineTrapModel, explosionSettings)

  const IEffectSettings& EffectSettings() const override { return explosionSettings; }
};

class TankModeBarrelMineTrapModel_Oil : public ATankModeBarrelMineTrapModel {
 public:
  OilSettings settings;
  FIELDS(TankModeBarrelMineTrapModel_Oil, ATankModeBarrelMineTrapModel, settings)

  const IEffectSettings& EffectSettings() const override { return settings; }
};
