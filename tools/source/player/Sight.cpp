/*
 * Answers what a person could see: which scene and window are up, where an object lies on the
 * screen, and whether a finger would reach it. Objects are found by name or by path, and ButtonOn
 * adds the test of CanTouch, which in turn relies on PixelOf. Nothing is remembered between calls.
 */
#include "tools/source/player/Sight.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"

namespace AutoPlay::Sight {

// Compares from the end upwards: for "Menu/Tank" the object must be called Tank and its parent
// Menu. The path may begin anywhere in the tree. Where the last part does not fit, the whole path
// is tried as one name, since a name may itself hold a slash.
bool StandsAt(const SceneObject& object, std::string_view path) {
  size_t slash = path.rfind('/');
  if (!IsCalled(object, slash == std::string_view::npos ? path : path.substr(slash + 1))) return IsCalled(object, path);
  if (slash == std::string_view::npos) return true;
  return object.transform.Parent() && StandsAt(object.transform.Parent()->object, path.substr(0, slash));
}

bool IsScene(std::string_view name) { return Scenes::Active().Name() == name; }

// Before the loading screen exists the game is still starting, which counts as loading.
bool IsLoading() { return !LoadingScreen::instance || LoadingScreen::instance->IsLoading(); }

int Gold() { return Logic::Global::DataManager::instance->GetPlayerMoney(); }

Ref<SceneObject> Find(std::string_view path) {
  for (const Ref<Transform>& each : FindAll<Transform>())
    if (StandsAt(each->object, path)) return each->object;
  return nullptr;
}

// Passes over buttons that can't be touched, where Find would give the first match regardless.
Ref<SceneObject> ButtonOn(const SceneObject& top, std::string_view name) {
  for (const Ref<Button>& button : top.GetAllBelow<Button>())
    if (IsCalled(button->object, name) && CanTouch(button->object)) return button->object;
  return nullptr;
}

Ref<SceneObject> Window() {
  std::vector<Ref<AWindowBase>> windows = WindowManager::Utility::ActiveModalWindows();
  std::erase_if(windows,
                [](const auto& window) { return IsCalled(window->object, "RateStickman"); });  // he only looks in
  if (windows.empty()) return nullptr;
  return windows.back()->object;
}

bool IsCalled(const SceneObject& object, std::string_view name) {
  std::string_view own = object.Name();
  // "Barrel" fits "Barrel" and "Barrel(Clone)", but not "Barrel2".
  return own.starts_with(name) && (own.size() == name.size() || own.substr(name.size()) == "(Clone)");
}

Vector2 Pixel(float shareFromLeft, float shareFromBelow) {
  return {shareFromLeft * static_cast<float>(Screen::width), shareFromBelow * static_cast<float>(Screen::height)};
}

Vector2 PixelOf(SceneObject& object) {
  Ref<Canvas> canvas = Canvas::Of(object.transform);
  auto* rect = dynamic_cast<RectTransform*>(&object.transform);
  if (!canvas || !rect) return Camera::Main()->WorldToScreen(object.transform.Position());
  // Brings the layout up to date before the corners are read.
  Canvas::UpdateAll();
  std::array<Vector3, 4> corners = rect->Corners();
  // The midpoint of two opposite corners is the centre, wherever the pivot lies.
  return canvas->WorldToPixel((corners[0] + corners[2]) * 0.5f);
}

bool CanTouch(Ref<SceneObject> element) {
  if (!element || !element->IsActive() || !Touchables::enabled) return false;
  if (Ref<Button> button = element->Get<Button>(); button && !button->IsInteractable()) return false;
  Vector2 pixel = PixelOf(*element);
  if (!Rect::Between({}, Pixel(1, 1)).Contains(pixel)) return false;
  std::vector<Ref<Graphic>> hits = Touchables::At(pixel);
  // An object of the world has no graphic of its own here, so any hit means that something covers
  // it. An element of a canvas must own the foremost hit.
  if (!Canvas::Of(element->transform)) return hits.empty();
  return !hits.empty() && hits.front()->transform.IsBelow(element->transform);
}

}  // namespace AutoPlay::Sight
