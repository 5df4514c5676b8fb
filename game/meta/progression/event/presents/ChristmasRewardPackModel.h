#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Fields.h"

namespace Logic::Global::GameEvents {
class PresentRewardModel;

// What a present holds for players of one stretch of the campaign. Packs that share an id are one present.
class ChristmasRewardPackModel : public Asset {
 public:
  int packId = 1;
  int needFinishLevelForReceive = 30;  // of the event, from 1
  std::vector<int> levelsRange{0, 0};  // of the campaign's last opened level, both included
  std::vector<Ref<PresentRewardModel>> rewards;
  FIELDS(ChristmasRewardPackModel, Asset, packId, needFinishLevelForReceive, levelsRange, rewards)

  const std::vector<Ref<PresentRewardModel>>& GetAllRewards() const { return rewards; }
};
}  // namespace Logic::Global::GameEvents
