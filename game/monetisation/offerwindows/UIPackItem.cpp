/*
 * Fills one cell of a supporter pack, either as a good with its title or as an amount of gold or
 * jewels.
 */
#include "game/monetisation/offerwindows/UIPackItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UIPackItem::SetItemData(const Model::SupporterPackItem& entry) {
  using enum ShopPanelDataType;
  const GamePrizeRewardItem& reward = entry.item;
  bool isCurrency = reward.itemType == Gold || reward.itemType == Jewel;
  // For weapons and towers the picture is looked up with the upgrade as well.
  Ref<Sprite> picture = reward.itemType == Weapons || reward.itemType == Towers
                            ? GamePrizeHelper::GetItemImage(reward, reward.itemUpgrade)
                            : GamePrizeHelper::GetItemImage(reward);
  currencyToggle->SetObjectState(!isCurrency);
  // The entry's own icon replaces this picture only; currencyIcon below keeps the reward's.
  itemIcon->sprite = entry.icon.IsEnabled() ? entry.icon.Value() : picture;
  // A good that isn't consumable hides its count, though the text is still set below.
  itemCount->object.SetActive(!isCurrency && GamePrizeHelper::IsConsumable(reward));
  if (isCurrency) {
    currencyCount->text = std::to_string(reward.itemCount);
    currencyIcon->sprite = picture;
  } else {
    itemTitle->text = LocalizationManager::GetTextByKey(GamePrizeHelper::GetItemTitle(reward));
    itemCount->text = "x" + std::to_string(reward.itemCount);
  }
}

void UIPackItem::SetItemBack(Ref<Sprite> backSprite) {
  // UIPackWindow passes null for a pack without a view, and the cell then keeps the back it has.
  if (backSprite) itemBack->sprite = backSprite;
}

}  // namespace UICanvas::Window
