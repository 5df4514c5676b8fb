#pragma once
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Canvas;
class Image;
class RawImage;
namespace UIWindowManager {
class IWindow;
}

// Hides a level while it is being set up, and fades when play begins. It lies over all but windows.
class GameStartDarkScreen : public Component {
 public:
  Ref<Image> background;
  float fadeOutDelay = 0.5f, duration = 0.5f;
  Ease ease = Ease::Linear;
  FIELDS(GameStartDarkScreen, Component, background, fadeOutDelay, duration, ease)

  virtual void Initialize();
  virtual void Dispose();
  virtual void FadeOut();

 protected:
  // In place of black: what the camera now sees of these layers.
  void ShowStill(RawImage& picture, LayerMask layers);

  Ref<Canvas> canvas;

 private:
  void OnWindowOpening(UIWindowManager::IWindow&);
  void OnWindowClosed(UIWindowManager::IWindow&);
};
