#pragma once
#include "game/core/values/IndexerWrapper.h"
#include "game/core/values/SafeValuePerLevelReadOnlyIndexer.h"
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"
#include "runtime/content/Asset.h"

class ITankModeTankModuleHealthScalerProvider {
 public:
  virtual ~ITankModeTankModuleHealthScalerProvider() = default;
  virtual SafeValuePerLevelReadOnlyIndexer<float> HealthScaler() const = 0;
};

// One module of one platform. Its values go by level: the saved upgrade + 1, or 0 for one that is not owned.
class TankModeTankModuleData : public Asset,
                               public IHasUIDGetter,
                               public ITankModeShopDataProvider,
                               public ITankModeTankModuleHealthScalerProvider {
 public:
  template <class T>
  using PerLevel = SafeValuePerLevelReadOnlyIndexer<T>;

  std::string moduleName;
  int uid = 0;              // its own among the modules of all platforms
  bool isRequired = false;  // comes with the platform; of a main module: the platform comes with the game
  TankModeModuleShopData shopData;
  std::vector<float> healthScalerPerLevel;
  std::vector<float> massScalerPerLevel{1, 1, 1, 1, 1};
  FIELDS(TankModeTankModuleData, Asset, moduleName, uid, isRequired, shopData, healthScalerPerLevel, massScalerPerLevel)

  int Uid() const override { return uid; }
  const TankModeModuleShopData& ShopData() const override { return shopData; }
  bool IsLoadedInBundle() const { return shopData.isLoadedFromBundle; }
  int MaxUpgrade() const { return shopData.MaxUpgrade(); }
  PerLevel<float> HealthScaler() const override { return PerLevel<float>(healthScalerPerLevel, 1); }
  PerLevel<float> MassScaler() const { return PerLevel<float>(massScalerPerLevel, 1); }
};

using TankModeTankModuleDataWrapper = IndexerWrapperByUID<Ref<TankModeTankModuleData>>;
