/*
 * Holds the data of a spotlight: how it is bought and unlocked, and a list of upgrades with the
 * look, beam and strength of each. Costs stand in two places, the price of the spotlight itself
 * and a cost within each upgrade, which GetCostToTargetUpgrade reads through CostToUpgrade.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"
#include "runtime/math/Color.h"
#include "runtime/math/Vector.h"

// The values jump from 2 to 999, so they can't serve as array indices or be counted through.
ENUM(SpotlightType, Simple = 0, AntiFog = 1, Spring = 2, None = 999)

// One upgrade. Its sprites are named by a drawing and their place in it.
struct SpotlightSettings {
  std::string texturePath;
  int spriteIndex = 0;
  Color color;
  float hp = 0;
  float length = 0, width = 0;  // of the beam
  float rotationSpeed = 0;
  float spotlightFogReduction = 0;
  TextKey descriptionKey;
  int cost = 0;  // of the next upgrade
  std::string shopTexturePath;
  int shopSpriteIndex = 0;
  RECORD(texturePath, spriteIndex, color, hp, length, width, rotationSpeed, spotlightFogReduction, descriptionKey, cost,
         shopTexturePath, shopSpriteIndex)
};

// A spotlight for the tower.
class SpotlightTowerData : public Asset {
 public:
  // Nothing here ties this flag to purchaseType, nor isLoadedInBundle to bundleType; data that
  // sets one of a pair has to set the other.
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  bool isLoadedInBundle = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  TextKey nameKey;
  SpotlightType spotlightType = SpotlightType::Simple;
  int spotlightBuyCost = 0;
  int openLevel = 0;
  // The order matters, since an upgrade is asked for by its number.
  std::vector<SpotlightSettings> spotlights;
  TemplateIn<"Lights/"> gamePrefabName, shopPrefabName;
  FIELDS(SpotlightTowerData, Asset, isIAPPurchase, purchaseType, isLoadedInBundle, bundleType, nameKey, spotlightType,
         spotlightBuyCost, openLevel, spotlights, gamePrefabName, shopPrefabName)

  int GetCostToTargetUpgrade(int upgrade) const { return CostToUpgrade(spotlights, upgrade, &SpotlightSettings::cost); }
};
