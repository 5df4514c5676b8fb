/*
 * Decides for one button whether it appears for the selected good, what it says and whether it can
 * be pressed. CheckButton fetches the good and Offer chooses the test by buttonType; a test fills
 * the button through UnblockButton or BlockButton and answers true, or answers false and the
 * button is hidden. Kind, parent and stacking come from the shop manager, so Initialize must run
 * first. The test drive reads whether the buy and equip buttons are showing, so those must be
 * checked before it.
 */
#include "game/shop/list/ShopButtonControl.h"

#include "game/core/components/SpriteHolder.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/level/PlayerWeaponTestDriveSettings.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace {
std::string Word(const std::string& key) { return LocalizationManager::GetTextByKey(key); }

// Without a model there is no event, and the state isn't asked.
bool IsEventOn() {
  using namespace Logic::Global::GameEvents;
  return GameEventsManager::MainModel() && GameEventsManager::MainModel()->GetEventState() == EventState::Active;
}

// Enemies that don't come from a bundle are passed over, so a level without bundled enemies counts
// as loaded.
bool AreEnemiesLoaded(const LevelData& level) {
  for (const LevelWave& wave : level.waves)
    for (const LevelWaveCatapult& enemy : wave.enemyInWave)
      if (enemy.weaponName->isLoadedInBundle &&
          !AssetBundleManager::instance->IsBundleLoaded(enemy.weaponName->bundleType))
        return false;
  return true;
}
}  // namespace

void ShopButtonControl::Initialize(Ref<ShopManager> manager) {
  shopManager = manager;
  // The laid-out size and place are kept because OfferUpgrade moves the button for stackable goods
  // and must be able to put it back.
  defaultSize = buttonRect->SizeBeyondAnchors();
  defaultPosition = buttonRect->Place();
}

void ShopButtonControl::CheckButton(int newIndex) {
  ShopDataPtr good = shopManager->GetShopData(newIndex);
  // The order matters: a missing good stops the chain before it is dereferenced.
  object.SetActive(good && !ShopGoods::IsDefaultProjectile(ShownKind(), newIndex) && Offer(*good, newIndex));
}

bool ShopButtonControl::Offer(const ShopData& good, int index) {
  // Comes before the parent check, since an unbought parent is one of the reasons to show this
  // button.
  if (buttonType == ButtonType::LOCKED_INFO) return TellLockedPrice(good);
  if (!IsParentBought()) return false;
  switch (buttonType) {
    case ButtonType::BUY: return OfferPurchase(good);
    case ButtonType::UPGRADE: return OfferUpgrade(good);
    case ButtonType::EQUIP: return OfferEquipping(good, index);
    case ButtonType::BUY_IAP: return OfferProduct(good);
    default: return OfferTestDrive(good, index);
  }
}

bool ShopButtonControl::OfferPurchase(const ShopData& good) {
  if (!good.GetIAPUnblocked() || !good.CanBuyItem()) return false;
  // A stackable good that can't be purchased is still offered while some are left: a count of 3
  // passes, 0 doesn't. Other goods must be purchasable and not yet owned.
  if (IsStackable() ? !good.CanPurchase() && good.GetItemCount() <= 0 : !good.CanPurchase() || good.IsItemBought())
    return false;
  UnblockButton(BuyCaption(), std::to_string(good.itemCost));
  return true;
}

bool ShopButtonControl::OfferUpgrade(const ShopData& good) {
  if (!shopManager->LoadedAdditionalData().ItemIsUpgradable() || !good.GetIAPUnblocked()) return false;
  bool isOwned = good.IsItemBought() && (!IsStackable() || good.CanPurchase() || good.GetItemCount() != 0);
  // Upgrades count from 0. With a maximum of 5 the last level is 4, so the button shows at 3 and
  // is gone at 4.
  if (!isOwned || good.GetItemUpgrade() >= good.GetItemMaximumUpgrade() - 1) return false;
  UnblockButton(Word("Upgrade"), std::to_string(good.upgradeCost));
  // Set on each offer, because the same button serves stackable and single goods in turn.
  buttonRect->SetPlace(IsStackable() ? stackAndUpgradePosition : defaultPosition);
  buttonRect->SetSizeBeyondAnchors(IsStackable() ? stackAndUpgradeSize : defaultSize);
  return true;
}

