/*
 * Describes the artifact offers and the model that sells them. An offer is an asset of its own,
 * found by its id when it is bought, while the purchase window goes by its place in the list.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/modes/tankworld/models/framework/GameModeIngamePurchasesModel.h"

namespace Logic::Global::GameEvents {
// So many artifacts for a price.
class ArtifactModel : public Asset {
 public:
  // If two offers share an id, the first in the list is the one sold.
  std::string id;
  int purchaseCount = 0;
  Model::CurrencyType currency = Model::CurrencyType::None;
  int purchaseCost = 0;
  FIELDS(ArtifactModel, Asset, id, purchaseCount, currency, purchaseCost)
};

// Sells artifacts for gold and jewels.
class GameEventIngamePurchasesModel : public GameMode::GameModeIngamePurchasesModel {
 public:
  // The order matters: the purchase window gives button i the offer at place i.
  std::vector<Ref<ArtifactModel>> artifacts;
  FIELDS(GameEventIngamePurchasesModel, GameModeIngamePurchasesModel, artifacts)

  void Initialize() {}
  Ref<ArtifactModel> operator[](const std::string& id) const;
  bool BuyArtifacts(const std::string& productName);
  void OnArtifactsPurchased(const std::string& /*productId*/) {}
};
}  // namespace Logic::Global::GameEvents
