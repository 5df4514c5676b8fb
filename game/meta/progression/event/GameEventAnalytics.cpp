/*
 * Builds and sends the event's analytics: one message when a level ends, one when a present is
 * opened. OnGameEnded passes on only games played in the event's scene. The message for a level
 * draws on the running level statistics, the current items and the stored stars, so it has to go
 * out before these change.
 */
#include "game/meta/progression/event/GameEventAnalytics.h"

#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/updates/LevelUpdateModule.h"

namespace Logic::Global::GameEvents {
void GameEventAnalytics::OnGameEnded(bool isWin) {
  // Without a main model, or in another scene, nothing is sent.
  Ref<GameEventModel> event = GameEventsManager::MainModel();
  if (event && IsActiveScene(event->gameScene)) SendEndGameAnalytics(isWin);
}

// This comes before the win is recorded: the stars are those of former games.
void GameEventAnalytics::SendEndGameAnalytics(bool isWin) {
  using Metrics = Additional::Modules::DodIrAreZezuzuvirIrarar;
  StatisticController& statistics = StatisticController::Instance();
  int level = InitController::instance->GetLevelIndex();
  // A win is the first if the level has no stars yet. A loss sets this too, so First_complete has
  // to be read together with Level_result.
  bool isFirst = !isWin || GameEventsManager::LevelsModel()->GetLevelStatistics(level) == 0;
  // A loss goes out under the same event name, with Level_result 0. The braces turn each bool into
  // 0 or 1, and Artifacts_wasted is sent as text, unlike Killed_value.
  GameMessages::SendAnalyticsEvent(GameEventsManager::ModeName() + "Level_complete",
                                   {{"Level_index", level},
                                    {"Level_result", int{isWin}},
                                    {"Weapon_index", Metrics::GetCurrentItems(ShopPanelDataType::Weapons)},
                                    {"Tower_index", Metrics::GetCurrentItems(ShopPanelDataType::Towers)},
                                    {"Special_index", Metrics::GetCurrentItems(ShopPanelDataType::TowerSpecialSlot)},
                                    {"Shield_index", Metrics::GetCurrentItems(ShopPanelDataType::Shields)},
                                    {"Subscription", int{IAPStoreManager::HasSubscription()}},
                                    {"Killed_value", statistics.enemiesKilledInLevel},
                                    {"Lost_cause", std::string(ToText(statistics.LostCause()))},
                                    {"Artifacts_wasted", std::to_string(statistics.numberGameContinuations)},
                                    {"Money_earned", Metrics::NormalizeMoney(statistics.CoinsValueInLevel())},
                                    {"Wasted_time_sec", Metrics::NormalizeMoney(statistics.amountWastedTimeInLevel)},
                                    {"LevelUpdate", LevelUpdateModule::GetCurrentUpdateVersion()},
                                    {"First_complete", int{isFirst}},
                                    {"Stars_value", GameEventLevelModel::MostStars},
                                    {"Accuracy_value", statistics.AccuracyInLevel()},
                                    {"Projectile_spent", statistics.numberOfShellsInLevel},
                                    {"Skills_spent", statistics.numberOfSkillsInLevel}});
}

void GameEventAnalytics::OnPresentOpened(int presentId) {
  // campaign_progress is the plain stored index, while event_progress goes one higher once the
  // last level is won: 10 instead of 9 with ten levels. EventButtonsAnalytic sends the same two
  // names from the same sources.
  GameMessages::SendAnalyticsEvent(GameEventsManager::ModeName() + "Present_opened",
                                   {{"present_id", presentId},
                                    {"campaign_progress", DataManager::instance->LastOpenedLevel},
                                    {"event_progress", GameEventsManager::LevelsModel()->GetCorrectLastLevel()}});
}
}  // namespace Logic::Global::GameEvents
