#pragma once
#include <gtest/gtest.h>

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/storage/Saved.h"
#include "tests/WholeGameFrame.h"
#include "tests/storage/TemporaryFolder.h"

// The managers of the whole run over an empty main scene, for windows to open there. Nothing is saved yet.
class UiTest : public testing::Test {
 protected:
  void SetUp() override {
    Clear();  // of whatever other tests have left
    Saved::Open(saved.path);
    Saved::SetInt("FirstGameEnter", 1);     // or the menu leads on into the first level
    Saved::SetInt("FirstOpenPrefsKey", 0);  // or it brings up the free gold
    Scenes::LoadNow("InitScene");
    Wait(0.1f);
    InitController::instance->StopRoutines();
    Scenes::MakeEmpty("MainScene");
  }
  void TearDown() override { Clear(); }

  static void Wait(float seconds) {
    for (int i = 0; i < seconds * 60; i++) WholeGameFrame(1 / 60.0f);
  }
  static void Click(const std::string& button) { SceneObject::FindInScenes(button)->Get<Button>()->Click(); }
  // The topmost, by the name of its template.
  static std::string Window() {
    Ref<AWindowBase> top = WindowManager::Utility::TopmostWindow();
    if (top && top->Handler() == WindowHandler::OverlayShopButton) {  // it only rides on another
      for (const Ref<AWindowBase>& window : WindowManager::Utility::ActiveModalWindows())
        if (window->Handler() != WindowHandler::OverlayShopButton) top = window;
    }
    return top ? top->Name().substr(0, top->Name().find("(Clone)")) : "";
  }

 private:
  static void Clear() {
    Scenes::MakeEmpty("Test");
    for (const Ref<Component>& kept : FindAll<Component>()) Destroy(Ref<SceneObject>(kept->transform.Root().object));
    Wait(0.1f);
    PauseStack::ForceRestoreAndUnpause();
  }
  TemporaryFolder saved;
};
