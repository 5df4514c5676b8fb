/*
 * Maps task prizes to the shared goods kinds and draws one prize for each item of the pool. Unlike
 * the daily draw it uses the shared generator, so equal levels need not give equal prizes.
 */
#include "game/data/records/rewards/PlayerTasksRewardData.h"

#include "game/data/records/rewards/DrawPrizes.h"

PrizeGoods::Kind PlayerTasksRewardSubItem::GoodsKind() const {
  switch (prizeType) {
    case PlayerTasksPrizeType::Projectiels: return Kind::Projectile;
    case PlayerTasksPrizeType::TowerWeapon: return Kind::TowerWeapon;
    case PlayerTasksPrizeType::Tower: return Kind::Tower;
    case PlayerTasksPrizeType::Skills: return Kind::Skill;
    case PlayerTasksPrizeType::GroundDefence: return Kind::Defence;
    default: return Kind::None;
  }
}

std::vector<PlayerTasksRewardSubItem> PlayerTasksRewardData::GetPrizePool(int lastLevel) const {
  // The bounds belong to the item, so its sub-items all fit or all fail. When they fail, the draws
  // run out and the first sub-item is given.
  return DrawPrizes(prizePool, lastLevel, Random::Shared(),
                    PlayerTasksRewardSubItem(PlayerTasksPrizeType::Gold, 200, 300),
                    [=](const auto& item, const auto& prize) { return prize.IsInBound(lastLevel, item.prizeBounds); });
}
