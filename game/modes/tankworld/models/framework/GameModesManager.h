#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global::GameMode {
class GameModeIngamePurchasesModel;
class GameModeLevelModel;
class GameModeLevelScenariosModel;
class GameModeModel;

// Holds the four records that make a mode beside the campaign.
class GameModesManager : public Component {
 public:
  Ref<GameModeModel> mainModel;
  Ref<GameModeIngamePurchasesModel> ingamePurchasesModel;
  Ref<GameModeLevelScenariosModel> levelsScenariosModel;
  Ref<GameModeLevelModel> levelsModel;
  FIELDS(GameModesManager, Component, mainModel, ingamePurchasesModel, levelsScenariosModel, levelsModel)

  void OnCreated() override { InitializeModels(); }

  // The highest level of the campaign that the map reaches: it says which enemies a mode may draw.
  static int GetMaxLevel();

 protected:
  virtual void InitializeModels();
};
}  // namespace Logic::Global::GameMode
