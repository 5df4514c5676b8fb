#pragma once

#include "runtime/object/Component.h"

enum class ShopPanelDataType : int;

// Whether the player has looked at one good. The short names are those of the saved file.
struct ShopMonitorItem {
  int t = 0;  // its kind
  int i = 0;  // its item index
  int s = 0;  // shown
  int l = 0;  // locked
  RECORD(t, i, s, l)

  ShopPanelDataType DataType() const { return static_cast<ShopPanelDataType>(t); }
  int ItemIndex() const { return i; }
  bool ItemShowed() const { return s == 1; }
  bool IsLocked() const { return l == 1; }
  bool IsNew() const { return !IsLocked() && !ItemShowed(); }
  void SetShowedState(int state) { s = state; }
  void SetLockState(int state) { l = state; }
};

// All of them. What its operations give holds until the next one is added.
struct ShopMonitorContainer {
  std::vector<ShopMonitorItem> i;
  RECORD(i)

  ShopMonitorItem* Find(ShopPanelDataType kind, int index) {
    for (ShopMonitorItem& item : i)
      if (item.DataType() == kind && item.ItemIndex() == index) return &item;
    return nullptr;
  }
  ShopMonitorItem& Add(ShopPanelDataType kind, int index) {
    return i.emplace_back(ShopMonitorItem{static_cast<int>(kind), index});
  }
  ShopMonitorItem& GetOrAdd(ShopPanelDataType kind, int index) {
    ShopMonitorItem* item = Find(kind, index);
    return item ? *item : Add(kind, index);
  }
  bool HasAnyNonShowed() const { return std::ranges::any_of(i, &ShopMonitorItem::IsNew); }
  bool HasAnyNonShowed(ShopPanelDataType kind) const {
    return std::ranges::any_of(i,
                               [kind](const ShopMonitorItem& item) { return item.DataType() == kind && item.IsNew(); });
  }
  void Dispose() { i.clear(); }
};
