#include "runtime/graphics/Drawing.h"

#include <GLES3/gl3.h>

#include <chrono>

#include "runtime/Log.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/ImageEffect.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Window.h"
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/graphics/text/Font.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Smoothing.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

namespace {
int drawCalls = 0, frames = 0;
// By then whatever covered the change to a scene is gone, and nothing shows any more what the old one needed.
constexpr double changeOfScene = 2.5;
double unseenGo = 0;
const bool hearsOfScenes =
    (Scenes::loaded.Add([](const std::string&) { unseenGo = Time::real + changeOfScene; }), true);

std::vector<void (*)(DrawList&, const Camera*)>& DrawingHooks() {
  static std::vector<void (*)(DrawList&, const Camera*)> hooks;
  return hooks;
}

void Clear(const Color& color) {
  DrawingCosts::Driving driving;
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}
}  // namespace

const bool Drawing::hooked = Loop::Hook(Loop::Phase::Draw, &Drawing::Frame);

bool Drawing::Hook(void (*add)(DrawList&, const Camera*)) {
  DrawingHooks().push_back(add);
  return true;
}
int Drawing::DrawCalls() { return drawCalls; }
int Drawing::Frames() { return frames; }

std::vector<Renderer*>& Drawing::Renderers() {
  static std::vector<Renderer*> renderers;
  return renderers;
}
std::vector<Camera*>& Drawing::Cameras() {
  static std::vector<Camera*> cameras;
  return cameras;
}

std::deque<Ref<Renderer>>& Drawing::Fresh() {
  static std::deque<Ref<Renderer>> fresh;
  return fresh;
}

void Drawing::Frame() {
  TellWhoIsSeen();
  Smoothing smoothing;
  for (Renderer* renderer : Renderers()) Guarded("drawing", [&] { renderer->Follow(); });
  if (!Window::WantsFrame()) return Fresh().clear();
  Window::BeginFrame();
  drawCalls = 0;
  frames++;
  std::vector<Camera*> cameras = Cameras();
  std::stable_sort(cameras.begin(), cameras.end(), [](Camera* a, Camera* b) { return a->order < b->order; });
  if (cameras.empty() || !cameras.front()->clears) Clear(Color::Black);
  for (Camera* camera : cameras) Draw(*camera);

  DrawList over(1);
  for (auto add : DrawingHooks()) Guarded("drawing", [&] { add(over, nullptr); });
  float width = static_cast<float>(Screen::width), height = static_cast<float>(Screen::height);
  drawCalls += over.Draw({{2 / width, 0}, {0, 2 / height}, {}, {-1, -1}});
  MakePictures();
  Window::EndFrame();
  Texture::DropRetired();
  if (unseenGo == 0 || Time::real < unseenGo) return;
  Sprite::DropUnseenPictures();
  unseenGo = 0;
}

// Decides about hits, so it works without a surface too. Whoever is told may do anything to the scene.
void Drawing::TellWhoIsSeen() {
  std::vector<Ref<Renderer>> changed;
  for (Renderer* renderer : Renderers()) {
    const std::vector<Component*>& components = renderer->object.Components();
    bool wanted = std::any_of(components.begin(), components.end(),
                              [](Component* each) { return each->Answers(Component::Seen | Component::Unseen); });
    if (wanted && renderer->IsSeen() != renderer->seen) changed.push_back(renderer);
  }
  for (const Ref<Renderer>& renderer : changed)
    if (renderer) renderer->TellSeen(!renderer->seen);
}

void Drawing::Draw(const Camera& camera) {
  Ref<ImageEffect> effect = camera.Get<ImageEffect>();
  bool hasEffect = effect && effect->IsActive() && effect->IsReady();
  if (hasEffect) effect->Image().BindAsTarget();
  if (camera.clears)
    Clear(camera.background);
  else
    glClear(GL_STENCIL_BUFFER_BIT);
  DrawList list(camera.PixelsPerUnit()), image(camera.PixelsPerUnit());
  Rect view = camera.View();
  int untouched = hasEffect ? SortingLayers::Number(effect->firstUntouchedLayer) : 0;
  for (Renderer* renderer : Renderers()) {
    if (!camera.Shows(*renderer, view)) continue;
    bool isTouched = hasEffect && SortingLayers::Number(renderer->sortingLayer) < untouched;
    Guarded("drawing", [&] { renderer->Draw(isTouched ? image : list); });
  }
  if (hasEffect) {
    drawCalls += image.Draw(camera.ToTarget());
    Guarded("drawing", [&] { effect->Show(effect->Image()); });
    Texture::BindScreen();
    glClear(GL_STENCIL_BUFFER_BIT);
  }
  for (auto add : DrawingHooks()) Guarded("drawing", [&] { add(list, &camera); });
  drawCalls += list.Draw(camera.ToTarget());
}

// A large drawing takes several frames' time to be made. Whatever exists, hidden or still a template, is drawn once
// beside the screen, a little in each frame, so that nothing halts the game when it first comes into view. So are the
// letters that the game writes most.
void Drawing::MakePictures() {
  const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(4);
  auto hasTime = [&] { return std::chrono::steady_clock::now() < end; };
  if (Ref<Camera> camera = Camera::Main(); camera && !Fresh().empty()) {
    DrawList list(camera->PixelsPerUnit());
    while (!Fresh().empty() && hasTime()) {
      Ref<Renderer> next = Fresh().front();
      Fresh().pop_front();
      if (next) Guarded("drawing", [&] { next->Draw(list); });
    }
    list.Draw({{}, {}, {}, {2, 2}});
  }
  static char32_t letter = '!';
  if (letter > '~') return;
  for (Ref<Font> font = Font::Standard(); font && letter <= '~' && hasTime(); letter++) font->PictureOf(letter);
}
