#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "runtime/object/SceneObject.h"

// What the buttons of windows and displays lead to. Content binds them by name:
//   "onClick": [{ "operation": "OnButtonClickNexLevel" }]
class UIBase : public Component {
 public:
  void OnButtonClickPlay();  // the level that was opened last
  virtual void OnButtonClickRestart();
  virtual void OnButtonClickNexLevel();
  virtual void OnButtonClickMainMenu();
  virtual void OnButtonClickBackMapScene();        // to the scene that led here
  virtual void OnButtonClickUniversalExitLevel();  // the same, and the end of a bonus level
  virtual void OnButtonClickPause();

  FIELDS(UIBase, Component)
  OPERATIONS(Component, OnButtonClickPlay, OnButtonClickRestart, OnButtonClickNexLevel, OnButtonClickMainMenu,
             OnButtonClickBackMapScene, OnButtonClickUniversalExitLevel, OnButtonClickPause)

 protected:
  static void ClickSoundPlay();

 private:
  static void GoTo(SceneIndex scene);
  static void GoToLevel(int levelIndex);
  static void ReturnToPreviousScene();
};
