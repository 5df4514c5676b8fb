#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/text/TextKey.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/NoSkill.h"
#include "game/data/records/abilities/UpgradeEntries.h"
#include "runtime/graphics/Sprite.h"

ENUM(SkillUpgradeTarget, None = 0, Duration = 1, Damage = 2, Count = 3, Percent = 4, Custom = 5)

// A value of a skill: ["Duration", "", 12], or by a name of its own ["Custom", "Radius", 8]
struct SkillUpgradeItem {
  SkillUpgradeTarget upgradeTarget = SkillUpgradeTarget::None;
  std::string customUpgradeTarget;
  float upgradeValue = 0;
  RECORD(upgradeTarget, customUpgradeTarget, upgradeValue)
};

struct SkillUpgradeData {
  int upgradeCost = 0;  // of the next upgrade
  float shopAttackValue = 0, shopDefenceValue = 0, shopDurationValue = 0;
  std::vector<SkillUpgradeItem> upgradeTargets;
  RECORD(upgradeCost, shopAttackValue, shopDefenceValue, shopDurationValue, upgradeTargets)
};

// An active skill, bought by the charge. Its upgrades count from 0.
class SkillData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  SkillType skillType = noSkill;
  TemplateIn<"Skills/"> skillPrefabPath;
  ResourcesPath<Sprite> skillSprite;
  int skillCost = 0;
  TextKey descriptionKeys, itemNameKey;
  int itemOpenLevel = 0;
  int upgradeUpdateValue = 3;  // granted once to those who reached it before skills had upgrades
  std::vector<SkillUpgradeData> upgradeData;
  FIELDS(SkillData, Asset, isIAPPurchase, purchaseType, skillType, skillPrefabPath, skillSprite, skillCost,
         descriptionKeys, itemNameKey, itemOpenLevel, upgradeUpdateValue, upgradeData)

  Ref<Sprite> skillIcon() const { return skillSprite.LoadFromResources(); }
};
