#pragma once
#include "game/core/util/RefAs.h"
#include "game/meta/progression/event/GameEventArtifactsModel.h"
#include "game/meta/progression/event/GameEventIngamePurchasesModel.h"
#include "game/meta/progression/event/GameEventLevelModel.h"
#include "game/meta/progression/event/GameEventLevelScenariosModel.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventPresentsModel.h"
#include "game/meta/progression/event/GameEventShopModel.h"
#include "game/meta/progression/event/GameEventsLevelScenario.h"
#include "game/modes/tankworld/models/framework/GameModesManager.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"

namespace Logic::Global::GameEvents {
// Least form: holds the models of the event, and loads its progress.
class GameEventsManager : public GameMode::GameModesManager {
 public:
  static inline Ref<GameEventsManager> instance;

  Ref<GameEventPresentsModel> presentsModel;
  Ref<GameEventShopModel> shopModel;
  Ref<GameEventArtifactsModel> artifactsModel;
  FIELDS(GameEventsManager, GameModesManager, presentsModel, shopModel, artifactsModel)

  void OnCreated() override {
    if (instance) return Destroy(Ref<SceneObject>(object));
    instance = this;
    Scenes::Keep(object);
    InitializeModels();
  }

  static Ref<GameEventModel> MainModel() { return instance ? RefAs<GameEventModel>(instance->mainModel) : nullptr; }
  static Ref<GameEventArtifactsModel> ArtifactsModel() { return instance ? instance->artifactsModel : nullptr; }
  static Ref<GameEventLevelModel> LevelsModel() {
    return instance ? RefAs<GameEventLevelModel>(instance->levelsModel) : nullptr;
  }
  static Ref<GameEventLevelScenariosModel> LevelsScenariosModel() {
    return instance ? RefAs<GameEventLevelScenariosModel>(instance->levelsScenariosModel) : nullptr;
  }
  static Ref<GameEventIngamePurchasesModel> IngamePurchasesModel() {
    return instance ? RefAs<GameEventIngamePurchasesModel>(instance->ingamePurchasesModel) : nullptr;
  }
  static Ref<GameEventShopModel> ShopModel() { return instance ? instance->shopModel : nullptr; }
  // What the event's saved keys begin with, also before there is a manager.
  static const std::string& ModeName() {
    return (instance ? MainModel() : Content::Load<GameEventModel>("Model/ChristmasMainModel"))->modeName;
  }

  static bool IsLevelHasDarkMode(int levelIndex) {
    auto level = RefAs<GameEventsLevelScenario>(LevelsScenariosModel()->levelScenarios.at(levelIndex));
    return level && level->darkModeContainer.isDarkModeEnable;
  }
};
}  // namespace Logic::Global::GameEvents
