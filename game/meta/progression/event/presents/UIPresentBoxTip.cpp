/*
 * Fills the tip's icon slots from a list of rewards; slots beyond the list are hidden through
 * their parent, and rewards beyond the slots are not shown.
 */
#include "game/meta/progression/event/presents/UIPresentBoxTip.h"

#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global::GameEvents {
void UIPresentBoxTip::SetItemsIcon(const std::vector<Ref<PresentRewardModel>>& rewardModels) {
  for (size_t i = 0; i < itemIcons.size(); i++) {
    itemIcons[i]->transform.Parent()->object.SetActive(i < rewardModels.size());
    if (i >= rewardModels.size()) continue;
    bool isProjectile = rewardModels[i]->rewardType == PresentRewardModel::RewardType::Projectiles;
    // GetIcon would already draw the projectile's kind here.
    itemIcons[i]->sprite = isProjectile ? projectilesSprite : rewardModels[i]->GetIcon();
  }
}
}  // namespace Logic::Global::GameEvents
