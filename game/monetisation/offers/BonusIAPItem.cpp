/*
 * Answers questions about one bonus item by finding the record that fits its itemType. The lookups
 * of the record and the purchase type walk the seven record fields through EachRecordOf, so a new
 * kind needs a line there as well as a case in both switches of BonusIAPHelper. Validate uses the
 * same walk to clear records of other kinds, which works because its visitor takes them by
 * reference.
 */
#include "game/monetisation/offers/BonusIAPItem.h"

#include "game/data/records/PurchaseType.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"

namespace Logic::IAP {
namespace {
// Each record of an item, with the kind that it stands for and its name in complaints.
template <class Item, class Visit>
void EachRecordOf(Item& item, Visit visit) {
  using enum ShopPanelDataType;
  visit(item.weaponData, Weapons, "Weapon");
  visit(item.shieldData, Shields, "Shield set");
  visit(item.groundDefenceData, GroundDefences, "Ground defence");
  visit(item.towerWeaponData, TowerSlot, "Tower weapon");
  visit(item.clothesSetData, Armour, "Clothes set");
  visit(item.skillData, Skills, "Skill");
  visit(item.specialWeaponData, TowerSpecialSlot, "Special weapon");
}
}  // namespace

// Null when the kind is None, isn't among the seven, or has its record unset.
Ref<Asset> BonusIAPItem::ItemRecord() const {
  Ref<Asset> found;
  EachRecordOf(*this, [&](auto record, ShopPanelDataType kind, const char*) {
    if (kind == itemType) found = record;
  });
  return found;
}

PurchaseType BonusIAPItem::GetPurchaseType() const {
  PurchaseType type = PurchaseType::NONE;
  EachRecordOf(*this, [&](auto record, ShopPanelDataType kind, const char*) {
    // The kind is matched before the record is read, and an unset record leaves the type at NONE.
    if (kind == itemType && record) type = record->purchaseType;
  });
  return type;
}

Ref<SceneObject> BonusIAPItem::DonationPreview() const {
  return iapPreviewPath.empty() ? nullptr : Content::LoadTemplate(iapPreviewPath);
}

void BonusIAPItem::Validate(bool) {
  // Comes before the walk, so a weapon dropped here is not complained of a second time.
  if (itemType == ShopPanelDataType::Weapons && weaponData && !weaponData->isPlayerWeapon) {
    weaponData = nullptr;
    Log::Error("Trying to add non player weapon!");
  }
  EachRecordOf(*this, [&](auto& record, ShopPanelDataType kind, const std::string& name) {
    // Clearing comes before the check, so only the record that stays can be reported.
    if (kind != itemType) record = nullptr;
    if (record && !record->isIAPPurchase) Log::Error(name + " not setted as IAP");
  });
}

// Needs the record of the item's kind to be set, since each case reads through it. A kind without
// a case gives null.
Ref<Sprite> BonusIAPHelper::GetItemSprite(const BonusIAPItem& item) {
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons: return item.weaponData->GetSprite(0);
    case Shields: return item.shieldData->shieldBigSprite();
    case GroundDefences: return item.groundDefenceData->GetDefenceSprite();
    case TowerSlot: return item.towerWeaponData->spriteForShop();
    case Armour: return item.clothesSetData->shopFullSet();
    case Skills: return item.skillData->skillIcon();
    case TowerSpecialSlot: return item.specialWeaponData->GetWeaponSprite(0);
    default: return nullptr;
  }
}

// Has the same need for a record, but answers with a fixed text for an item of no kind or of one
// without a case.
std::string BonusIAPHelper::GetItemNameKey(const BonusIAPItem& item) {
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons: return item.weaponData->itemNameKey;
    case Shields: return item.shieldData->itemNameKey;
    case GroundDefences: return item.groundDefenceData->itemNameKey;
    case TowerSlot: return item.towerWeaponData->itemNameKey;
    case Armour: return item.clothesSetData->GetFullSetNameKey();
    case Skills: return item.skillData->itemNameKey;
    case TowerSpecialSlot: return item.specialWeaponData->itemNameKey;
    case None: return "None";
    default: return "Null";
  }
}
}  // namespace Logic::IAP
