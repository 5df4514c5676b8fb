/*
 * Turns an occasion into a proposal: the subclass supplies conditions and a counting key, and when
 * the conditions raise their event a pack is drawn at random and handed back to the subclass.
 */
#include "game/monetisation/tankpacks/offers/ATankPacksOffers.h"

#include "game/core/scenes/InitController.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/math/Random.h"

namespace Logic::IAP::TankPacks {

void ATankPacksOffers::Initialize() {
  CreateConditions(armedConditions, countedAs);
  // Subscribed before the conditions are started, so nothing raised during their start is missed.
  armedConditions->CheckConditionsTriggered.Add(this, &ATankPacksOffers::Propose);
  armedConditions->Initialize();
}

void ATankPacksOffers::Propose(std::optional<SceneType> scene) {
  int progress = Global::GameMode::TankMode::TankModeManager::LevelsModel()->LastOpenedLevel();
  std::vector<Ref<TankPackData>> suitable;
  // A pack listed in two matching entries is put in twice, which raises its chance in the draw.
  for (const PackByLevels& entry : packs)
    if (entry.Levels.Contains(progress) && !TankPacksManager::IsBought(*entry.Pack)) suitable.push_back(entry.Pack);
  if (suitable.empty()) return;
  OnTriggered(scene, suitable[Random::Shared().Range(0, static_cast<int>(suitable.size()))], countedAs);
}

ATankPacksOffers::Key ATankPacksOffers::KeyForEachLevel(const std::string& key) {
  return std::make_shared<OfferPropositionKey>(
      key, [] { return std::to_string(InitController::instance->currentMapLevel); });
}

std::vector<int> ATankPacksOffers::IndexesOf(std::vector<int> levelNumbers) {
  // Turns level numbers counted from one into indexes: 10, 20, 30 become 9, 19, 29.
  for (int& level : levelNumbers) level--;
  return levelNumbers;
}

}  // namespace Logic::IAP::TankPacks
