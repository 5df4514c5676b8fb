#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/values/RangedFloat.h"
#include "game/data/records/CurrencyType.h"
#include "game/enemies/framework/ground/VolumeAdjusterByDistanceToPlayer.h"
#include "game/modes/tankworld/models/ITankModeContinueSettings.h"
#include "game/modes/tankworld/models/framework/GameModeModel.h"

namespace Logic::Global::GameMode::TankMode {
struct TankModeContinueSettings : ITankModeContinueSettings {
  int cost = 10;
  int percentsForOffer = 70;  // of the way
  float shieldDuration = 5;
  int destroyEnemiesRadiusBeforeSpawn = 15;
  ResourcesPath<SceneObject> shieldTemplatePath;
  RECORD(cost, percentsForOffer, shieldDuration, destroyEnemiesRadiusBeforeSpawn, shieldTemplatePath)

  ::Model::CurrencyType Currency() const override { return ::Model::CurrencyType::Jewel; }
  int Cost() const override { return cost; }
  float ShieldDuration() const override { return shieldDuration; }
  int DestroyEnemiesRadiusBeforeSpawn() const override { return destroyEnemiesRadiusBeforeSpawn; }
  Ref<SceneObject> ShieldTemplate() const override { return shieldTemplatePath.LoadFromResources(); }
};

struct TankModeConstructionStickmansSettings {
  RangedFloat FirstShootDelay;
  RECORD(FirstShootDelay)
};

struct RamMultikill {
  std::string toastKey;
  int reward = 0;
  RECORD(toastKey, reward)
};

// Gold beyond that of a plain kill.
struct ExtraRewardsSettings {
  int constructionDestroyed = 5;
  float enemyDeathByRamScaler = 1.5f;
  float ramMultiKillTimer = 2;                    // seconds within which ram kills count together
  std::vector<RamMultikill> ramMultikillRewards;  // for 2 kills, for 3, …
  RECORD(constructionDestroyed, enemyDeathByRamScaler, ramMultiKillTimer, ramMultikillRewards)

  const RamMultikill* GetRamMultikillReward(int killsCount) const;  // none beyond the table
};

// The rules that hold in every level of tank mode.
class TankModeModel : public GameModeModel {
 public:
  static constexpr const char* PackagedPath = "Model/Tank Mode Main Model";

  std::vector<int> multikillCoinsReward{10, 20, 30, 40};
  TankModeContinueSettings continueSettings;
  TankModeConstructionStickmansSettings stickmansOnConstructionsSettings;
  Logic::Weapon::VolumeAdjustSettings groundUnitsVolumeAdjustSettings;
  ExtraRewardsSettings extraRewards;
  FIELDS(TankModeModel, GameModeModel, multikillCoinsReward, continueSettings, stickmansOnConstructionsSettings,
         groundUnitsVolumeAdjustSettings, extraRewards)

  // By the place in the table, so 0 is a double kill. No gold beyond it.
  int GetMultikillCoinsReward(int amountKilled) const;
};
}  // namespace Logic::Global::GameMode::TankMode
