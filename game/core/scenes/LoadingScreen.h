#pragma once
#include <unordered_map>

#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/Singleton.h"

class CanvasGroup;
class Image;
class Text;
class Tween;

// Covers the screen while one scene gives way to another:
//   LoadingScreen::instance->LoadScene("MapScene", false);
// While a change runs, the game is paused and further requests are dropped. An empty name means the main menu;
// an unknown one is an error, and the game goes on where it was.
class LoadingScreen : public Singleton<LoadingScreen> {
 public:
  struct LastSceneData {
    SceneIndex sceneName = SceneIndex::MainScene;
    int levelIndex = 0;
    bool bonusLevel = false;
    std::string ToString() const;
  };

  static constexpr const char* InterPlayerPref = "InterAllowed";

  static inline Event<const std::string&> SceneLoadingRequested;    // with the scene's name
  static inline Event<const std::string&> SceneLoadedAndActivated;  // it is there to be seen

  Ref<CanvasGroup> loadingBackground;
  std::vector<Ref<Image>> loadingGears;
  float gearMargin = 0;  // by so much the picture of a gear is wider than the circle on which its teeth meet
  Ref<Text> loadingText;
  float timeToFadeBackground = 0.2f;
  float timeToFadeGearsAndText = 1;
  FIELDS(LoadingScreen, Singleton, loadingBackground, loadingGears, gearMargin, loadingText, timeToFadeBackground,
         timeToFadeGearsAndText)

  int InstanceId() const { return object.Id(); }  // under which it pauses
  bool IsLoading() const { return isLoading; }
  const std::string& SceneName() const { return sceneName; }        // the one asked for last
  const std::string& OldSceneName() const { return oldSceneName; }  // the one to return to
  float GetDelayToShowSceneTime() const { return timeToFadeGearsAndText; }

  void LoadScene(const std::string& name, bool withAd);
  void ReturnToLastScene(bool withAd);
  void ReturnFromShop(bool withAd);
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
  // The advert that a change asked for is over, or none came.
  void InterAdProceeded() { adWorking = false; }

  void OnStart() override;
  void OnFrame() override;

 private:
  void OnSceneLoaded(const std::string& name);
  std::string SceneToReturnTo() const;
  bool SaveWhenLeavingShop() const;  // true when it was the smart save that much spending earns
  void ChangeTo(const std::string& name, bool withAd);
  void HoldPause() const;
  Routine ChangeScene();
  Routine LeaveOldScene();
  Routine LoadBehindCover();
  bool IsAdvertDue() const;
  Routine ShowAdvert();
  Routine FadeBackground(float alpha);
  Tween FadeGearsAndText(float alpha);

  std::string oldSceneName;
  std::string sceneName = ToText(SceneIndex::MainScene);
  bool isLoading = false;
  bool showAd = false;
  bool adWorking = false;
  LastSceneData lastSceneData;
};
