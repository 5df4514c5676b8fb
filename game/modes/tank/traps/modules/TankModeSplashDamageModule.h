/*
 * Describes a trap's blast and the asset that holds its numbers for one upgrade. The upgrade is an
 * index into the models, and both the side and the damage come from the model it selects.
 * SetUpgrade or Initialize has to run before Activate can have an effect.
 */
#pragma once
#include "game/combat/contacts/IExplosive.h"
#include "game/combat/damage/NewExplosiveDamagesData.h"
#include "game/core/GameSide.h"
#include "game/modes/tank/traps/ITrapModule.h"
#include "runtime/content/Asset.h"

class NewExplosiveContactsDetector;

class TankModeSplashDamageModuleModel : public Asset {
 public:
  GameSide damageSide = GameSide::AI;
  NewExplosiveDamagesData::DamageValueType valueType = NewExplosiveDamagesData::DamageValueType::Absolute;
  float minValue = 0, maxValue = 0, maxDamageRadius = 0;
  FIELDS(TankModeSplashDamageModuleModel, Asset, damageSide, valueType, minValue, maxValue, maxDamageRadius)
};

// The blast of a trap, which that sets off.
class TankModeSplashDamageModule : public Component, public ITrapModule, public IExplosive {
 public:
  std::vector<Ref<TankModeSplashDamageModuleModel>> models;  // one for each upgrade
  FIELDS(TankModeSplashDamageModule, Component, models)

  void Initialize();
  void Activate();
  void OnTrapDestroyed() override {}

  bool IsModuleEnabled() const override { return Enabled(); }
  void SetModuleEnabled(bool on) override { SetEnabled(on); }
  int Upgrade() const override { return upgrade; }
  void SetUpgrade(int level) override;
  // An upgrade without a model throws std::out_of_range; a negative one turns into a huge index in
  // the cast and throws too.
  const TankModeSplashDamageModuleModel& CurrentModel() const { return *models.at(static_cast<size_t>(upgrade)); }
  // Read from the model at each call, so it needs no copy in the detector's data.
  GameSide ExplosiveSide() const override { return CurrentModel().damageSide; }

 private:
  int upgrade = 0;
  bool isInitialized = false;
  Ref<NewExplosiveContactsDetector> explosiveContactDetector;
};
