/*
 * Turns a prize or a present into the card that a reward window shows, and settles where its icon
 * will fly. Both GetRewardData methods map their own kind of item to a currency counter through
 * CounterOf, then hand that counter and the shop button's provider to FlightTo. A null counter is
 * the sign for the shop button, so a kind left out of the switch goes that way without further
 * code.
 */
#include "game/economy/display/RewardDataFactory.h"

#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/level/coins/UIResurrectStoneIndicator.h"

namespace {

using Logic::Global::GameEvents::PresentRewardModel;

Ref<ACurrencyPanel> CounterOf(ShopPanelDataType kind) {
  switch (kind) {
    case ShopPanelDataType::Tickets: return CurrencyPanels::Tickets();
    case ShopPanelDataType::Jewel: return CurrencyPanels::Jewel();
    case ShopPanelDataType::Gold: return CurrencyPanels::Gold();
    default: return nullptr;
  }
}

Ref<ACurrencyPanel> CounterOf(PresentRewardModel::RewardType kind) {
  switch (kind) {
    case PresentRewardModel::RewardType::Gold: return CurrencyPanels::Gold();
    case PresentRewardModel::RewardType::Artifact: return CurrencyPanels::Artifacts();
    case PresentRewardModel::RewardType::Ticket: return CurrencyPanels::Tickets();
    case PresentRewardModel::RewardType::Jewel: return CurrencyPanels::Jewel();
    default: return nullptr;
  }
}

// The counter wins whenever it is not null. With neither counter nor provider the card carries no
// flight settings at all.
std::optional<FlyingEffectSettings> FlightTo(Ref<ACurrencyPanel> counter,
                                             RewardDataFactory::ShopButtonProvider provider) {
  if (counter) return FlyingEffectSettings{.IndicatorAsTarget = counter};
  if (!provider) return {};
  // The provider is copied into this function and runs each time the target's position is asked
  // for, not while the card is made. If it yields no overlay, the position is null.
  std::function<Ref<Transform>()> shopButton = [provider]() -> Ref<Transform> {
    Ref<UIOverlayShopButton> overlay = provider();
    return overlay ? overlay->ShopButton().FlyEffectPositionProvider() : nullptr;
  };
  return FlyingEffectSettings{.CustomTarget = CustomFlyingEffectTarget(shopButton)};
}

}  // namespace

RewardData RewardDataFactory::GetRewardData(const GamePrizeRewardItem& model, ShopButtonProvider shopButtonProvider) {
  using enum ShopPanelDataType;
  bool isMoney = model.itemType == Gold || model.itemType == Jewel || model.itemType == Tickets;
  return {GamePrizeHelper::GetCardImage(model), isMoney ? RewardSoundEffect::Coins() : RewardSoundEffect::Other(),
          model.itemCount, FlightTo(CounterOf(model.itemType), std::move(shopButtonProvider))};
}

std::optional<RewardData> RewardDataFactory::GetRewardData(Ref<PresentRewardModel> model,
                                                           ShopButtonProvider shopButtonProvider) {
  // A missing model gives no card, so callers have to check the result.
  if (!model) return {};
  return RewardData{.Icon = model->GetIcon(),
                    .Amount = model->Amount(),
                    .FlyingEffectSettings = FlightTo(CounterOf(model->rewardType), std::move(shopButtonProvider))};
}
