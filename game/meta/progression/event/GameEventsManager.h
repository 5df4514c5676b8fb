#pragma once
#include "game/core/util/Singleton.h"
#include "game/meta/progression/event/GameEventIngamePurchasesModel.h"
#include "game/meta/progression/event/GameEventLevelScenariosModel.h"
#include "game/meta/progression/event/GameEventModel.h"

namespace Logic::Global::GameEvents {
// Least form: holds three models of the event.
class GameEventsManager : public Singleton<GameEventsManager> {
 public:
  Ref<GameEventModel> mainModel;
  Ref<GameEventLevelScenariosModel> levelsScenariosModel;
  Ref<GameEventIngamePurchasesModel> ingamePurchasesModel;
  FIELDS(GameEventsManager, Singleton, mainModel, levelsScenariosModel, ingamePurchasesModel)

  static Ref<GameEventIngamePurchasesModel> IngamePurchasesModel() {
    return instance ? instance->ingamePurchasesModel : nullptr;
  }
  static Ref<GameEventModel> MainModel() { return instance ? instance->mainModel : nullptr; }
  static Ref<GameEventLevelScenariosModel> LevelsScenariosModel() {
    return instance ? instance->levelsScenariosModel : nullptr;
  }
};
}  // namespace Logic::Global::GameEvents
