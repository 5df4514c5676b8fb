/*
 * Supplies templates that each add some fields to a base and override the matching ShopData
 * getters, while loaders fill them through the setters. They nest in one line of inheritance, so a
 * kind has a single ShopData, and a getter left out of the stack keeps ShopData's default.
 */
#pragma once

#include "game/shop/items/ShopData.h"

// What several kinds of goods have in common. A kind stacks those that it needs: WithUpgrades<BoughtOnce<ShopData>>.

template <class Base>
class BoughtOnce : public Base {
 public:
  int isBought = 0;  // only 1 means yes

  bool IsItemBought() const override { return isBought == 1; }
  void SetItemIsBought(int value) { isBought = value; }
};

template <class Base>
class WithPrecondition : public Base {
 public:
  int canBuy = 0;  // only 1 means yes

  bool CanBuyItem() const override { return canBuy == 1; }
  void SetCanBuyItem(int value) { canBuy = value; }
};

// The upgrade counts from 0 and the maximum is a number of levels, so with a maximum of 5 the last
// upgrade is 4.
template <class Base>
class WithUpgrades : public Base {
 public:
  int upgrade = 0;
  int maxUpgrade = 0;

  int GetItemUpgrade() const override { return upgrade; }
  int GetItemMaximumUpgrade() const override { return maxUpgrade; }
  void SetItemUpgrade(int value) { upgrade = value; }
  void SetItemMaxUpgrade(int value) { maxUpgrade = value; }
};

// An empty stock is 0, whereas goods without this trait report -1.
template <class Base>
class WithStock : public Base {
 public:
  int itemCount = 0;

  int GetItemCount() const override { return itemCount; }
  void SetItemCount(int value) { itemCount = value; }
};

// It may have to be bought in the store first.
template <class Base>
class WithProduct : public Base {
 public:
  // By default no store purchase is needed and the good is unblocked.
  bool needIap = false;
  bool iapBought = true;
  PurchaseType purchaseType{};

  bool GetIAPUnblocked() const override { return iapBought; }
  bool GetIAPBuyNeeded() const override { return needIap; }
  PurchaseType GetIAPPurchaseType() const override { return purchaseType; }
  void SetIAPUnblocked(bool value) { iapBought = value; }
  void SetIAPBuyNeeded(bool value) { needIap = value; }
  void SetIAPPurchaseType(PurchaseType value) { purchaseType = value; }
};

using UpgradableShopData = WithUpgrades<BoughtOnce<ShopData>>;
