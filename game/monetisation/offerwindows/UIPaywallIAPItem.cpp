/*
 * Draws one reward of a paid pack: title, picture, count and, where the pack allows it, the gold
 * paid in place of a good the player already owns. SetItemData lets ShowByKind set the picture and
 * count by item type, then lays the override picture and the gold text over that result, so these
 * steps can't change places.
 */
#include "game/monetisation/offerwindows/UIPaywallIAPItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/util/Logger.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UIPaywallIAPItem::SetItemData(const GamePrizeRewardItem& item, Ref<Sprite> overrideImage) {
  itemText->text = LocalizationManager::GetTextByKey(GamePrizeHelper::GetItemTitle(item));
  // An upgradable good counts as owned only once it is bought and upgraded. Bought alone, it is
  // still shown as a reward and not as gold.
  bool isOwned = GamePrizeHelper::IsUpgradable(item) ? GamePrizeHelper::CheckItemIsBoughtAndUpgraded(item)
                                                     : GamePrizeHelper::CheckItemIsBought(item);
  ShowByKind(item);
  // Has to follow ShowByKind, which would overwrite it with the standard picture.
  if (overrideImage) itemImage->sprite = overrideImage;
  bool becomesGold = itemToGoldReplace && isOwned;
  goldReplaceHolder->SetActive(becomesGold);
  if (becomesGold) {
    goldReplaceText->text = "+" + std::to_string(GamePrizeHelper::GetItemCost(item));
    // Show may have just switched the count on, and the gold text stands in its place.
    itemCountHolder->SetActive(false);
  }
  object.SetActive(true);
}

void UIPaywallIAPItem::ShowByKind(const GamePrizeRewardItem& item) {
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons:
    case Towers:
    case TowerSpecialSlot:
    case Spotlight:
    case PassiveLight: return Show(GamePrizeHelper::GetItemImage(item, item.itemUpgrade));
    case Projectiles:
    case GroundDefences:
    case TowerSlot:
    case Skills: return Show(GamePrizeHelper::GetItemImage(item), item.itemCount);
    case Shields:
    case Armour: return Show(GamePrizeHelper::GetItemImage(item));
    case Gold: return Show(goldSprite, item.itemCount);
    case Jewel: return Show(jewelSprite, item.itemCount);
    case None: return Dev::Logger::LogError("None format");
    default: return Dev::Logger::LogError("Unknown format");
  }
}

void UIPaywallIAPItem::Show(Ref<Sprite> picture, std::optional<int> count) {
  itemImage->sprite = picture;
  // Only a missing count hides the holder. A count of 1 is still written, as x1.
  itemCountHolder->SetActive(count.has_value());
  if (count) itemCount->text = "x" + std::to_string(*count);
}

}  // namespace UICanvas::Window
