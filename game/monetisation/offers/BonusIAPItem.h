#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/content/Asset.h"

enum class PurchaseType : int;
class ClothesSetData;
class GroundDefenceData;
class SceneObject;
class ShieldData;
class SkillData;
class Sprite;
class TowerSpecialWeaponData;
class TowerWeaponData;
class WeaponData;

namespace Logic::IAP {
// The prize of one block of bonus levels, which can be had for jewels as well.
class BonusIAPItem : public Asset {
 public:
  int index = 0;  // of its block
  ShopPanelDataType itemType = ShopPanelDataType::None;
  Ref<SkillData> skillData;  // only the record of its kind is set
  Ref<TowerWeaponData> towerWeaponData;
  Ref<ClothesSetData> clothesSetData;
  Ref<WeaponData> weaponData;
  Ref<ShieldData> shieldData;
  Ref<TowerSpecialWeaponData> specialWeaponData;
  Ref<GroundDefenceData> groundDefenceData;
  int itemCount = 0;
  int priceInJewels = 0;
  std::string iapPreviewPath;
  TextKey descriptionLocalizationKey;
  FIELDS(BonusIAPItem, Asset, index, itemType, skillData, towerWeaponData, clothesSetData, weaponData, shieldData,
         specialWeaponData, groundDefenceData, itemCount, priceInJewels, iapPreviewPath, descriptionLocalizationKey)

  void SetItemIndex(int newIndex) { index = newIndex; }
  Ref<Asset> ItemRecord() const;
  PurchaseType GetPurchaseType() const;
  Ref<SceneObject> DonationPreview() const;
  // For whoever writes one: drops the records that don't belong, and logs what is wrong.
  void Validate(bool extended);
};

// How an item looks, and what it is called.
class BonusIAPHelper {
 public:
  static Ref<Sprite> GetItemSprite(const BonusIAPItem& item);
  static std::string GetItemNameKey(const BonusIAPItem& item);
};
}  // namespace Logic::IAP
