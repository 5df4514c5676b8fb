/*
 * Answers a shield's durations and upgrade values from a table of named entries. The three getters
 * share one lookup, which takes the row that NearestUpgrade picks for the upgrade and searches it
 * by name. Each getter brings its own default for a name that the row lacks.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/values/IndexerWrapper.h"
#include "game/data/records/abilities/ShieldData.h"
#include "game/data/records/abilities/UpgradeEntries.h"
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"

// A shield that travels with the tank.
class TankModeShieldData : public ShieldData, public IHasUIDGetter, public ITankModeShopDataProvider {
 public:
  // One row of the table: the named values of a single upgrade.
  struct ShieldUpgradeTargets {
    std::vector<ShieldUpgradeItem> targets;
    RECORD(targets)
  };

  std::string shieldName;
  int uid = 0;
  // Only the paths are kept; Template() and ShopTemplate() ask for the object when they are
  // called.
  ResourcesPath<SceneObject> templateResourcesPath, shopTemplateResourcesPath;
  TankModeModuleShopData shopData;
  std::vector<ShieldUpgradeTargets> targets;  // by upgrade
  bool includeToAchievement = false;
  FIELDS(TankModeShieldData, ShieldData, shieldName, uid, templateResourcesPath, shopTemplateResourcesPath, shopData,
         targets, includeToAchievement)

  float GetActiveTime(int upgrade) const override { return ValueOr(upgrade, "ACTIVE_DURATION", 3); }
  float GetRechargeTime(int upgrade) const override { return ValueOr(upgrade, "RECHARGE_DURATION", 3); }
  // Any other name can be asked for here, and gives 1 when the row lacks it.
  float GetUpgradeTarget(int upgrade, const std::string& target) const override { return ValueOr(upgrade, target, 1); }
  int Uid() const override { return uid; }
  const TankModeModuleShopData& ShopData() const override { return shopData; }
  Ref<SceneObject> Template() const { return templateResourcesPath.LoadFromResources(); }
  Ref<SceneObject> ShopTemplate() const { return shopTemplateResourcesPath.LoadFromResources(); }

 private:
  float ValueOr(int upgrade, const std::string& target, float otherwise) const {
    // The first match wins: with entries A = 2 and A = 5 in the row, A gives 2, and a missing B
    // gives the default.
    for (const ShieldUpgradeItem& item : NearestUpgrade(targets, upgrade).targets)
      if (item.customUpgradeTarget == target) return item.upgradeValue;
    return otherwise;
  }
};
