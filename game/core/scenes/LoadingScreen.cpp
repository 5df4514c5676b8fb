#include "game/core/scenes/LoadingScreen.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

void LoadingScreen::OnStart() {
  loadingBackground->alpha = 0;
  loadingGearsAndText->alpha = 0;
  object.SetActive(false);
}

void LoadingScreen::OnFrame() {
  float turn = 90 * Time::realFrame;
  for (const Ref<Transform>& gear : gears) gear->Turn(turn = -turn);
}

void LoadingScreen::LoadScene(const std::string& name, bool /*showAd*/) {
  if (isLoading) return;
  if (name != sceneName) oldSceneName = sceneName;
  ChangeTo(name);
}

void LoadingScreen::ReturnToLastScene(bool /*showAd*/) {
  if (isLoading) return;
  std::string last = std::exchange(oldSceneName, "");
  ChangeTo(last.empty() ? ToText(SceneIndex::MainScene) : last);
}

void LoadingScreen::ReturnFromShop(bool /*showAd*/) {
  if (!isLoading) ChangeTo(oldSceneName);
}

void LoadingScreen::OnLeaveBonusLevels() {
  if (oldSceneName == ToText(SceneIndex::LevelScene)) ForceSetLastSceneToReturn(SceneIndex::MapScene);
}

void LoadingScreen::ChangeTo(const std::string& name) {
  sceneName = name;
  isLoading = true;
  object.SetActive(true);
  Guarded("scene change", [] { EventManager::disableSlowmoAtSceneChange(); });
  PauseStack::Pause(object.Id());
  StartRoutine(ChangeScene(name));
}

// The game is paused, so all of this goes by real time. Whatever a listener does wrong, the next scene must be
// uncovered.
Routine LoadingScreen::ChangeScene(std::string name) {
  Guarded("scene change", [&] { SceneLoadingRequested(name); });
  co_await RealSeconds(0.2f);
  SoundsManager::ReleaseAllSounds();
  FadeTo(loadingBackground, 1, timeToFadeBackground).Clock(Clock::Real);
  co_await RealSeconds(timeToFadeBackground);

  SceneLoad load = Scenes::Load(name);
  Tween gearsAppear = FadeTo(loadingGearsAndText, 1, timeToFadeGearsAndText).Clock(Clock::Real);
  PauseStack::Pause(object.Id());  // the button that led here may have ended all pauses since
  co_await Until([&load] { return load.IsDone(); });
  sceneName = Scenes::Active().Name();  // still the old one when the new one cannot be read
  Guarded("scene change", [] { EventManager::sceneLoad(); });
  co_await gearsAppear.End();  // most scenes are there sooner
  FadeTo(loadingGearsAndText, 0, timeToFadeGearsAndText).Clock(Clock::Real);
  co_await RealSeconds(timeToFadeGearsAndText);

  PauseStack::TryUnpause(object.Id());
  FadeTo(loadingBackground, 0, timeToFadeBackground).Clock(Clock::Real);
  co_await RealSeconds(timeToFadeBackground);
  isLoading = false;
  object.SetActive(false);
  SaveLastScene();
  Guarded("scene change", [&] { SceneLoadedAndActivated(sceneName); });
}

namespace {
LoadingScreen::LastSceneData SceneOfNow() {
  InitController& choice = *InitController::instance;
  return {ActiveScene(), choice.currentMapLevel, choice.levelType == LevelType::Bonus};
}
}  // namespace

void LoadingScreen::SaveLastScene() { lastSceneData = SceneOfNow(); }
void LoadingScreen::MakeSceneSnapShot(const std::string& key) { SceneSnapshots[key] = SceneOfNow(); }

void LoadingScreen::AllowShowInter() {
  if (!Saved::Has("InterAllowed")) Saved::SetInt("InterAllowed", 1);
}
