/*
 * Base for tests that need a level's display without a battle. SetUp runs UiTest's own first, and
 * EnterLevel then builds the scene by hand: camera, gameplay object and an inactive level object,
 * tied together through InfoGameplayController. The level display is made last, when the objects
 * it may look for are there. Derived fixtures work through the display and change the statistics
 * and the player's money, which are shared singletons.
 */
#pragma once
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "tests/ui/UiTest.h"

// Day 1 without a fight: only what the player sees of it.
class LevelUiTest : public UiTest {
 protected:
  using DataManager = Logic::Global::DataManager;
  using StatisticController = Logic::Global::StatisticController;
  using UIMainLevel = UICanvas::Window::UIMainLevel;

  void SetUp() override {
    UiTest::SetUp();
    EnterLevel();
  }

  void EnterLevel() {
    LoadingScreen::SceneLoadingRequested("LevelScene");
    Scenes::MakeEmpty("LevelScene");
    SceneObject& camera = SceneObject::Create("Camera");
    camera.SetTag("MainCamera");
    camera.Add<Camera>();
    SceneObject::Create("Gameplay").Add<InfoGameplayController>();
    SceneObject& level = SceneObject::Create("Level");
    // Switched off before LevelLogic is added and not switched on here: the logic is there to be
    // found and to carry currentLevelData.
    level.SetActive(false);
    data = new LevelData;
    Content::Adopt(*data, "LevelData/Quiet");
    Ref<Logic::Global::LevelLogic> logic = level.Add<Logic::Global::LevelLogic>();
    logic->currentLevelData = data;
    InfoGameplayController::instance->levelLogic = logic;
    display = Copy(Content::LoadTemplate("UI/Level/Display"))->Get<UIMainLevel>();
    display->InitProgressBar(3);
    Statistics().ResetStatisticLevel();
    Wait(0.1f);
  }

  static StatisticController& Statistics() { return StatisticController::Instance(); }
  static int Money() { return DataManager::instance->GetPlayerMoney(); }

  Ref<UIMainLevel> display;
  Ref<LevelData> data;
};
