/*
 * Puts one prize's data into the controls of its row and hides the parts that have nothing to
 * show.
 */
#include "game/economy/rewards/windows/UIRewardWindowItem.h"

#include "game/core/text/LocalizationManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

namespace UI::Rewarding {

void UIRewardWindowItem::UpdateScrollObject(const UIRewardWindowItemData& data) {
  itemIconImage->object.SetActive(static_cast<bool>(data.ItemIcon));
  itemIconImage->sprite = data.ItemIcon;
  // A missing count is treated as 0, and a count of 0 or less hides both the number and its
  // optional holder.
  int count = data.ItemCount.value_or(0);
  itemCountText->object.SetActive(count > 0);
  if (itemCountHolder) itemCountHolder->SetActive(count > 0);
  itemCountText->text = std::to_string(count);
  itemDescriptionText->text = data.ItemTextKey.empty() ? "" : LocalizationManager::GetTextByKey(data.ItemTextKey);
}

}  // namespace UI::Rewarding
