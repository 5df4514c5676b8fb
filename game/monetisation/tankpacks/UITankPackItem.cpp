/*
 * Fills one cell of the row of goods: its icon, its amount, its upgrade level and the sign that
 * follows it. A cell without an item hides all but the sign.
 */
#include "game/monetisation/tankpacks/UITankPackItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace Logic::IAP::TankPacks::UI {

void UITankPackItem::Initialize(const SpecialPackIAPData::SpecialPackIAPItem* item, bool isLastItem) {
  // Set before the check for an item, so even an empty cell gets its sign.
  plusLabel->text = isLastItem ? "=" : "+";
  icon->SetEnabled(item);
  countLabel->SetEnabled(item && item->item.itemCount > 0);
  upgradeLabel->SetEnabled(item && GamePrizeHelper::IsUpgradable(item->item));
  // The parts are already switched off here, so texts left from an earlier item do not show.
  if (!item) return;
  const GamePrizeRewardItem& reward = item->item;
  // These two kinds show the stored upgrade as it is, the others one more: a stored 2 reads as 2
  // for a tank and as 3 elsewhere.
  bool countsFromOne =
      reward.itemType == ShopPanelDataType::TankMode_Tank || reward.itemType == ShopPanelDataType::TankMode_Modules;
  countLabel->text = "x" + std::to_string(reward.itemCount);
  upgradeLabel->text =
      Format(LocalizationManager::GetTextByKey("TankPacks_Level"), reward.itemUpgrade + (countsFromOne ? 0 : 1));
  ShowIcon(*item);
}

void UITankPackItem::ShowIcon(const SpecialPackIAPData::SpecialPackIAPItem& item) {
  auto settings = item.overrideIconSettings.Value();
  float scale = settings.scale.IsEnabled() ? settings.scale.value : 1;
  icon->sprite = item.icon.IsEnabled() ? item.icon.value : GamePrizeHelper::GetCardImage(item.item);
  icon->color.a = 1;
  icon->rect.SetPivot(settings.pivot.IsEnabled() ? settings.pivot.value : Vector2{0.5f, 0.5f});
  icon->rect.SetLocalScale({scale, scale, scale});
}

}  // namespace Logic::IAP::TankPacks::UI
