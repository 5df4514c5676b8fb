/*
 * Fills the cards that tell the player what has just been opened. Each SetData first runs the base
 * version with the notice and then adds what is special to the card: an icon, a title, a text or a
 * pointing finger. The two shop cards cast the notice to their own type and let its kind and index
 * choose the sprite, through CastleIcon or TankIcon. The other cards show fixed texts, and only
 * the bonus card among them reads further values from its notice.
 */
#include "game/economy/rewards/PrizeRecords.h"
#include "game/economy/rewards/windows/UIItemOpenedWindowItem.h"
#include "game/ui/level/notices/UnlockItem.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/text/Format.h"

// A card for each group of notices.
namespace UICanvas::Window {

// Expects a ShopUnlockItem, whose index counts within the stock of its kind.
class UIItemOpenedWindowShopItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowShopItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

// Expects a TankShopUnlockItem, whose index is mostly used as a uid.
class UIItemOpenedWindowTankShopItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowTankShopItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

// Built on the pointed card because it calls ShowFingerSoon for the first bonus level.
class UIItemOpenedWindowBonusItem : public UIItemOpenedWindowPointedItem {
 public:
  Ref<Text> bonusLevelTargetStars;
  FIELDS(UIItemOpenedWindowBonusItem, UIItemOpenedWindowPointedItem, bonusLevelTargetStars)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowSecretItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowSecretItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowTankModeItem : public UIItemOpenedWindowPointedItem {
 public:
  FIELDS(UIItemOpenedWindowTankModeItem, UIItemOpenedWindowPointedItem)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowEndlessItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowEndlessItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

// The only card here that changes what a click does.
class UIItemOpenedWindowMultiplayerItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowMultiplayerItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
  void OnItemButtonClicked() override;
};

class UIItemOpenedWindowTankModeItemEndlessMode : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowTankModeItemEndlessMode, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

namespace {

// A missing record gives no icon, but a record that exists must have at least one, as the first is
// read without a test.
template <class Record>
Ref<Sprite> FirstShopIcon(Ref<Record> record) {
  return record ? record->ShopData().ShopIcon()[0] : nullptr;
}

// The index is passed on unchecked, and its meaning depends on the kind. Kinds without a case give
// null, which the shop card hands to ShowGood.
Ref<Sprite> CastleIcon(ShopPanelDataType kind, int index) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  switch (kind) {
    case Weapons: return WeaponList().GetWeaponShopIcon(index);
    case Shields: return ShieldStock().GetShieldBigSprite(index);
    case GroundDefences: return DefenceStock().GetDefenceSprite(index);
    case Towers: return TowerStock().GetSpriteForShop(index, 0);
    case TowerSlot: return TowerStock().GetWeaponSpriteByIndex(index);
    // A clothes set is represented by its body piece.
    case Armour: return Wardrobe().GetClothSet(CharacterBodyRegion::Body, index);
    case Skills: return SkillStock().GetSpriteByIndex(index);
    case TowerSpecialSlot: return SpecialStock().GetSpecialWeaponSpriteByIndex(index, 0);
    case Spotlight: return SpotlightStock().GetItemSprite(index, 0);
    case PassiveLight: return PassiveLightStock().GetItemSprite(index, 0);
    case Pets: return PetStock().GetItemIcon(index, 0);
    default: return nullptr;
  }
}

// Looks records up by uid, where CastleIcon goes by index.
Ref<Sprite> TankIcon(ShopPanelDataType kind, int uid) {
  using enum ShopPanelDataType;
  switch (kind) {
    case TankMode_Tank: return FirstShopIcon(Prizes::TankMode::TanksDataContainer()[uid]);
    case TankMode_Weapons: return FirstShopIcon(Prizes::TankMode::WeaponsDataContainer()[uid]);
    case TankMode_Skills: return FirstShopIcon(Prizes::TankMode::SkillsDataContainer()[uid]);
    case TankMode_Shields: return FirstShopIcon(Prizes::TankMode::ShieldsDataContainer()[uid]);
    case TankMode_Equipment: return FirstShopIcon(Prizes::TankMode::SubWeaponsDataContainer()[uid]);
    // Armour is the exception: both modes share one wardrobe, so the number is used as an index
    // there.
    case TankMode_Armour: return CastleIcon(Armour, uid);
    default: return nullptr;
  }
}

}  // namespace

void UIItemOpenedWindowShopItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  auto* good = dynamic_cast<Logic::Additional::ShopUnlockItem*>(item.get());
  // The cast gives null for a notice of another type, and ShowGood then gets null instead of a
  // sprite.
  ShowGood(good ? CastleIcon(good->DataType, good->ItemIndex) : nullptr);
}

void UIItemOpenedWindowTankShopItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  auto* good = dynamic_cast<Logic::Additional::TankShopUnlockItem*>(item.get());
  ShowGood(good ? TankIcon(good->DataType, good->ItemIndex) : nullptr);
}

void UIItemOpenedWindowBonusItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  auto* level = dynamic_cast<Logic::Additional::BonusUnlockItem*>(item.get());
  // Without the level's data there is nothing to show, so the whole card is hidden and the rest is
  // skipped.
  if (!level) return object.SetActive(false);
  // Levels are counted from 0 but shown from 1, so index 4 reads "5".
  SetTitle(std::to_string(level->LevelIndex + 1));
  Describe("Congratulations_2");
  // The same count stands on both sides, so 3 stars read "3/3", a target fully met.
  bonusLevelTargetStars->text = Format("{0}/{1}", level->StarCount, level->StarCount);
  // The finger is kept for the first bonus level; later ones appear without it.
  if (level->LevelIndex == 0) ShowFingerSoon();
}

void UIItemOpenedWindowSecretItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  Describe("Congratulations_7");
}

void UIItemOpenedWindowTankModeItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  Describe("Congratulations_9");
  // Unlike on the bonus card, the finger is asked for every time.
  ShowFingerSoon();
}

void UIItemOpenedWindowEndlessItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  // The sprite is loaded by its path, so moving the asset means changing this string as well.
  SetIcon(Content::Load<Sprite>("Sprites/UI/Buttons/Infinity"));
  Describe("Congratulations_8");
}

void UIItemOpenedWindowMultiplayerItem::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  SetIcon(Content::Load<Sprite>("Sprites/UI/Buttons/Globe"));
  Describe("Congratulations_6");
}

// Other cards lead away from the window. This one has nowhere to lead to yet.
void UIItemOpenedWindowMultiplayerItem::OnItemButtonClicked() {
  UIItemOpenedWindowItem::OnItemButtonClicked();
  // Closing comes after the base class has handled the click.
  window->Close();
}

// Sets only the text and leaves the icon as the base class has it.
void UIItemOpenedWindowTankModeItemEndlessMode::SetData(Notice item) {
  UIItemOpenedWindowItem::SetData(item);
  Describe("TankEndlessModeOpened");
}

}  // namespace UICanvas::Window
