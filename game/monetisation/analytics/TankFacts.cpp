/*
 * Takes a snapshot of the player's tank and level for analytics, and words it for an event.
 * Current joins two sources: the garage knows what is equipped and how far it is upgraded, and the
 * data containers know the names. The result holds copies, so it stays valid when the garage
 * changes.
 */
#include "game/monetisation/analytics/TankFacts.h"

#include <cmath>
#include <numeric>

#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeLevelTimer.h"
#include "game/modes/tank/level/TankModeStars.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/text/Format.h"

TankFacts TankFacts::Current() {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  Ref<TankModeLevelLogic> level = TankModeLevelLogic::Instance;
  // No running tank level means default facts, and the garage is not touched.
  if (!level || !level->CurrentLevelData) return {};
  auto& garage = TankModeManager::TankModel();
  // An empty slot gives an empty Piece, which Describe turns into empty text.
  auto pieceOf = [](const auto& item, const auto& goods) {
    return item ? Piece{goods[item->Uid()]->Name(), item->Upgrade()} : Piece{};
  };
  TankFacts facts;
  facts.weapon = pieceOf(garage.CurrentWeapon(), TankModeManager::WeaponsDataContainer());
  facts.platform = pieceOf(garage.CurrentTank(), TankModeManager::TanksDataContainer());
  facts.shield = pieceOf(garage.CurrentShield(), TankModeManager::ShieldsDataContainer());
  // The tank's record says which modules there are and in what order; the player's tank holds
  // their upgrades, found by uid.
  for (const auto& module : TankModeManager::TanksDataContainer()[garage.SelectedTankUid()]->modules)
    facts.moduleUpgrades.push_back(garage.CurrentTank()->Modules()[module->uid]->Upgrade());
  facts.starsForWin = TankModeStars::GetAmountStarsForWin();
  facts.elapsedSeconds = level->Timer->ElapsedTime();
  return facts;
}

std::string TankFacts::Describe(const Piece& piece) {
  // Upgrades count from 0 but are shown from 1.
  return piece.name.empty() ? "" : FormatFixed("{0} #{1}", piece.name, piece.upgrade + 1);
}

std::string TankFacts::DescribeTank() const {
  // The sum starts from the platform's upgrade, so the divisor is one more than the number of
  // modules and is never 0. Platform 2 with modules 1, 3 and 3 gives 9 / 4 = 2.25, rounded to 2
  // and shown as "#3".
  int sum = std::accumulate(moduleUpgrades.begin(), moduleUpgrades.end(), platform.upgrade);
  float mean = static_cast<float>(sum) / static_cast<float>(moduleUpgrades.size() + 1);
  return Describe({platform.name, static_cast<int>(std::nearbyint(mean))});
}
