#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class CanvasGroup;
class SceneLoad;
class Slider;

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
