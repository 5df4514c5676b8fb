#include "game/services/consent/demo/InitSceneManager.h"

#include <filesystem>

#include "game/services/consent/TovPlugin.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"

void InitSceneManager::OnStart() {
  TovPlug::TovPlugin::InitConsentFlowOnFirstLaunch([scene = nextSceneName] {
    if (!std::filesystem::is_regular_file(Content::FileOf("Scenes", scene + ".json")))
      return Log::Error("Scene '" + scene + "' is missing from Build Settings.");
    Scenes::Load(scene);
  });
}