bool ShopButtonControl::OfferEquipping(const ShopData& good, int index) {
  if (!CanEquip(good, index)) return false;
  UnblockButton("", Word("Equip"));
  return true;
}

bool ShopButtonControl::CanEquip(const ShopData& good, int index) const {
  if (!good.GetIAPUnblocked() && good.GetItemCount() == 0) return false;
  bool isEquipped = FirstIndexOf(shopManager->LoadedAdditionalData().selectedItem, index) >= 0;
  return IsStackable() ? HasRoomInStack(good, isEquipped) : good.IsItemBought() && !isEquipped;
}

// A counted good needs a piece to spare, and a slot for it.
bool ShopButtonControl::HasRoomInStack(const ShopData& good, bool isEquipped) const {
  using namespace ShopGoods;
  int parent = shopManager->ParentOf(ShownKind()), slot = shopManager->TowerSlotIndex;
  // Pieces already in use don't count, so owning some isn't enough.
  if (SpareCount(ShownKind(), good, parent) < 1) return false;
  switch (ShownKind()) {
    case Kind::GroundDefences: return FirstIndexOf(Defences().GetAllSelctedDefences(), NoItem) >= 0;
    // No empty slot is needed here: another weapon in the slot may be replaced, only the same one
    // is refused.
    case Kind::TowerSlot: return Towers().GetSlotEquipedWeapon(good.GetProjectileWeapon(), slot) != good.GetItemIndex();
    case Kind::EventItems: return !good.GetIAPBuyNeeded() && !isEquipped;
    case Kind::TankMode_Modules:
    // A slot that has no entry reads as 1 and so counts as taken.
    case Kind::TankMode_Equipment: return EntryOr(SubWeaponsOn(parent), slot, 1) < 1;
    default:
      int freeSlot = IsProjectiles(ShownKind()) ? 0 : NoItem;  // the default projectile gives way
      return !isEquipped && FirstIndexOf(shopManager->LoadedAdditionalData().selectedItem, freeSlot) >= 0;
  }
}

bool ShopButtonControl::OfferProduct(const ShopData& good) {
  // A subscription reward is offered until there is a subscription, whatever CanPurchase says.
  if (good.IsSubscritpionReward ? IAPStoreManager::HasSubscription() : !good.CanPurchase() || good.GetIAPUnblocked())
    return false;
  // Event items stay visible when the event is off, but blocked.
  if (ShownKind() != ShopPanelDataType::EventItems)
    UnblockButton("", Word("Unblock"));
  else if (IsEventOn())
    UnblockButton("", Word("Buy"));
  else
    BlockButton("", Word("Buy"));
  return true;
}

bool ShopButtonControl::TellLockedPrice(const ShopData& good) {
  // An open good needs no such notice; the other buttons speak for it.
  bool isOpen =
      good.CanPurchase() && IsParentBought() && (ShownKind() != ShopPanelDataType::Towers || good.CanBuyItem());
  if (isOpen) return false;
  if (good.GetIAPBuyNeeded()) {
    if (good.GetIAPUnblocked()) return false;
    BlockButton("", Word("Unblock"));
  } else if (IsStackable() ? good.GetItemCount() == 0 : !good.IsItemBought()) {
    // UnblockButton is used for its look and its price text; the line after the branches makes the
    // button unpressable again.
    UnblockButton(BuyCaption(), std::to_string(good.itemCost));
  } else if (ShownKind() == ShopPanelDataType::TankMode_Modules) {
    UnblockButton(Word("Upgrade"), std::to_string(good.upgradeCost));
  } else {
    return false;
  }
  relatedButton->interactable = false;
  return true;
}

