#pragma once
#include <vector>

#include "game/data/progress/SavedInt.h"

// What holds for a whole list of the shop: what is equipped, and what may be done with its goods.
class AdditionalShopData {
 public:
  std::vector<int> selectedItem;  // a position for each slot; 999 for an empty one
  bool isUpgradable = false;
  bool isSelectControlable = false;
  bool isStackable = false;  // its goods are counted, and owned while there is one

  virtual ~AdditionalShopData() = default;

  virtual bool ItemIsUpgradable() const { return isUpgradable; }
  virtual bool ItemIsSelectControlable() const { return isSelectControlable; }
  virtual bool ItemIsStackable() const { return isStackable; }

  void SetSelected(std::vector<int> positions) { selectedItem = std::move(positions); }
  void SetSelected(int position) { selectedItem = {position}; }
  const std::vector<int>& GetSelectedItem() const { return selectedItem; }
  int GetFirstSelectedItem() const { return selectedItem.empty() ? NoItem : selectedItem.front(); }
  void SetItemIsUpgradable(bool value) { isUpgradable = value; }
  void SetItemIsSelectControlable(bool value) { isSelectControlable = value; }
  void SetItemIsStackable(bool value) { isStackable = value; }
};
