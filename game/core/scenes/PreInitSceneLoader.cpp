#include "game/core/scenes/PreInitSceneLoader.h"

#include "game/core/scenes/SceneIndex.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Tween.h"

void PreInitSceneLoader::OnCreated() { Scenes::Keep(object); }

void PreInitSceneLoader::OnStart() { StartRoutine(LoadGame()); }

Routine PreInitSceneLoader::LoadGame() {
  barImage->SetValue(0);
  co_await Seconds(0.15f);
  SceneLoad load = Scenes::Load(ToText(SceneIndex::InitScene), Scenes::Mode::Added);
  while (!load.IsDone()) {
    barImage->SetValue(load.Progress() * 0.4f);
    co_await NextFrame();
  }
  Scenes::Unload(ToText(SceneIndex::InitPreScene));

  MoveBarTo(0.85f, 1.5f);
  co_await Until([] { return IsActiveScene(SceneIndex::MainScene); });
  MoveBarTo(1, 0.5f);
  FadeTo(canvasGroup, 0, 0.7f).Clock(Clock::Real);
  co_await RealSeconds(1.25f);
  Destroy(object);
}

void PreInitSceneLoader::MoveBarTo(float share, float seconds) {
  TweenValue(barImage->Value(), share, seconds, [this](float value) { barImage->SetValue(value); }).Owner(this);
}
