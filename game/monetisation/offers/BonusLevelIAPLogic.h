/*
 * Declares the component that holds the bonus prizes and what the player has had of them. Callers
 * look an item up by type or block, buy it, and then either show what GetItemsToShow returns and
 * confirm with ItemShowed, or follow the stored redirect with UseRedirect or RedirectCancelled.
 * The two state lists leave through the getters for a saved game and come back through
 * OnGameSaveLoad.
 */
#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"
#include "game/shop/RedirectToShop.h"

enum class PurchaseType : int;

namespace Logic::IAP {
class BonusIAPItem;

// Gives the prize of a block of bonus levels to whoever wins all three, or pays its jewels.
class BonusLevelIAPLogic : public AdditionalIAPLogic {
 public:
  // The item's place in iapItems is added to both prefixes, so reordering that list would hand
  // saved states to other items.
  static constexpr const char* PPSaveString = "BonusIAP_";
  static constexpr const char* PPShowedSaveString = "BonusIAPShowed_";
  // Static, so listeners need no instance. It fires for won, bought and restored prizes alike.
  static inline Event<PurchaseType> bonusReceived;
  // Also fires when the player already had the tower that is to be equipped.
  static inline Event<> onBonusTowerReceived;

  std::vector<Ref<BonusIAPItem>> iapItems;  // by their blocks
  FIELDS(BonusLevelIAPLogic, AdditionalIAPLogic, iapItems)

  Ref<BonusIAPItem> GetIAPItem(PurchaseType type) const;
  bool GetIAPItem(PurchaseType type, Ref<BonusIAPItem>& item, int& received) const;
  bool GetIAPItem(int bonusBlock, Ref<BonusIAPItem>& item, int& received) const;
  bool TypeToIndex(PurchaseType type, int& index) const;
  bool IndexToType(int index, PurchaseType& type) const;
  bool IsItemUnblocked(PurchaseType type) const;
  bool IsAnyItemPurchased() const { return std::ranges::count(rewardReceived, 1) > 0; }
  bool HaveLockedItems() const { return std::ranges::count(rewardReceived, 0) > 0; }
  // Bonus items have no further conditions, so the type is ignored.
  bool RequirementsFilled(PurchaseType) const { return true; }

  void BuyBonusIAPItem(PurchaseType type);
  void OnItemPurchaseComplete(const std::string& purchaseId, bool autoRestore);

  // What was won waits here until a window has shown it.
  bool CanShopOpenedWindow() const { return playerBundleLoaded && !itemsToShow.empty(); }
  std::vector<Ref<BonusIAPItem>> GetItemsToShow() const;
  void ItemShowed(PurchaseType type);

  // The way to an item in the shop.
  static RedirectToShop CreateShopRedirect(Ref<BonusIAPItem> cachedItem, bool afterIAPReceive);
  void UseRedirect(bool inShop);
  void RedirectCancelled();

  // For a saved game.
  int GetBonusItemsCount() const { return static_cast<int>(iapItems.size()); }
  std::vector<int> GetAllReceivedStates() const { return rewardReceived; }
  std::vector<int> GetAllShowedStates() const { return rewardShowed; }
  void OnGameSaveLoad(std::vector<int> newStates, std::vector<int> newShowed);

  // Sizes the state lists, which the level handler and CatchUp index.
  void OnCreated() override { ReadSaveData(); }
  void OnEnabled() override;
  void OnStart() override { StartRoutine(CatchUp()); }
  void OnDisabled() override;

 protected:
  void ReadSaveData() override;

 private:
  // Marks that no tower is waiting; needEquipTower is what UseRedirect tests.
  static constexpr int noTower = 999;

  Routine CatchUp();
  void RecheckItems();
  void RecheckItemsToShow();
  static bool RecheckBonusBlock(int blockIndex);
  void OnBonusLevelComplete(int index);
  void ReceiveReward(int index, bool afterIAP, bool autoRestore);
  void Grant(const BonusIAPItem& item);
  void GrantTowerFor(const BonusIAPItem& item);
  Routine ShowReceived(Ref<BonusIAPItem> item);
  void AddItemToShow(Ref<BonusIAPItem> item);
  void SetItemReceivedState(int index, int state);
  void SetItemShowedState(int index, int state);

  // Both run parallel to iapItems, with 1 for done and 0 for not yet.
  std::vector<int> rewardReceived, rewardShowed;
  std::vector<Ref<BonusIAPItem>> itemsToShow;
  // Empty until a purchase window is prepared, and again after RedirectCancelled.
  std::optional<RedirectToShop> currentRedirectModule;
  bool needEquipTower = false;
  int towerToEquip = noTower;
};
}  // namespace Logic::IAP
