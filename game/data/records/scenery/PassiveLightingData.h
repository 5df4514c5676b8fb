#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/UpgradeTable.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"
#include "runtime/math/Color.h"
#include "runtime/math/Vector.h"

ENUM(PassiveLightType, Simple = 0, AntiFog = 1, Spring = 2, None = 999)

// One upgrade. Its sprites are named by a drawing and their place in it.
struct PassiveLightingSetings {
  std::string texturePath;
  int spriteIndex = 0;
  Color color;
  float radius = 20;
  Vector2 positionInScreen;  // the first lamp's local position; for the others a place in the view
  Vector2 size = {1, 1};
  float passiveLightFogReduction = 0;
  TextKey descriptionKey;
  int cost = 0;  // of the next upgrade
  std::string shopTexturePath;
  int shopSpriteIndex = 0;
  RECORD(texturePath, spriteIndex, color, radius, positionInScreen, size, passiveLightFogReduction, descriptionKey,
         cost, shopTexturePath, shopSpriteIndex)
};

// Lamps for the field: each upgrade adds one.
class PassiveLightingData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  bool isLoadedInBundle = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  TextKey nameKey;
  PassiveLightType lightType = PassiveLightType::Simple;
  int lightBuyCost = 0;
  int openLevel = 0;
  std::vector<PassiveLightingSetings> passiveLights;
  TemplateIn<"Lights/"> gamePrefabName, shopPrefabName;
  FIELDS(PassiveLightingData, Asset, isIAPPurchase, purchaseType, isLoadedInBundle, bundleType, nameKey, lightType,
         lightBuyCost, openLevel, passiveLights, gamePrefabName, shopPrefabName)

  int GetCostToTargetUpgrade(int upgrade) const {
    return CostToUpgrade(passiveLights, upgrade, &PassiveLightingSetings::cost);
  }
};
