#pragma once
#include "game/core/util/RefAs.h"
#include "game/meta/progression/event/GameEventLevelModel.h"
#include "game/meta/progression/event/GameEventLevelScenariosModel.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsLevelScenario.h"
#include "game/meta/progression/event/goods/GameEventArtifactsModel.h"
#include "game/meta/progression/event/goods/GameEventIngamePurchasesModel.h"
#include "game/meta/progression/event/goods/GameEventShopModel.h"
#include "game/meta/progression/event/presents/GameEventPresentsModel.h"
#include "game/modes/tankworld/models/framework/GameModesManager.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"

class Hashtable;

namespace Logic::Global::GameEvents {
class GameEventAnalytics;
class GameEventDecorationModel;

// Holds the models of the seasonal event for the whole run. Each is empty while there is no manager.
class GameEventsManager : public GameMode::GameModesManager {
 public:
  static inline Ref<GameEventsManager> instance;

  Ref<GameEventArtifactsModel> artifactsModel;
  Ref<GameEventPresentsModel> presentsModel;
  Ref<GameEventShopModel> shopModel;
  Ref<GameEventDecorationModel> decorationModel;
  FIELDS(GameEventsManager, GameModesManager, artifactsModel, presentsModel, shopModel, decorationModel)

  static Ref<GameEventModel> MainModel();
  static Ref<GameEventLevelModel> LevelsModel();
  static Ref<GameEventLevelScenariosModel> LevelsScenariosModel();
  static Ref<GameEventIngamePurchasesModel> IngamePurchasesModel();
  static Ref<GameEventArtifactsModel> ArtifacsModel() { return instance ? instance->artifactsModel : nullptr; }
  static Ref<GameEventPresentsModel> PresentsModel() { return instance ? instance->presentsModel : nullptr; }
  static Ref<GameEventShopModel> ShopModel() { return instance ? instance->shopModel : nullptr; }
  static Ref<GameEventDecorationModel> DecorationModel();
  static GameEventAnalytics& Analytics();
  // What the event's saved keys begin with, also before there is a manager.
  static const std::string& ModeName();

  static bool IsLevelHasDarkMode(int levelIndex);  // and its marker is to show it
  static bool IsEventCompleted();                  // the last level is won, and every present opened
  static bool CanShowPromo(bool /*isCheckInveractiveObject*/) { return false; }
  void OnPromoShowed(const Hashtable&) {}

  void OnCreated() override;
  void OnStart() override;

 protected:
  void InitializeModels() override;

 private:
  std::shared_ptr<GameEventAnalytics> analytics;
};

class ChristmasEventManager : public GameEventsManager {
  FIELDS(ChristmasEventManager, GameEventsManager)
};
}  // namespace Logic::Global::GameEvents
