/*
 * Counts the levels of a block whose saved statistic is above zero; block 2 covers levels 6 to 8.
 */
#include "game/monetisation/bonusitems/BonusBlock.h"

#include "game/data/progress/DataManager.h"

int BonusBlock::CountWon(int block) {
  int won = 0;
  for (int i = 0; i < levels; i++)
    won += Logic::Global::DataManager::instance->GetBonusLevelStatistics(block * levels + i) > 0;
  return won;
}
