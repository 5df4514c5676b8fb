#pragma once
#include <string>
#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/content/Asset.h"

// Least form: remembers the page of the currency shop at which the shop is to open.
class RedirectToShop {
 public:
  std::string donatePanelType;
  static inline std::string pendingPage;

  static RedirectToShop Create(const std::string& donatePanelType) { return {donatePanelType}; }
  void Register(bool /*shopInnerRedirect*/) const { pendingPage = donatePanelType; }

  // To a list of goods, and one of them.
  ShopPanelDataType dataType = ShopPanelDataType::None;
  ShopMode shopMode = ShopMode::Tank;
  Ref<Asset> item{};
  int tankItemUid = 0;
  int scrollItemIndex = 0;
  std::optional<int> scrollItemParentIndex{}, itemSlotIndex{};
  static RedirectToShop Create(ShopPanelDataType dataType) { return {"", dataType}; }
  void SetShopMode(ShopMode mode) { shopMode = mode; }
};
