#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/NoProduct.h"
#include "runtime/content/Asset.h"

ENUM_AHEAD(ProjectileType)
class Sprite;

ENUM(TowerWeaponType, None = 0, ArcherSimple = 1, CannonSimple = 2, CannonHardened = 3, ArcherExplosive = 4,
     CannonDartThrower = 5, HammerThrower = 6, AxeThrower = 7, FireThrower = 8, GrenadeLauncher = 9, Repairer = 10,
     Guardian = 11, RocketTurel = 12)

// A weapon or a fighter for a slot of the tower.
class TowerWeaponData : public Asset {
 public:
  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  std::string prefabName;
  std::string prefabNameShop;
  TowerWeaponType type = TowerWeaponType::None;
  TowerWeaponType& kind = type;     // its name in content, where "type" is the class
  ProjectileType projectileType{};  // a stone
  std::string shopIcon;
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
