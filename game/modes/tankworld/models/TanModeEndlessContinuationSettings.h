#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/data/records/CurrencyType.h"
#include "game/modes/tankworld/models/ITankModeContinueSettings.h"
#include "runtime/object/SceneObject.h"

// The continue of an endless run, which gets dearer with every stage.
struct TanModeEndlessContinuationSettings : Logic::Global::GameMode::TankMode::ITankModeContinueSettings {
  int killsToPropose = 2;
  float base = 10, coef = 10, cost = 10;  // the price is base + stage ^ coef × cost
  int multiset = 5;                       // and a multiple of this
  float shieldDuration = 5;
  int destroyEnemiesRadiusBeforeSpawn = 15;
  ResourcesPath<SceneObject> shieldTemplatePath;
  RECORD(killsToPropose, base, coef, cost, multiset, shieldDuration, destroyEnemiesRadiusBeforeSpawn,
         shieldTemplatePath)

  ::Model::CurrencyType Currency() const override { return ::Model::CurrencyType::Jewel; }
  int Cost() const override;
  int CostAtStage(int stage) const;
  float ShieldDuration() const override { return shieldDuration; }
  int DestroyEnemiesRadiusBeforeSpawn() const override { return destroyEnemiesRadiusBeforeSpawn; }
  Ref<SceneObject> ShieldTemplate() const override { return shieldTemplatePath.LoadFromResources(); }

  // The nearest multiple; an exact half goes down.
  static int RoundByMultiset(int value, int multiset);
};
