#include "game/ui/level/views/GameStartDarkScreen.h"

#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/RawImage.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/input/Screen.h"

void GameStartDarkScreen::Initialize() {
  background->color = {0, 0, 0, 1};
  canvas = Get<Canvas>();
  canvas->mode = CanvasMode::Over;
  canvas->camera = Camera::Main();
  canvas->sortingLayer = WindowManager::DEFAULT_SORTING_LAYER_NAME;
  canvas->order = WindowManager::DEFAULT_SORTING_ORDER - 1;
  WindowManager::AnyOpening.Add(this, &Self::OnWindowOpening);
  WindowManager::AnyClosed.Add(this, &Self::OnWindowClosed);
}

void GameStartDarkScreen::Dispose() {
  WindowManager::AnyOpening.Remove(this, &Self::OnWindowOpening);
  WindowManager::AnyClosed.Remove(this, &Self::OnWindowClosed);
}

void GameStartDarkScreen::FadeOut() {
  FadeTo(background, 0, duration).Delay(fadeOutDelay).Ease(ease).Owner(this).OnEnd([this] { object.SetActive(false); });
}

void GameStartDarkScreen::ShowStill(RawImage& picture, LayerMask layers) {
  background->SetEnabled(false);
  picture.SetEnabled(true);
  picture.texture = std::make_shared<Texture>(Screen::width, Screen::height);

  Camera& camera = *Camera::Main();
  LayerMask usual = std::exchange(camera.layers, layers);
  // What a frame can do without for a moment, a still would lack for good. All of it is asked for first, to be made
  // side by side.
  for (auto patience : {Workshop::Patience::None, Workshop::Patience::Endless}) {
    Workshop::BeginFrame(patience);
    camera.DrawInto(*picture.texture);
  }
  camera.layers = usual;
}

// Windows are drawn through the camera, and so can only cover what is drawn that way too.
void GameStartDarkScreen::OnWindowOpening(UIWindowManager::IWindow&) { canvas->mode = CanvasMode::Camera; }

void GameStartDarkScreen::OnWindowClosed(UIWindowManager::IWindow&) {
  using Windows = WindowManager::Utility;
  if (!Windows::IsAnyWindowOpenedOrQueued() && !Windows::IsAnyWindowInMotion()) canvas->mode = CanvasMode::Over;
}
