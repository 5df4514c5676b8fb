#pragma once
#include "runtime/object/Component.h"

// For trying the consent flow outside the game: runs it, and goes on to a scene.
class InitSceneManager : public Component {
 public:
  std::string nextSceneName = "Menu Scene Demo";
  FIELDS(InitSceneManager, Component, nextSceneName)

  void OnStart() override;
};
