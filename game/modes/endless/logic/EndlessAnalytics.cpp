/*
 * Gathers the state of the player and the level and sends it as two analytics events, one when a
 * run of the old endless mode ends and one when a mode is chosen. Nothing is kept between calls.
 * The managers are read at the moment of sending, so they must still exist and hold the run's
 * figures.
 */
#include "game/modes/endless/logic/EndlessAnalytics.h"

#include "game/data/progress/DataManager.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"

void EndlessAnalytics::OldEndlessModeLost(bool atGameEnd) {
  using enum ShopPanelDataType;
  // A pointer to a static function, called once for each equipment slot below.
  auto selected = &Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::GetCurrentItems;
  const auto& statistics = Logic::Global::StatisticController::Instance();
  GameMessages::SendAnalyticsEvent("Old_Endless_ended",
                                   {{"Subscription", IAPStoreManager::HasSubscription() ? 1 : 0},
                                    {"LevelProgress", EndlessAccessModule::instance->LevelProgress()},
                                    {"Money", statistics.coinsAmountInSubLevel},
                                    {"GameFinished", std::string(atGameEnd ? "True" : "False")},
                                    {"Killed", statistics.enemiesKilledInLevel},
                                    {"Weapon_index", selected(Weapons)},
                                    {"Tower_index", selected(Towers)},
                                    {"Special_index", selected(TowerSpecialSlot)},
                                    {"Shield_index", selected(Shields)},
                                    {"Pet_index", selected(Pets)}});
}

// LevelProgress is the last opened level here, whereas the event above asks the access module for
// it.
void EndlessAnalytics::EndlessModeSelected(ABEndlessModeTestType type) {
  GameMessages::SendAnalyticsEvent(
      "Endless_Selection",
      {{"ItemName", ToText(type)}, {"LevelProgress", Logic::Global::DataManager::instance->LastOpenedLevel}});
}
