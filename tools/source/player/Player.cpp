/*
 * Plays whole levels and waves, and reports how they went. PlayLevel repeats Try, which walks to
 * the level, fights, gathers the figures and walks out again; between tries it may visit the shop.
 * PlayWave does the like for a single wave, and both run their fight through PlayFight, which
 * leaves the lowest health in leastHealth for the report. Gold is measured as the difference
 * between two looks at the purse, so the order of these looks matters.
 */
#include "tools/source/player/Player.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

namespace {
using Logic::Global::DataManager;
using Logic::Global::GameMode::TankMode::TankModeManager;

int StarsOf(Road road, int number) {
  return road == Road::Tank ? TankModeManager::LevelsModel()->GetLevelStatistics(number - 1)
                            : DataManager::instance->GetLevelStatistics(number - 1);
}

const char* WordFor(Fight::End end) {
  return end == Fight::End::Won ? "won" : end == Fight::End::Lost ? "lost" : "stalled";
}

std::string WhyLost() {
  std::string text(ToText(Logic::Global::StatisticController::Instance().LostCause()));
  // An enemy that is gone leaves an empty reference in the list; the others are named as those who
  // were still there.
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys)
    if (enemy) text += " +" + enemy->GetWeaponName();
  return text;
}
}  // namespace

std::string TryReport::Heading() {
  return "level      result    try stars seconds accuracy weapon  crew  base  gold purse  and why";
}

std::string TryReport::Line() const {
  char figures[120];
  // The accuracy is a percentage already, while the health shares run from 0 to 1. Texts of open
  // length are added after the buffer, which would cut them off.
  std::snprintf(figures, sizeof figures, "%-6s %2d  %-7s %5d %5d %7.0f %7d%% %5.0f%% %4.0f%% %4.0f%% %5d %5d",
                road == Road::Tank ? "tank" : "castle", number, WordFor(end), which, stars, seconds, accuracy,
                100 * health.weapon, 100 * health.crew, 100 * health.base, earned, purse);
  std::string line = figures;
  if (isEased) line += "  eased";
  if (!defeat.empty()) line += "  " + defeat;
  for (size_t i = 0; i < bought.size(); i++) line += (i == 0 ? "  buys " : ", ") + bought[i];
  return line;
}

std::string WaveReport::Heading() { return "wave  result  seconds health  gold  boss, and who is left"; }

std::string WaveReport::Line() const {
  char figures[100];
  std::snprintf(figures, sizeof figures, "%4d  %-7s %7.0f %5d%% %5d  ", number, WordFor(end), seconds, health, earned);
  std::string line = figures + boss;
  for (const std::string& name : left) line += " +" + name;
  return line;
}

int Player::LevelCount(Road road) {
  return road == Road::Tank ? TankModeManager::LevelsModel()->AmountLevels() : DataManager::instance->allowedLevelCount;
}

TryReport Player::PlayLevel(Road road, int number) {
  TryReport report;
  do {
    // The report starts afresh with each try; only the count is carried over.
    int tries = report.which;
    report = {};
    report.road = road;
    report.number = number;
    report.which = tries + 1;
    Try(report);
    if (shops && effort == Effort::Full) report.bought = GoShopping(road);
    // Read after the shop, and before afterTry, so that the listener gets a complete report.
    report.purse = Sight::Gold();
    afterTry(report);
  } while (!report.IsWon() && report.which < (effort == Effort::Full ? mostTries : 1));
  return report;
}

void Player::Try(TryReport& report) {
  navigator.EnterLevel(report.road, report.number);
  // Read on arrival, and again after LeaveLevel, so that what the closing windows pay out counts
  // as earned.
  int gold = Sight::Gold();
  float began = hands.Now();
  report.isEased = InitController::instance->IsLevelSimplified();
  report.end = PlayFight();
  report.seconds = hands.Now() - began;
  // This and the cause of a defeat belong to the level just fought, so they are read before he
  // leaves it.
  report.accuracy = Logic::Global::StatisticController::Instance().AccuracyInLevel();
  report.health = leastHealth;
  if (report.end == Fight::End::Lost) report.defeat = WhyLost();
  navigator.LeaveLevel();
  if (report.IsWon()) report.stars = StarsOf(report.road, report.number);
  report.earned = Sight::Gold() - gold;
}

Fight::End Player::PlayFight(const std::function<bool()>& goal) {
  Fight fight(hands, navigator, chance, person);
  // Lets the playFrame callback ask IsFighting while the frames of the fight run.
  isFighting = true;
  Fight::End end = PlayWithEffort(fight, goal);
  isFighting = false;
  leastHealth = fight.LeastHealth();
  return end;
}

// The goal counts only with full effort; the other two ways take no notice of it.
Fight::End Player::PlayWithEffort(Fight& fight, const std::function<bool()>& goal) const {
  if (effort == Effort::None) return fight.Watch();
  return effort == Effort::OnlyPedal ? fight.Drive() : fight.Play(goal);
}

WaveReport Player::PlayWave() {
  navigator.EnterSiege();
  WaveReport report;
  // The index counts from 0. At index 4 he plays wave 5, and the goal below is met once the index
  // reaches 5.
  report.number = EndlessAccessModule::CurrentWaveIndex() + 1;
  int gold = Sight::Gold();
  float began = hands.Now();
  auto run = Logic::Global::SingleLevelLogic::Instance;
  // The goal doubles as a notebook: each time it is asked it lists the enemies anew, so the last
  // look remains in the report. The boss is not cleared, and his name outlasts him.
  report.end = PlayFight([&] {
    report.left.clear();
    for (const auto& enemy : run->GetAllEnemys()) {
      if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) report.boss = enemy->GetWeaponName();
      report.left.push_back(enemy->GetWeaponName());
    }
    return EndlessAccessModule::CurrentWaveIndex() >= report.number;
  });
  report.seconds = hands.Now() - began;
  report.health = static_cast<int>(100 * leastHealth.Least());
  report.earned = Sight::Gold() - gold;
  return report;
}

std::vector<std::string> Player::GoShopping(Road road) {
  navigator.EnterShop();
  return Shopper(hands).Spend(road);
}

}  // namespace AutoPlay
