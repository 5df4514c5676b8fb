/*
 * Carries a loading bar across the scene changes at start-up. OnStart launches one routine,
 * LoadGame, which first runs LoadManagers to bring in InitScene, then unloads InitPreScene, waits
 * for the bundle check and for MainScene to become active, and at last fades out and destroys its
 * own object. The bundle manager's two events only flip a flag that the routine polls.
 */
#include "game/core/scenes/SceneIndex.h"
#include "game/core/text/LocalizationManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/math/Random.h"
#include "runtime/object/Scene.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class SceneLoad;

// The progress bar that stands from the first picture until the main menu is there.
class PreInitSceneLoader : public Component {
 public:
  Ref<Slider> barImage;
  Ref<CanvasGroup> canvasGroup;
  FIELDS(PreInitSceneLoader, Component, barImage, canvasGroup)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  Routine LoadGame();
  Routine LoadManagers();
  void RaiseBarWith(const SceneLoad& load, float upTo);
  void MoveBarTo(float share, float seconds);
  void OnBundleCheckStarted() { isBundleChecking = true; }
  void OnBundleCheckEnded() { isBundleChecking = false; }

  Tween barTween;
  bool isBundleChecking = false;
};

// LoadGame goes on while scenes are unloaded and changed, so its object must outlive them.
void PreInitSceneLoader::OnCreated() { Scenes::Keep(object); }

void PreInitSceneLoader::OnEnabled() {
  AssetBundleManager::onPlayerBundleCheckingStarted.Add(this, &PreInitSceneLoader::OnBundleCheckStarted);
  AssetBundleManager::onPlayerBundleCheckingEnded.Add(this, &PreInitSceneLoader::OnBundleCheckEnded);
}

void PreInitSceneLoader::OnDisabled() {
  AssetBundleManager::onPlayerBundleCheckingStarted.Remove(this, &PreInitSceneLoader::OnBundleCheckStarted);
  AssetBundleManager::onPlayerBundleCheckingEnded.Remove(this, &PreInitSceneLoader::OnBundleCheckEnded);
}

void PreInitSceneLoader::OnStart() { StartRoutine(LoadGame()); }

Routine PreInitSceneLoader::LoadGame() {
  barImage->SetValue(0);
  co_await Seconds(0.15f);
  co_await LoadManagers();
  co_await NextFrame();
  Scenes::Unload(ToText(SceneIndex::InitPreScene));

  // The bar may already have crept a little past 0.8; the maximum keeps it from ever running
  // backwards here.
  MoveBarTo(std::max(barImage->Value(), 0.85f), 1.5f);
  // Passes at once when no check is running at this moment.
  co_await While([this] { return isBundleChecking; });
  MoveBarTo(1, 0.5f);
  co_await RealSeconds(0.5f);

  co_await Until([] { return IsActiveScene(SceneIndex::MainScene); });
  FadeTo(canvasGroup, 0, 0.7f).Clock(Clock::Real);
  Guarded("start", [] { LocalizationManager::RefreshContent(); });
  // Longer than the fade of 0.7 seconds, so the object goes only once the bar can't be seen.
  co_await RealSeconds(1.25f);
  Destroy(object);
}

// Reading the scene fills the first third of the bar; while the scene awakes, the bar only creeps.
Routine PreInitSceneLoader::LoadManagers() {
  SceneLoad load = Scenes::Load(ToText(SceneIndex::InitScene), Scenes::Mode::Added);
  bool isHeld = true;
  // While activation is held, progress of 0.9 is taken as the end of reading, and the scene awakes
  // only after the release below.
  load.HoldActivation(isHeld);
  while (!load.IsDone()) {
    if (load.Progress() < 0.9f) {
      RaiseBarWith(load, 0.4f);
    } else if (std::exchange(isHeld, false)) {
      // The exchange lets this branch run once; later frames fall through to the creeping.
      load.HoldActivation(false);
      RaiseBarWith(load, 0.6f);
    } else if (barImage->Value() <= 0.8f) {
      // Adds between a twentieth and a tenth of the bar per second, drawn anew each frame: from
      // 0.36 to 0.8 takes about 4.4 to 8.8 seconds.
      barImage->SetValue(barImage->Value() + Time::frame / Random::Shared().Range(10.0f, 20.0f));
    }
    co_await NextFrame();
  }
}

void PreInitSceneLoader::RaiseBarWith(const SceneLoad& load, float upTo) {
  // The limit tests where the bar stands, not where it goes: progress of 0.5 gives 0.2, and full
  // progress gives 0.4.
  if (barImage->Value() <= upTo) barImage->SetValue(std::max(barImage->Value(), load.Progress() / 2.5f));
}

void PreInitSceneLoader::MoveBarTo(float share, float seconds) {
  // Two tweens would both write the bar; the new one starts from wherever the old one left it.
  barTween.Kill();
  barTween =
      TweenValue(barImage->Value(), share, seconds, [this](float value) { barImage->SetValue(value); }).Owner(this);
}
