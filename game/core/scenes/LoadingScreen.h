#pragma once
#include <unordered_map>

#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/Singleton.h"

class CanvasGroup;

// Covers the screen while one scene gives way to another:
//   LoadingScreen::instance->LoadScene("MapScene", false);
// While a change runs, the game is paused and further requests are dropped.
class LoadingScreen : public Singleton<LoadingScreen> {
 public:
  struct LastSceneData {
    SceneIndex sceneName = SceneIndex::MainScene;
    int levelIndex = 0;
    bool bonusLevel = false;
  };

  static inline Event<const std::string&> SceneLoadingRequested;    // with the scene's name
  static inline Event<const std::string&> SceneLoadedAndActivated;  // it is there to be seen

  Ref<CanvasGroup> loadingBackground, loadingGearsAndText;
  std::vector<Ref<Transform>> gears;
  float timeToFadeBackground = 0.2f;
  float timeToFadeGearsAndText = 1;
  FIELDS(LoadingScreen, Singleton, loadingBackground, loadingGearsAndText, gears, timeToFadeBackground,
         timeToFadeGearsAndText)

  bool IsLoading() const { return isLoading; }
  const std::string& SceneName() const { return sceneName; }        // the one asked for last
  const std::string& OldSceneName() const { return oldSceneName; }  // the one to return to
  float GetDelayToShowSceneTime() const { return timeToFadeGearsAndText; }

  void LoadScene(const std::string& name, bool showAd);
  void ReturnToLastScene(bool showAd);
  void ReturnFromShop(bool showAd);
  void ForceSetLastSceneToReturn(SceneIndex scene) { oldSceneName = ToText(scene); }
  void OnLeaveBonusLevels();
  void OnLeaveSecretLevels() { ForceSetLastSceneToReturn(SceneIndex::PuzzleScene); }

  // The scene that was entered last, and the level chosen then: the map opens at its island.
  const LastSceneData& GetLastSceneData() const { return lastSceneData; }
  void SaveLastScene();
  void MakeSceneSnapShot(const std::string& key);
  std::unordered_map<std::string, LastSceneData> SceneSnapshots;

  // From the first level on, adverts may come between scenes.
  void AllowShowInter();

  void OnStart() override;
  void OnFrame() override;

 private:
  void ChangeTo(const std::string& name);
  Routine ChangeScene(std::string name);

  std::string oldSceneName;
  std::string sceneName = ToText(SceneIndex::MainScene);
  bool isLoading = false;
  LastSceneData lastSceneData;
};
