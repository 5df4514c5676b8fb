#include "runtime/graphics/Drawing.h"

#include <GLES3/gl3.h>

#include <chrono>

#include "runtime/Log.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/ImageEffect.h"
#include "runtime/graphics/SharpTexture.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Window.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/text/Font.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Smoothing.h"
#include "runtime/storage/DiskCache.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

namespace {
int drawCalls = 0, frames = 0;
// For so many frames after a scene has come, the pictures go that nothing shows any more. Not for so long: its first
// frame may take a second.
constexpr int changeOfScene = 150;
int changeEnds = 0;
// In a long fight those go that nothing has shown for some seconds, such as units of waves long past.
constexpr size_t roomForTextures = 80 << 20;
constexpr int longUnseen = 300;
const bool hearsOfScenes = (Scenes::loaded.Add([](const std::string&) { changeEnds = frames + changeOfScene; }), true);

std::vector<void (*)(DrawList&, const Camera*)>& DrawingHooks() {
  static std::vector<void (*)(DrawList&, const Camera*)> hooks;
  return hooks;
}

void Clear(const Color& color) {
  DrawingCosts::Driving driving;
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

// They lie all over the memory, and hardly more is asked of most than where they are: to wait for each of them would
// take longer than that. So the next few are fetched meanwhile, and once they are there, their transforms.
std::vector<Renderer*> ShownAmong(const std::vector<Renderer*>& all, const Camera& camera) {
  constexpr size_t ahead = 8, line = 64;
  auto fetch = [](const void* object, size_t size) {
    for (size_t at = 0; at < size; at += line) __builtin_prefetch(static_cast<const char*>(object) + at);
  };
  Rect view = camera.View();
  std::vector<Renderer*> shown;
  for (size_t i = 0; i < all.size(); i++) {
    if (i + ahead * 2 < all.size()) fetch(all[i + ahead * 2], sizeof(SpriteRenderer));
    if (i + ahead < all.size()) fetch(&all[i + ahead]->transform, sizeof(Transform));
    if (camera.Shows(*all[i], view)) shown.push_back(all[i]);
  }
  return shown;
}

// Those that the last frame did not show.
std::vector<Renderer*> NewcomersAmong(const std::vector<Renderer*>& shown) {
  static std::vector<int> before;  // like the renderers, in the order of their creation
  std::vector<int> now;
  std::vector<Renderer*> newcomers;
  for (Renderer* renderer : shown) {
    now.push_back(renderer->Id());
    if (!std::binary_search(before.begin(), before.end(), now.back())) newcomers.push_back(renderer);
  }
  before = std::move(now);
  return newcomers;
}

// A unit breaks into twenty pieces at once, each with a picture of its own. If each were ordered only when it is drawn,
// each would be waited for.
void AskForPictures(const std::vector<Renderer*>& newcomers, float pixelsPerUnit) {
  DrawList unseen(pixelsPerUnit);
  Workshop::Asking asking;
  for (Renderer* renderer : newcomers) Guarded("drawing", [&] { renderer->Draw(unseen); });
}

void ClearMasks() {
  DrawingCosts::Driving driving;
  glClear(GL_STENCIL_BUFFER_BIT);
}
}  // namespace

const bool Drawing::hooked = Loop::Hook(Loop::Phase::Draw, &Drawing::Frame);

bool Drawing::Hook(void (*add)(DrawList&, const Camera*)) {
  DrawingHooks().push_back(add);
  return true;
}
int Drawing::DrawCalls() { return drawCalls; }
int Drawing::Frames() { return frames; }
void Drawing::DropUnseen() { changeEnds = std::max(changeEnds, frames + 10); }

// What stays shows itself in a frame that never reaches the screen. Without the cache, whatever the next scene shows as
// well would have to be drawn anew, not only read.
void Drawing::DropOldScene() {
  if (!Window::WantsFrame() || !DiskCache::Shared()) return;
  frames++;
  Show(Workshop::Patience::Brief);
  Window::AbandonFrame();
  SharpTexture::DropAllUnseen(0);
}

std::vector<Renderer*>& Drawing::Renderers() {
  static std::vector<Renderer*> renderers;
  return renderers;
}
std::vector<Renderer*>& Drawing::Followers() {
  static std::vector<Renderer*> followers;
  return followers;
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
  std::erase_if(Followers(), [](Renderer* renderer) {
    bool goesOn = true;
    Guarded("drawing", [&] { goesOn = renderer->Follow(); });
    return !goesOn;
  });
  if (!Window::WantsFrame()) return Fresh().clear();
  frames++;
  if (Window::SavesFrame()) {
    Show(Workshop::Patience::None);  // whatever is missing is then made side by side
    Show(Workshop::Patience::Endless);
  } else {
    Show(Workshop::Patience::Brief);
    PrepareFresh();
  }
  Window::EndFrame();
  Texture::DropRetired();
  if (frames < changeEnds)
    SharpTexture::DropAllUnseen();
  else if (Texture::Bytes() > roomForTextures && frames % Screen::refreshRate == 0)
    SharpTexture::DropAllUnseen(longUnseen);
}

void Drawing::Show(Workshop::Patience patience) {
  Workshop::BeginFrame(patience);
  Window::BeginFrame();
  drawCalls = 0;
  std::vector<Camera*> cameras = Cameras();
  std::stable_sort(cameras.begin(), cameras.end(), [](Camera* a, Camera* b) { return a->order < b->order; });
  if (cameras.empty() || !cameras.front()->clears) Clear(Color::Black);
  for (Camera* camera : cameras) Draw(*camera);

  DrawList over(1);
  for (auto add : DrawingHooks()) Guarded("drawing", [&] { add(over, nullptr); });
  float width = static_cast<float>(Screen::width), height = static_cast<float>(Screen::height);
  drawCalls += over.Draw({{2 / width, 0}, {0, 2 / height}, {}, {-1, -1}});
}

// Decides about hits, so it works without a surface too. Whoever is told may do anything to the scene.
void Drawing::TellWhoIsSeen() {
  std::map<int, Ref<Renderer>> changed;  // the older ones first
  for (const Ref<Component>& watcher : Lifecycle::Watchers())
    for (const Ref<Renderer>& renderer : watcher->object.GetAll<Renderer>())
      if (renderer->IsSeen() != renderer->seen) changed[renderer.Id()] = renderer;
  for (const auto& [id, renderer] : changed)
    if (renderer) renderer->TellSeen(!renderer->seen);
}

void Drawing::Draw(const Camera& camera) {
  Ref<ImageEffect> effect = camera.Get<ImageEffect>();
  bool hasEffect = effect && effect->IsActive() && effect->IsReady();
  if (hasEffect) effect->Image().BindAsTarget();
  if (camera.clears)
    Clear(camera.background);
  else
    ClearMasks();
  DrawList list(camera.PixelsPerUnit()), image(camera.PixelsPerUnit());
  std::vector<Renderer*> shown = ShownAmong(Renderers(), camera);
  std::vector<Renderer*> newcomers;
  if (!Workshop::IsExact() && &camera == Camera::Main().Get()) newcomers = NewcomersAmong(shown);
  int untouched = hasEffect ? SortingLayers::Number(effect->firstUntouchedLayer) : 0;
  for (Renderer* renderer : shown) {
    if (newcomers.size() > 1 && renderer == newcomers.front()) AskForPictures(newcomers, camera.PixelsPerUnit());
    bool isTouched = hasEffect && SortingLayers::Number(renderer->sortingLayer) < untouched;
    Guarded("drawing", [&] { renderer->Draw(isTouched ? image : list); });
  }
  if (hasEffect) {
    drawCalls += image.Draw(camera.ToTarget());
    Guarded("drawing", [&] { effect->Show(effect->Image()); });
    Window::BindFrame();
    ClearMasks();
  }
  for (auto add : DrawingHooks()) Guarded("drawing", [&] { add(list, &camera); });
  drawCalls += list.Draw(camera.ToTarget());
}

// Whatever exists, hidden or still a template, may come into view at any time. So are the letters that the game writes
// most.
void Drawing::PrepareFresh() {
  const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(1);
  auto hasTime = [&] { return std::chrono::steady_clock::now() < end; };
  Workshop::Ahead ahead;
  if (Ref<Camera> camera = Camera::Main()) {
    DrawList list(camera->PixelsPerUnit());
    while (!Fresh().empty() && hasTime()) {
      Ref<Renderer> next = Fresh().front();
      Fresh().pop_front();
      if (next) Guarded("drawing", [&] { next->Prepare(list); });
    }
  }
  static char32_t letter = '!';
  if (letter > '~') return;
  for (Ref<Font> font = Font::Standard(); font && letter <= '~' && hasTime(); letter++) font->PictureOf(letter);
}
