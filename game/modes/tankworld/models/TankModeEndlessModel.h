#pragma once
#include <cmath>
#include "runtime/storage/Saved.h"

#include "game/core/caching/ResourcesPath.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/modes/tankworld/models/ITankModeContinueSettings.h"
#include "runtime/content/Asset.h"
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
  int Cost() const override {
    double price = base + std::pow(TankModeEndlessLevelInitializer::Wave(), coef) * cost;
    return static_cast<int>(std::nearbyint(std::min(price, 1e9) / multiset)) * multiset;
  }
  float ShieldDuration() const override { return shieldDuration; }
  int DestroyEnemiesRadiusBeforeSpawn() const override { return destroyEnemiesRadiusBeforeSpawn; }
  Ref<SceneObject> ShieldTemplate() const override { return shieldTemplatePath.LoadFromResources(); }
};

// Least form: only the continue of endless stages, and their unlock by an advert.
class TankModeEndlessModel : public Asset {
 public:
  TanModeEndlessContinuationSettings continuationSettings;
  int unlockedWhenLevelOpened = 10;
  FIELDS(TankModeEndlessModel, Asset, continuationSettings, unlockedWhenLevelOpened)

  Event<> ForceUnlocked;
  bool IsUnlocked() const { return Saved::GetInt("PlayerPrefsUnlockKey") == 1; }
  void Unlock() {
    if (IsUnlocked()) return;
    Saved::SetInt("PlayerPrefsUnlockKey", 1);
    ForceUnlocked();
  }
};
