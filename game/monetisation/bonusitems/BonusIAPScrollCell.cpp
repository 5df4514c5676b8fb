/*
 * Fills a recycled cell with an item's name and picture, and poses it by setting its clip to the
 * position it is given.
 */
#include "game/monetisation/bonusitems/BonusIAPScrollCell.h"

#include "game/core/text/LocalizationManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace View {
void BonusIAPScrollCell::OnCreated() { itemButton->clicked.Add(this, &Self::OnClicked); }

void BonusIAPScrollCell::UpdateContent(std::shared_ptr<BonusIAPScrollData> data) {
  cachedData = std::move(data);
  itemTitle->text = LocalizationManager::GetTextByKey(cachedData->ItemDescription);
  itemImage->sprite = cachedData->ItemSprite;
}

void BonusIAPScrollCell::UpdatePosition(float position) {
  currentPosition = position;
  // While the animator is inactive the position is only stored, and OnEnabled applies it later.
  if (itemAnimator->IsActive()) itemAnimator->Play("scroll", 0, position);
  // Speed 0 holds the clip at that position instead of letting it run on.
  itemAnimator->speed = 0;
}
}  // namespace View
