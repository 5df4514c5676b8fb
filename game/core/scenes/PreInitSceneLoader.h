#pragma once
#include "runtime/object/SceneObject.h"

class CanvasGroup;
class Slider;

// The progress bar that stands from the first picture until the main menu is there.
class PreInitSceneLoader : public Component {
 public:
  Ref<Slider> barImage;
  Ref<CanvasGroup> canvasGroup;
  FIELDS(PreInitSceneLoader, Component, barImage, canvasGroup)

  void OnCreated() override;
  void OnStart() override;

 private:
  Routine LoadGame();
  void MoveBarTo(float share, float seconds);
};
