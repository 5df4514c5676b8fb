#pragma once
#include <memory>
#include <string>
#include <vector>

#include "runtime/object/Ref.h"

enum class PurchaseType : int;
class Asset;
class SceneObject;
class Sprite;

// One good as the shop's list, buttons and panels show it. A loader builds it anew after every change.
// Its item index is its place in its inventory, or its uid; its position is its place in the loader's answer.
class ShopData {
 public:
  Ref<Sprite> bigShopIcon, currentShopIcon, nextUpgradeShopIcon;
  int itemCost = 0;
  int upgradeCost = 0;
  std::string currentDescription, nextUpgradeDescription;  // keys of texts, like the name
  int opensAtLevel = 0;                                    // the index of the level to be won first; -1: always open
  std::string itemNameKey;
  bool skipInScroll = false;  // it keeps its position, but is not shown
  bool useTemplatePreview = false;
  Ref<SceneObject> templatePreview;
  bool IsSubscritpionReward = false;
  Ref<Asset> RedirectionItem;

  virtual ~ShopData() = default;

  virtual void Dispose() { bigShopIcon = currentShopIcon = nextUpgradeShopIcon = nullptr; }
  virtual int ParentIndex() const { return -1; }
  virtual bool CanBuyItem() const { return true; }
  virtual bool IsItemBought() const { return true; }
  virtual int GetItemUpgrade() const { return 0; }
  virtual int GetItemMaximumUpgrade() const { return 0; }  // how many levels it has
  virtual int GetItemCount() const { return -1; }
  virtual int GetLocalItemCount() const { return -1; }
  virtual int GetItemIndex() const { return 0; }
  virtual int GetTabIndex() const { return GetItemIndex(); }
  virtual int GetProjectileWeapon() const {
    return 0;
  }                                  // a projectile's weapon by position, a mounted weapon's tower by index
  virtual bool CanPurchase() const;  // whether its opening level is won
  virtual bool GetIAPUnblocked() const { return true; }
  virtual bool GetIAPBuyNeeded() const { return false; }
  virtual PurchaseType GetIAPPurchaseType() const { return PurchaseType{}; }

  void SetItemSprite(Ref<Sprite> icon, Ref<Sprite> nextIcon) {
    currentShopIcon = icon;
    nextUpgradeShopIcon = nextIcon;
  }
  void SetBigItemSprite(Ref<Sprite> icon) { bigShopIcon = icon; }
  Ref<Sprite> GetBigItemSprite() const { return bigShopIcon ? bigShopIcon : currentShopIcon; }
  Ref<Sprite> GetItemSprite() const { return currentShopIcon; }
  Ref<Sprite> GetNextItemUpgradeSprite() const { return nextUpgradeShopIcon; }
  void SetItemDescription(const std::string& current, const std::string& next) {
    currentDescription = current;
    nextUpgradeDescription = next;
  }
  const std::string& GetItemDescription() const { return currentDescription; }
  const std::string& GetNextItemUpgradeDescription() const { return nextUpgradeDescription; }
  void SetItemNameKey(const std::string& key) { itemNameKey = key; }
  const std::string& GetItemNameKey() const { return itemNameKey; }
  void SetItemPurchaseCost(int cost) { itemCost = cost; }
  int GetItemPurchaseCost() const { return itemCost; }
  void SetItemUpgradeCost(int cost) { upgradeCost = cost; }
  int GetItemUpgraeCost() const { return upgradeCost; }
  void SetOpensAtLevel(int levelIndex) { opensAtLevel = levelIndex; }
  int GetOpensAtLevel() const { return opensAtLevel; }
  void SetSkipInScroll(bool skip) { skipInScroll = skip; }
  bool GetSkipInScroll() const { return skipInScroll; }
  void SetUseTemplatePreview() { useTemplatePreview = true; }
  bool UseTemplatePreview() const { return useTemplatePreview; }
  void SetTemplatePreview(Ref<SceneObject> preview) { templatePreview = preview; }
  Ref<SceneObject> TemplatePreview() const { return templatePreview; }

  static bool HasTankLevel(int index);

 protected:
  bool IsOpeningTankLevelWon() const;
};

using ShopDataPtr = std::shared_ptr<ShopData>;
using ShopDataList = std::vector<ShopDataPtr>;
