#pragma once
#include "game/shop/items/AdditionalShopData.h"
#include "game/shop/items/ShopData.h"

enum class ShopPanelDataType : int;
enum class CharacterBodyRegion : int;
class ShopInfoControl;

namespace Shop {
// A good on its way to a cell.
struct ItemData {
  const ShopPanelDataType DataType;
  ShopDataPtr ShopItemData;
  AdditionalShopData AdditionalData;
  const int OriginalIndex;  // its position in the loader's answer, where hidden goods count too
  const Ref<ShopInfoControl> InfoControl;
  const CharacterBodyRegion BodyRegion;

  void ReplaceShopItemData(ShopDataPtr newData) { ShopItemData = std::move(newData); }
  void ReplaceAdditionalData(const AdditionalShopData& newData) { AdditionalData = newData; }
};

// What all cells of the list share. Its indexes are places in the list.
struct ItemContext {
  int SelectedIndex = -1;
  std::function<void(int)> OnCellClicked;
};
}  // namespace Shop