bool ShopButtonControl::OfferTestDrive(const ShopData& good, int index) {
  auto isShown = [](Ref<ShopButtonControl> button) { return button->object.ActiveSelf(); };
  // Relies on the state the other buttons were left in, so a stale one would give a wrong answer.
  bool isForSale =
      !isShown(shopManager->equipButton) && (isShown(shopManager->buyButton) || isShown(shopManager->IAPBuyButton));
  auto levels = WeaponTestDriveManager::Settings();
  if (ShownKind() != ShopPanelDataType::Weapons || !isForSale || good.IsItemBought() || !levels) return false;
  Ref<TestDriveLevelData> level = (*levels)[ShopGoods::Weapons().IndexToType(good.GetItemIndex())];
  if (!level) return false;

  UnblockButton("", Word("TestDriveButton"));
  // UnblockButton has just made the button pressable; this takes it back while an enemy's bundle
  // is still to be loaded.
  bool isReady = relatedButton->interactable = AreEnemiesLoaded(*level);
  // This runs for one good after another, and handlers left over would start the drives of earlier
  // goods on the same click.
  relatedButton->clicked.Clear();
  relatedButton->clicked.Add(Ref<ShopButtonControl>(this), [level, kind = ShownKind(), index] {
    SoundsManager::PlaySound("Click");
    // The second argument is called later and leads back to this kind and item in the shop, so
    // kind and index are copied into it.
    WeaponTestDriveManager::StartTestDrive(level,
                                           [=] { RedirectToShop::Create(kind).SetItemIndex(index).Register(true); });
  });
  if (Get<Image>() && Get<SpriteHolder>())
    Get<Image>()->sprite = (*Get<SpriteHolder>())[isReady ? "default-button" : "disabled-button"];
  return true;
}

ShopPanelDataType ShopButtonControl::ShownKind() const { return shopManager->NextType; }

bool ShopButtonControl::IsStackable() const { return shopManager->LoadedAdditionalData().ItemIsStackable(); }

bool ShopButtonControl::IsParentBought() const { return shopManager->IsParentBought(ShownKind()); }

std::string ShopButtonControl::BuyCaption() const {
  using enum ShopPanelDataType;
  ShopPanelDataType kind = ShownKind();
  if (ShopGoods::IsProjectiles(kind)) return Word("Buy") + " x10";
  // These kinds are bought by the piece, so the caption gives the number; for others it is the
  // bare word.
  return Word("Buy") + (kind == GroundDefences || kind == TowerSlot || kind == Skills ? " x1" : "");
}

void ShopButtonControl::UnblockButton(const std::string& caption, const std::string& cost) {
  Show(true, caption);
  costText->text = cost;
}

void ShopButtonControl::BlockButton(const std::string& caption, const std::string& reason) {
  Show(false, caption);
  if (blockedText) blockedText->text = reason;
}

void ShopButtonControl::Show(bool isActive, const std::string& caption) {
  object.SetActive(true);
  relatedButton->interactable = isActive;
  // A single state serves both cases and stays on. With two, the first is for blocked and the
  // second for active. The list must not be empty.
  buttonStates.front()->SetActive(buttonStates.size() == 1 || !isActive);
  if (buttonStates.size() > 1) buttonStates[1]->SetActive(isActive);
  if (buttonCaption) buttonCaption->text = caption;
}

void ShopButtonControl::OnDragStarted() {
  if (!object.ActiveSelf()) return;
  // While the list is dragged no good is settled: these two vanish, the rest keep their place,
  // blank and blocked, until CheckButton runs again.
  if (buttonType == ButtonType::EQUIP || buttonType == ButtonType::TEST_DRIVE) return object.SetActive(false);
  BlockButton("", "");
}
