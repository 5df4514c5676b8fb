/*
 * Describes a skill by its shop data, its template and a table of upgrade values. Readers get a
 * whole row of that table and search it themselves, unlike with the shield, which looks up single
 * values.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/values/IndexerWrapper.h"
#include "game/data/records/abilities/SkillData.h"
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"

// A skill of the tank. It is bought by the charge.
class TankModeSkillData : public SkillData, public IHasUIDGetter, public ITankModeShopDataProvider {
 public:
  struct SkillUpgradeTargets {
    std::vector<SkillUpgradeItem> targets;
    RECORD(targets)
  };

  int uid = 0;
  ResourcesPath<SceneObject> templateResourcesPath;
  TankModeModuleShopData shopData;
  std::vector<SkillUpgradeTargets> targets;  // by upgrade
  FIELDS(TankModeSkillData, SkillData, uid, templateResourcesPath, shopData, targets)

  int Uid() const override { return uid; }
  const TankModeModuleShopData& ShopData() const override { return shopData; }
  Ref<SceneObject> Template() const { return templateResourcesPath.LoadFromResources(); }  // its root has the SkillBase
  // Returns a reference into the table rather than a copy, so it must not be kept longer than this
  // record.
  const std::vector<SkillUpgradeItem>& GetTargets(int upgrade) const {
    return NearestUpgrade(targets, upgrade).targets;
  }
};
