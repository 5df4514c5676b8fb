/*
 * Sets up the single event manager, initializes its models and answers questions about the event
 * through static methods. OnCreated has to run first, because those methods go through instance.
 * The model getters here return null until it is set, while Analytics and the level checks need it
 * to be there.
 */
#include "game/meta/progression/event/GameEventsManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/meta/progression/event/GameEventAnalytics.h"
#include "game/meta/progression/event/goods/GameEventDecorationModel.h"

namespace Logic::Global::GameEvents {
void GameEventsManager::OnCreated() {
  // A later manager destroys its own object and leaves before it touches instance, so the first
  // one stays in charge.
  if (instance) return Destroy(Ref<SceneObject>(object));
  instance = this;
  Scenes::Keep(object);
  // Called for its side effect: it creates the analytics object. It reads instance, so it cannot
  // move above the assignment.
  Analytics();
  GameModesManager::OnCreated();
}

void GameEventsManager::InitializeModels() {
  GameModesManager::InitializeModels();
  MainModel()->Initialize();
  decorationModel->Initialize();
  IngamePurchasesModel()->Initialize();
  presentsModel->Initialize();
}

void GameEventsManager::OnStart() {
  EventManager::AddListener(GameEventType::ON_GAME_EVENT_PROMO_SHOWED, this, &GameEventsManager::OnPromoShowed);
}

Ref<GameEventModel> GameEventsManager::MainModel() {
  return instance ? RefAs<GameEventModel>(instance->mainModel) : nullptr;
}

Ref<GameEventLevelModel> GameEventsManager::LevelsModel() {
  return instance ? RefAs<GameEventLevelModel>(instance->levelsModel) : nullptr;
}

Ref<GameEventLevelScenariosModel> GameEventsManager::LevelsScenariosModel() {
  return instance ? RefAs<GameEventLevelScenariosModel>(instance->levelsScenariosModel) : nullptr;
}

Ref<GameEventIngamePurchasesModel> GameEventsManager::IngamePurchasesModel() {
  return instance ? RefAs<GameEventIngamePurchasesModel>(instance->ingamePurchasesModel) : nullptr;
}

Ref<GameEventDecorationModel> GameEventsManager::DecorationModel() {
  return instance ? instance->decorationModel : nullptr;
}

GameEventAnalytics& GameEventsManager::Analytics() {
  if (!instance->analytics) instance->analytics = std::make_shared<GameEventAnalytics>();
  return *instance->analytics;
}

const std::string& GameEventsManager::ModeName() {
  return (instance ? MainModel() : Content::Load<GameEventModel>("Model/ChristmasMainModel"))->modeName;
}

bool GameEventsManager::IsLevelHasDarkMode(int levelIndex) {
  // The cast yields null for a scenario of another class, which then counts as a level without
  // dark mode. An enabled dark mode whose marker is off gives false too.
  auto level = RefAs<GameEventsLevelScenario>(LevelsScenariosModel()->levelScenarios.at(levelIndex));
  return level && level->darkModeContainer.isDarkModeEnable && level->darkModeContainer.isDarkModeMarkerEnable;
}

bool GameEventsManager::IsEventCompleted() {
  // Levels count from 0, so with 30 levels the statistics of level 29 are asked for. A single 0
  // among the present flags means that one is still closed, and an empty list of flags passes as
  // all opened.
  return LevelsModel()->GetLevelStatistics(LevelsScenariosModel()->AmountLevels() - 1) > 0 &&
         std::ranges::count(PresentsModel()->GetAllPresentsIsOpenedData(), 0) == 0;
}
}  // namespace Logic::Global::GameEvents
