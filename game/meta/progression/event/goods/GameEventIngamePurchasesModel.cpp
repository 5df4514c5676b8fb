/*
 * Sells artifacts for game currency. BuyArtifacts finds the offer, checks the balance, takes the
 * price, adds the artifacts and then reports the sale twice for analytics. Each refusal comes
 * before anything is changed, so false means that neither the currency nor the artifacts were
 * touched.
 */
#include "game/meta/progression/event/goods/GameEventIngamePurchasesModel.h"

#include "game/data/progress/DataManager.h"
#include "game/economy/currency/GameCurrencyItem.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "runtime/Log.h"

namespace Logic::Global::GameEvents {
Ref<ArtifactModel> GameEventIngamePurchasesModel::operator[](const std::string& id) const {
  for (const Ref<ArtifactModel>& offer : artifacts)
    if (offer->id == id) return offer;
  // An unknown id is an ordinary result here, and the caller has to test for null.
  return nullptr;
}

bool GameEventIngamePurchasesModel::BuyArtifacts(const std::string& productName) {
  Ref<ArtifactModel> offer = (*this)[productName];
  if (!offer) {
    Log::Error("There is no artifact with id " + productName);
    return false;
  }
  GameCurrencyManager& purse = GameCurrencyManager::Instance();
  Ref<GameCurrencyItem> balance = purse.FindCurrency(offer->currency);
  // A currency that the purse does not find is treated like a balance that is too low. The test
  // must stay ahead of the subtraction, which is not checked again.
  if (!balance || !balance->CheckCurrencyCount(offer->purchaseCost)) return false;

  purse.SubtractCurrency(offer->currency, offer->purchaseCost);
  // This raises ON_ARTIFACT_RECEIVED before it returns, so listeners have heard of the purchase
  // before it is reported below.
  GameEventsManager::ArtifacsModel()->AddArtifacts(offer->purchaseCount);
  Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased(productName, "Artifact", offer->purchaseCost,
                                                              offer->currency);
  // The mode name is put in front of the event name, so each mode reports under a name of its own.
  GameMessages::SendAnalyticsEvent(GameEventsManager::ModeName() + "Artifact_Purchased",
                                   {{"product", productName},
                                    {"campaign_progress", DataManager::instance->LastOpenedLevel},
                                    {"event_progress", GameEventsManager::LevelsModel()->GetCorrectLastLevel()},
                                    {"SceneIndex", Scenes::Active().Name()}});
  return true;
}
}  // namespace Logic::Global::GameEvents
