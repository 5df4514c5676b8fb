#include "tools/source/player/Player.h"

#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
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
}  // namespace

std::string LevelReport::Heading() {
  return "level      result  tries stars seconds accuracy health  gold purse  bought";
}

std::string LevelReport::Line() const {
  const char* result = IsWon() ? "won" : end == Fight::End::Lost ? "lost" : "stalled";
  char figures[100];
  std::snprintf(figures, sizeof figures, "%-6s %2d  %-7s %5d %5d %7.0f %7d%% %5d%% %5d %5d",
                road == Road::Tank ? "tank" : "castle", number, result, tries, stars, seconds, accuracy, health, earned,
                purse);
  std::string line = figures;
  for (size_t i = 0; i < bought.size(); i++) line += (i == 0 ? "  " : ", ") + bought[i];
  return line;
}

int Player::LevelCount(Road road) {
  return road == Road::Tank ? TankModeManager::LevelsModel()->AmountLevels() : DataManager::instance->allowedLevelCount;
}

LevelReport Player::PlayLevel(Road road, int number) {
  LevelReport report;
  report.road = road;
  report.number = number;
  while (!report.IsWon() && report.tries < (isIdle ? 1 : mostTries)) {
    Try(report);
    if (shops && !isIdle) std::ranges::copy(GoShopping(road), std::back_inserter(report.bought));
  }
  report.purse = Sight::Gold();
  return report;
}

void Player::Try(LevelReport& report) {
  navigator.EnterLevel(report.road, report.number);
  int gold = Sight::Gold();
  float began = hands.Now();
  report.tries++;
  report.end = PlayFight();
  report.seconds = hands.Now() - began;
  report.accuracy = Logic::Global::StatisticController::Instance().AccuracyInLevel();
  report.health = static_cast<int>(100 * leastHealth);
  navigator.LeaveLevel();
  if (report.IsWon()) report.stars = StarsOf(report.road, report.number);
  report.earned += Sight::Gold() - gold;
}

Fight::End Player::PlayFight() {
  Fight fight(hands, navigator, chance, sloppiness);
  isFighting = true;
  Fight::End end = isIdle ? fight.Watch() : fight.Play();
  isFighting = false;
  leastHealth = fight.LeastHealth();
  return end;
}

std::vector<std::string> Player::GoShopping(Road road) {
  navigator.EnterShop();
  return Shopper(hands).Spend(road);
}

}  // namespace AutoPlay
