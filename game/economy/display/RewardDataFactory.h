#pragma once
#include "game/economy/display/RewardData.h"

class UIOverlayShopButton;
struct GamePrizeRewardItem;
namespace Logic::Global::GameEvents {
class PresentRewardModel;
}

// Makes the card of a reward. Money flies to its counter, all else to the shop button, which is looked for only then.
class RewardDataFactory {
 public:
  using ShopButtonProvider = std::function<Ref<UIOverlayShopButton>()>;

  static RewardData GetRewardData(const GamePrizeRewardItem& model, ShopButtonProvider shopButtonProvider);
  static std::optional<RewardData> GetRewardData(Ref<Logic::Global::GameEvents::PresentRewardModel> model,
                                                 ShopButtonProvider shopButtonProvider);
};
