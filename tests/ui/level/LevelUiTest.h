#pragma once
#include <gtest/gtest.h>

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "runtime/canvas/Button.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

// Day 1 without a fight: only what the player sees of it.
class LevelUiTest : public testing::Test {
 protected:
  using DataManager = Logic::Global::DataManager;
  using StatisticController = Logic::Global::StatisticController;
  using UIMainLevel = UICanvas::Window::UIMainLevel;

  void SetUp() override {
    TearDown();  // of whatever other tests have left
    Saved::Open(folder.path);
    Scenes::LoadNow("InitScene");
    Wait(0.1f);
    InitController::instance->StopRoutines();
    EnterLevel();
  }
  void TearDown() override {
    Scenes::MakeEmpty("Test");
    for (const Ref<Component>& kept : FindAll<Component>()) Destroy(Ref<SceneObject>(kept->transform.Root().object));
    Wait(0.1f);
    PauseStack::ForceRestoreAndUnpause();
  }

  void EnterLevel() {
    LoadingScreen::SceneLoadingRequested("LevelScene");
    Scenes::MakeEmpty("LevelScene");
    SceneObject& camera = SceneObject::Create("Camera");
    camera.SetTag("MainCamera");
    camera.Add<Camera>();
    SceneObject::Create("Gameplay").Add<InfoGameplayController>();
    SceneObject& level = SceneObject::Create("Level");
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

  static void Wait(float seconds) {
    for (int i = 0; i < seconds * 60; i++) Loop::Frame(1 / 60.0f);
  }
  static void Click(const std::string& button) { SceneObject::Find(button)->Get<Button>()->Click(); }
  static std::string Window() {
    Ref<AWindowBase> top = WindowManager::TopmostWindow();
    return top ? top->GetType().name.substr(top->GetType().name.rfind('.') + 1) : "";
  }
  static StatisticController& Statistics() { return StatisticController::Instance(); }
  static int Money() { return DataManager::instance->GetPlayerMoney(); }

  Ref<UIMainLevel> display;
  Ref<LevelData> data;

 private:
  TemporaryFolder folder;
};
