#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/NoProduct.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

ENUM_AHEAD(ProjectileType)
ENUM_AHEAD(TowerWeaponType)
class Sprite;

// A weapon or a fighter for a slot of the tower.
class TowerWeaponData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  TemplateIn<"Castles/Weapons/"> prefabName;
  TemplateIn<"Castles/WeaponsShop/"> prefabNameShop;
  TowerWeaponType type{};
  TowerWeaponType& kind = type;     // its name in content, where "type" is the class
  ProjectileType projectileType{};  // a stone
  SpritePath shopIcon;
  int costForShop = 0;
  int weaponDamageValue = 0;
  TextKey itemNameKey;
  TextKey weaponDescriptionKey;
  int itemOpenLevel = 0;
  FIELDS(TowerWeaponData, Asset, isIAPPurchase, purchaseType, prefabName, prefabNameShop, kind, projectileType,
         shopIcon, costForShop, weaponDamageValue, itemNameKey, weaponDescriptionKey, itemOpenLevel)

  Ref<Sprite> spriteForShop() const;
};

// What one blow of the repairer's hammer mends.
struct UpgradeSetting {
  float valueHPOnePart = 100;
  float valueHPMultiplePart = 10;
  float valueCatapultCoefficient = 1;
  RECORD(valueHPOnePart, valueHPMultiplePart, valueCatapultCoefficient)
};

class TowerWeaponRepairerData : public TowerWeaponData {
 public:
  std::vector<UpgradeSetting> upgradeSetting;
  FIELDS(TowerWeaponRepairerData, TowerWeaponData, upgradeSetting)
};
