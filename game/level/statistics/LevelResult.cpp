/*
 * Keeps one saved record of what a win still has to bring, and settles it piece by piece. OweLevel
 * works the record out from the level's counters, Recorded and Paid write it back with less in it,
 * and GiveRest hands out whatever remains. All of them share a single key, so a new record
 * replaces the one before, and a record with nothing left in it is removed.
 */
#include "game/level/statistics/LevelResult.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/WinStarsManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/level/windows/ending/LevelChest.h"
#include "runtime/Log.h"
#include "runtime/storage/Json.h"
#include "runtime/storage/Saved.h"

using Logic::Global::DataManager;
using Logic::Global::StatisticController;
using Model::CurrencyType;

namespace {
constexpr char owedWinKey[] = "OwedWin";

// Without a saved record this gives the default one, whose stars, gold and jewels are all 0, so
// callers need no case of their own for it.
LevelResult Owed() {
  LevelResult owed;
  if (Saved::Has(owedWinKey)) Guarded(owedWinKey, [&] { owed = FromJson<LevelResult>(Saved::GetText(owedWinKey)); });
  return owed;
}

// Null outside a running level; AddReward and GoldForStars then leave out what depends on the
// level's data.
Ref<LevelData> DataOfThisLevel() {
  Ref logic = InfoGameplayController::instance ? InfoGameplayController::instance->levelLogic : nullptr;
  return logic ? logic->currentLevelData : nullptr;
}

// An event's scenario fixes its stars in advance; elsewhere they follow from the accuracy, so the
// shot counters must not have been reset yet.
int StarsOfThisLevel(const LevelResult& won) {
  using Logic::Global::GameEvents::GameEventsManager;
  if (won.road == LevelType::Event)
    return GameEventsManager::LevelsScenariosModel()->GetLevelScenario(won.level)->AmountStarsForWin();
  return WinStarsManager::Instance().StarsFor(StatisticController::Instance().AccuracyInLevel());
}

// The reward comes on top of the gold for the stars, and only while the level has no saved result.
// It must therefore be worked out before the win is recorded.
void AddReward(LevelResult& won) {
  auto* bonus = dynamic_cast<BonusLevelData*>(DataOfThisLevel().Get());
  if (!bonus || DataManager::instance->GetBonusLevelStatistics(won.level) > 0) return;
  (bonus->levelRewardCurrency == CurrencyType::Gold ? won.gold : won.jewels) += bonus->levelRewardSumm;
}

// The secret levels' progress is a file of its own: a kill may have come when that was written, and this was not.
void RecordSecret(int index) {
  SecretLevelManager& progress = SecretLevelManager::Instance();
  if (progress.SlotsContainer().indexSecretLevel == index) progress.SecretLevelComplete();
}

// OweLevel saves no result for the roads that fall to the default branch, so one can only come
// from another caller of Owe.
void Record(const LevelResult& won) {
  switch (won.road) {
    case LevelType::Simpl: DataManager::instance->LevelCompleted(won.level, won.stars); break;
    case LevelType::Bonus: DataManager::instance->BonusLevelCompleted(won.level, won.stars); break;
    case LevelType::Secret: RecordSecret(won.level); break;
    case LevelType::Event:
      Logic::Global::GameEvents::GameEventsManager::LevelsModel()->LevelCompleted(won.level, won.stars);
      break;
    default: Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel()->LevelCompleted(won.level, won.stars);
  }
}
}  // namespace

// Removing an empty result keeps a rule that LoseLevel relies on: if the key exists, something is
// still due.
void LevelResult::Owe() const {
  if (stars > 0 || gold > 0 || jewels > 0)
    Saved::SetText(owedWinKey, ToJson(*this));
  else
    Forget();
}

void LevelResult::OweLevel() {
  const InitController& game = *InitController::instance;
  StatisticController& counters = StatisticController::Instance();
  LevelResult won{.road = game.levelType, .level = game.GetLevelIndex()};
  // Has to be asked before the win is recorded, as it looks for a level without a saved result.
  bool isFirst = DataManager::instance->GetLevelStatistics(won.level) == 0;
  switch (won.road) {
    case LevelType::Secret:
      won.level = SecretLevelManager::Instance().SlotsContainer().indexSecretLevel;
      won.stars = 3;
      // None of this gold has been saved during the level, so doubling applies to the whole sum:
      // 120 earned become 240.
      won.gold = counters.earnedGoldInSecretLevel * (DataManager::instance->MoneyDoublingActive() ? 2 : 1);
      break;
    case LevelType::Simpl:
    case LevelType::Bonus:
    case LevelType::Event:
      won.stars = StarsOfThisLevel(won);
      won.gold = GoldDue(won.stars, counters.CoinsValueInLevel(), isFirst);
      if (won.road == LevelType::Bonus) AddReward(won);
      break;
    default: return;  // nothing is won there
  }
  won.Owe();
  if (won.road == LevelType::Simpl && isFirst) UICanvas::Window::LevelChest::Owe(won.level);
}

// A chest is taken back only if this win is still owed and the level has no saved result; a chest
// from an earlier, recorded win stays. The key must be looked up before Forget removes it.
void LevelResult::LoseLevel() {
  int level = InitController::instance->GetLevelIndex();
  bool wasChestOfWin = Saved::Has(owedWinKey) && DataManager::instance->GetLevelStatistics(level) == 0;
  if (wasChestOfWin) UICanvas::Window::LevelChest::Forget(level);
  Forget();
}

void LevelResult::Forget() { Saved::Remove(owedWinKey); }

// The new record holds gold alone. Its 0 stars keep GiveRest from recording the win a second time,
// and a goldLeft of 0 removes the key.
void LevelResult::Recorded(int goldLeft) { LevelResult{.gold = goldLeft}.Owe(); }

// The stars stay in the record, so a win that has been paid but not yet recorded can still be
// recorded by GiveRest.
void LevelResult::Paid() {
  LevelResult left = Owed();
  left.gold = left.jewels = 0;
  left.Owe();
}

void LevelResult::GiveRest() {
  LevelResult rest = Owed();
  // Removed before anything is given, so that a second call finds nothing and cannot pay twice.
  Forget();
  if (rest.gold > 0) DataManager::instance->AddMoney(rest.gold, true);
  if (rest.jewels > 0) GameCurrencyManager::Instance().AddCurrency(CurrencyType::Jewel, rest.jewels);
  if (rest.stars > 0) Record(rest);
}

// With 3 stars, 80 gold in the level bring 3 * 10 = 30, and 200 bring 3 * 200 * 15 / 100 = 90. If
// the first win promises 400, the reward rises to 400 - 200 = 200, since the other 200 were earned
// in the level itself.
int LevelResult::GoldForStars(int stars, int levelGold, bool isFirstWin) {
  int reward = levelGold < 100 ? stars * 10 : stars * levelGold * 15 / 100;
  Ref<LevelData> data = isFirstWin ? DataOfThisLevel() : nullptr;
  return data && data->MinGoldForLevel.IsEnabled() ? std::max(reward, data->MinGoldForLevel.Value() - levelGold)
                                                   : reward;
}

// The level's own gold was saved as it was earned, so doubling adds it only once more but the
// reward twice. With 200 in the level and a reward of 90 that is 200 + 180 = 380, which makes 580
// in all, twice 290.
int LevelResult::GoldDue(int stars, int levelGold, bool isFirstWin) {
  int reward = GoldForStars(stars, levelGold, isFirstWin);
  return DataManager::instance->MoneyDoublingActive() ? levelGold + 2 * reward : reward;
}
