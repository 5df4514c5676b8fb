#include <filesystem>

#include "game/services/consent/TovPlugin.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/object/Component.h"
#include "runtime/object/Scene.h"

// For trying the consent flow outside the game: runs it, and goes on to a scene.
class InitSceneManager : public Component {
 public:
  std::string nextSceneName = "Menu Scene Demo";
  FIELDS(InitSceneManager, Component, nextSceneName)

  void OnStart() override;
};

void InitSceneManager::OnStart() {
  TovPlug::TovPlugin::InitConsentFlowOnFirstLaunch([scene = nextSceneName] {
    if (!std::filesystem::is_regular_file(Content::FileOf("Scenes", scene + ".json")))
      return Log::Error("Scene '" + scene + "' is missing from Build Settings.");
    Scenes::Load(scene);
  });
}
