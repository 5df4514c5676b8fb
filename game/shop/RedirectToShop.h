#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/ShopModeSwitcher.h"

enum class PurchaseType : int;
enum class CharacterBodyRegion : int;
struct GamePrizeRewardItem;

ENUM(RedirectTarget, ShopScroll = 0, DonationPanel = 1)
ENUM(AutoEquipType, None = 0, SimpleItem = 1, BonusItem = 2)

// Asks the shop to equip a good as soon as it shows it.
struct AutoEquipSettings {
  AutoEquipType equipType = AutoEquipType::None;
  PurchaseType purchaseType{};

  AutoEquipSettings() = default;
  explicit AutoEquipSettings(PurchaseType product) : equipType(AutoEquipType::BonusItem), purchaseType(product) {}
};

// A wish, from anywhere in the game, to see the shop at one good, or the currency shop at one page.
class RedirectToShop {
 public:
  ShopPanelDataType dataType = ShopPanelDataType::Weapons;
  std::optional<ShopMode> shopMode;
  std::optional<PurchaseType> purchaseType;
  RedirectTarget targetType = RedirectTarget::ShopScroll;
  std::optional<int> itemSlotIndex;
  int scrollItemIndex = 0;  // a position, like the parent
  std::optional<int> scrollItemParentIndex;
  std::optional<CharacterBodyRegion> clothRegion;
  std::optional<AutoEquipSettings> equipSettings;
  std::string donatePanelType;
  bool shopInnerRedirect = false;

  static RedirectToShop Create(ShopPanelDataType dataType);
  static RedirectToShop Create(PurchaseType purchaseType);
  static RedirectToShop Create(const GamePrizeRewardItem& rewardItem);
  static RedirectToShop Create(const std::string& donatePanelType);

  RedirectToShop& ChangeDataType(ShopPanelDataType kind) { return With(dataType, kind); }
  RedirectToShop& SetShopMode(ShopMode mode) { return With(shopMode, mode); }
  RedirectToShop& SetItemIndex(int index) { return With(scrollItemIndex, index); }
  RedirectToShop& SetSlotIndex(int index) { return With(itemSlotIndex, index); }
  RedirectToShop& SetItemParent(int index) { return With(scrollItemParentIndex, index); }
  RedirectToShop& SetItemRegion(CharacterBodyRegion region) { return With(clothRegion, region); }
  RedirectToShop& SetAutoEquip(PurchaseType product) { return With(equipSettings, AutoEquipSettings(product)); }

  // An open shop follows it at once; otherwise it waits for the next visit, in place of any other.
  void Register(bool shopInnerRedirect) const;
  static void Dismiss();

  std::string ToString() const;

 private:
  template <class Field, class Value>
  RedirectToShop& With(Field& field, Value value) {
    field = value;
    return *this;
  }
};
