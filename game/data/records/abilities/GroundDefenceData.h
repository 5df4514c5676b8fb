/*
 * Keeps the shop and prefab details of one ground defence. Its icon and preview are held as paths
 * and loaded when a getter asks for them. The getters that report go through WarnIf, while the
 * inline ones hand over what is there without a check.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/text/TextKey.h"
#include "game/data/records/NoProduct.h"
#include "runtime/graphics/Sprite.h"

ENUM_AHEAD(GroundDefenceType)

// A trap or barrier that stands before the tower, bought by the piece.
class GroundDefenceData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  GroundDefenceType prefabType{};  // a barricade
  TemplateIn<"GroundDefence/"> prefabPath;
  TextKey itemNameKey;
  ResourcesPath<Sprite> shopIcon;
  ResourcesPath<SceneObject> shopPreview;
  // Zero or less is reported by GetDefenceCost and counts as 0.
  int prefabBuyCost = 0;
  int prefabDamageValue = 0, prefabDefenceValue = 0;  // only what the shop shows
  TextKey description;
  int itemOpenLevel = 0;
  FIELDS(GroundDefenceData, Asset, isIAPPurchase, purchaseType, prefabType, prefabPath, itemNameKey, shopIcon,
         shopPreview, prefabBuyCost, prefabDamageValue, prefabDefenceValue, description, itemOpenLevel)

  // These five report a value that can't be meant.
  std::string GetDefencePrefabPath() const;
  Ref<Sprite> GetDefenceSprite() const;
  int GetDefenceCost() const;
  int GetDefenceInshopDamage() const;
  int GetDefenceInshopDefence() const;

  // Gives no warning when the icon is missing; GetDefenceSprite builds on this and does.
  Ref<Sprite> PrefabSprites() const { return shopIcon.LoadFromResources(); }
  Ref<SceneObject> ShopPreviewPrefab() const { return shopPreview.LoadFromResources(); }
  // Returns the type of the defence, despite the name.
  GroundDefenceType GetProjectileType() const { return prefabType; }
  bool CheckDefenceType(GroundDefenceType type) const { return type == prefabType; }
  std::string GetItemDescription() const { return description; }
  std::string GetItemItemNameKey() const { return itemNameKey; }

 private:
  // Reports and lets the getter go on, so callers can still receive an empty path or no sprite.
  void WarnIf(bool isWrong, const char* complaint) const;
};
