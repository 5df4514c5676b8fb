#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/abilities/UpgradeEntries.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

ENUM_AHEAD(ShieldType)
class Sprite;

// A named value of a shield: ["ACTIVE_DURATION", 4]
struct ShieldUpgradeItem {
  std::string customUpgradeTarget;
  float upgradeValue = 0;
  RECORD(customUpgradeTarget, upgradeValue)
};

struct ShieldUpgradeData {
  int upgradeCost = 0;  // of the next upgrade
  int shopAttackValue = 0, shopDefenceValue = 0, shopDurationValue = 0;
  std::vector<ShieldUpgradeItem> upgradeTargets;
  RECORD(upgradeCost, shopAttackValue, shopDefenceValue, shopDurationValue, upgradeTargets)
};

// A shield that the player can buy. Its upgrades count from 0.
class ShieldData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  ShieldType shieldType{};
  TemplateIn<"Shields/"> prefabPath;
  SpritePath shieldIconsAtlas, shieldBigSpriteAtlas;  // a drawing …
  std::string shieldIconName, shieldBigSpriteName;    // … and a group in it
  int shieldCost = 0;
  TextKey shieldDescriptionKey, itemNameKey;
  int opensAtLevel = 0;
  int upgradeUpdateValue = 3;  // granted once to those who bought it before shields had upgrades
  std::vector<ShieldUpgradeData> upgradeData;
  FIELDS(ShieldData, Asset, isIAPPurchase, purchaseType, shieldType, prefabPath, shieldIconsAtlas, shieldIconName,
         shieldBigSpriteAtlas, shieldBigSpriteName, shieldCost, shieldDescriptionKey, itemNameKey, opensAtLevel,
         upgradeUpdateValue, upgradeData)

  virtual float GetActiveTime(int upgrade) const { return TargetOr(upgrade, "ACTIVE_DURATION", 3); }
  virtual float GetRechargeTime(int upgrade) const { return TargetOr(upgrade, "RECHARGE_DURATION", 3); }
  virtual float GetUpgradeTarget(int upgrade, const std::string& target) const { return TargetOr(upgrade, target, 1); }
  int GetDefenceValue(int upgrade) const { return NearestUpgrade(upgradeData, upgrade).shopDefenceValue; }
  Ref<Sprite> shieldSprite() const;
  Ref<Sprite> shieldBigSprite() const;

 private:
  float TargetOr(int upgrade, const std::string& target, float otherwise) const;
};
