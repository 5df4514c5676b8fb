/*
 * Declares two abstract interfaces, one for owning and selecting items and one for upgrading them.
 * They are separate bases, so an inventory without upgrades can implement just the first, while
 * PlayerPetsManager inherits both. Calls name an item by its index, and TypeToIndex and
 * IndexToType convert between that and its type.
 */
#pragma once
#include <string>
#include <vector>

#include "runtime/object/Ref.h"

class SceneObject;
class Sprite;

namespace Logic::Global::Interfaces {

// An inventory of things that are owned at most once, of which one may be selected.
template <class TItemData, class TItemType>
class IPlayerData {
 public:
  // Lets an inventory be deleted through a pointer to this interface.
  virtual ~IPlayerData() = default;

  virtual std::string SelectSaveString() const = 0;
  virtual std::string IsBoughtSaveString() const = 0;
  virtual bool HaveIndex(int index) const = 0;
  virtual int TypeToIndex(TItemType type) const = 0;
  virtual TItemType IndexToType(int index) const = 0;
  virtual int GetItemCount() const = 0;
  virtual void InitializeDataReader() = 0;
  // An int rather than a bool, like the entries of GetAllBoughtData.
  virtual int GetItemIsBought(int index) const = 0;
  virtual int GetSelectedItem() const = 0;
  virtual void BuyItem(int index, bool isPrize) = 0;
  virtual bool EquipItem(int index) = 0;
  virtual void UnequipItem() = 0;
  virtual int GetItemCost(int index) const = 0;
  virtual Ref<Sprite> GetItemIcon(int index, int upgrade) const = 0;
  virtual std::string GetItemDescription(int index, int upgrade) const = 0;
  virtual std::string GetItemName(int index) const = 0;
  virtual int GetItemOpenLevel(int index) const = 0;
  virtual bool IsInPlayerBundle(int index) const = 0;
  virtual bool AnyNeededDataInBundle() const = 0;
  virtual Ref<SceneObject> GetItemPrefab(int index) const = 0;
  virtual Ref<SceneObject> GetItemShopPrefab(int index) const = 0;
  virtual Ref<Sprite> GetItemSprite(int index, int upgrade) const = 0;
  virtual std::vector<int> GetAllBoughtData() const = 0;
  // Takes values in the form that GetSelectedItem and GetAllBoughtData return them, one state per
  // index.
  virtual void OverrideData(int selected, const std::vector<int>& newBoughtStates) = 0;
};

// What such an inventory adds when its things can be upgraded.
template <class TItemData, class TItemType>
class IUpgradablePlayerData {
 public:
  virtual ~IUpgradablePlayerData() = default;

  virtual std::string UpgradeSaveString() const = 0;
  virtual bool HaveUpgrade(int index, int upgrade) const = 0;
  virtual int GetMaxUpgrade(int index) const = 0;
  virtual int GetItemUpgrade(int index) const = 0;
  virtual void UpgradeItem(int index) = 0;
  virtual int GetItemIsBoughtAndUpgraded(int index, int upgrade) const = 0;
  virtual int GetItemUpgradeCost(int index) const = 0;
  virtual std::vector<int> GetAllUpgradedData() const = 0;
  // Shares its name with OverrideData in IPlayerData. A class with both bases has to declare both
  // overloads itself, or a call by that name is ambiguous.
  virtual void OverrideData(const std::vector<int>& newUpgradeStates) = 0;
};

}  // namespace Logic::Global::Interfaces
