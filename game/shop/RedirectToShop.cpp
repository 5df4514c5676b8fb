/*
 * Builds redirects, hands them to the shop and describes them as text. Each Create fills only what
 * its target needs and leaves the other fields at their defaults. A redirect has no effect until
 * Register passes a copy to ShopManager.
 */
#include "game/shop/RedirectToShop.h"

#include "game/core/util/Logger.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/shop/RedirectHelper.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"

RedirectToShop RedirectToShop::Create(ShopPanelDataType dataType) { return RedirectToShop().ChangeDataType(dataType); }

RedirectToShop RedirectToShop::Create(PurchaseType purchaseType) {
  RedirectToShop redirect;
  redirect.targetType = RedirectTarget::DonationPanel;
  redirect.purchaseType = purchaseType;
  return redirect;
}

RedirectToShop RedirectToShop::Create(const GamePrizeRewardItem& rewardItem) {
  // The kind comes first because SetItemFromPrize chooses its path by it.
  RedirectToShop redirect = Create(rewardItem.itemType);
  return RedirectHelper::SetItemFromPrize(redirect, rewardItem);
}

RedirectToShop RedirectToShop::Create(const std::string& donatePanelType) {
  RedirectToShop redirect;
  redirect.targetType = RedirectTarget::DonationPanel;
  redirect.donatePanelType = donatePanelType;
  return redirect;
}

void RedirectToShop::Register(bool isFromInsideShop) const {
  std::string kind(ToText(dataType));
  // Either error ends the call before anything reaches ShopManager, so a redirect registered
  // earlier is not replaced.
  if (ShopGoods::IsClothes(dataType) && !clothRegion) return Dev::Logger::LogError("Region not setted => " + kind);
  if (dataType == ShopPanelDataType::None) return Dev::Logger::LogError("Invalid type to redirect => " + kind);
  // The method is const, so the mark for a redirect from inside the shop goes on a copy.
  RedirectToShop pending = *this;
  pending.shopInnerRedirect = isFromInsideShop;
  ShopManager::RegisterRedirect(pending);
}

void RedirectToShop::Dismiss() { ShopManager::RegisterRedirect(std::nullopt); }

std::string RedirectToShop::ToString() const {
  auto named = [](auto value) { return value ? std::string(ToText(*value)) : "none"; };
  auto counted = [](std::optional<int> value) { return value ? std::to_string(*value) : "none"; };
  // The fields of a list mean nothing for the currency shop and are left out; a redirect made from
  // a panel name has no product and reads "none".
  if (targetType == RedirectTarget::DonationPanel) return "currency shop, product " + named(purchaseType);
  return named(std::optional(dataType)) + " " + counted(scrollItemIndex) + ", parent " +
         counted(scrollItemParentIndex) + ", slot " + counted(itemSlotIndex) + ", region " + named(clothRegion);
}
