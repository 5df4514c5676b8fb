/*
 * Keeps the list of loaded scenes and which of them is active. Load and Unload only queue a wish;
 * Advance, hooked into the loop, carries it out, departures before loads. LoadNow and MakeEmpty
 * make the change at once. Kept objects live in a scene outside the list, so neither All nor a
 * change of scenes reaches it.
 */
#include "runtime/object/Scene.h"

#include <algorithm>

#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/time/Loop.h"

struct SceneLoad::State {
  std::string name;
  Scenes::Mode mode;
  float progress = 0;
  bool held = false;
  bool done = false;
};

namespace {
std::vector<std::unique_ptr<Scene>> scenes;
Scene* active = nullptr;
std::vector<std::shared_ptr<SceneLoad::State>> loads;
std::vector<std::string> leaving;

Scene& KeptScene() {
  static Scene* kept = new Scene("(kept)");
  return *kept;
}

Scene& AddScene(const std::string& name) { return *scenes.emplace_back(std::make_unique<Scene>(name)); }

const bool hooked = Loop::Hook(Loop::Phase::Scenes, &Scenes::Advance);
}  // namespace

std::vector<Ref<SceneObject>> Scene::TopObjects() const {
  std::vector<Ref<SceneObject>> tops;
  for (Transform* root : roots) tops.push_back(root->object);
  return tops;
}

float SceneLoad::Progress() const { return state ? state->progress : 0; }
bool SceneLoad::IsDone() const { return state && state->done; }
void SceneLoad::HoldActivation(bool held) {
  if (state) state->held = held;
}

SceneLoad Scenes::Load(const std::string& name, Mode mode) {
  SceneLoad load;
  load.state = std::make_shared<SceneLoad::State>();
  load.state->name = name;
  load.state->mode = mode;
  loads.push_back(load.state);
  return load;
}

void Scenes::Advance() {
  for (const std::string& name : std::exchange(leaving, {})) Leave(name);
  // Walks a copy, since callbacks of a scene being entered may call Load and change the list.
  std::vector<std::shared_ptr<SceneLoad::State>> now = loads;
  for (const auto& load : now) {
    // A frame at 0.9 at least, so that a hold may still be set after the start.
    if (load->progress < 0.9f) {
      // This step reads nothing. A new load goes from 0 to 0.9, and a later pass that finds no
      // hold reads and enters the scene in one go.
      load->progress = 0.9f;
      continue;
    }
    if (load->held) continue;
    std::erase(loads, load);
    Guarded("scene", [&] { LoadNow(load->name, load->mode); });
    load->progress = 1;
    load->done = true;
  }
}

Scene& Scenes::LoadNow(const std::string& name, Mode mode) {
  std::vector<SceneObject*> tops = Content::ReadScene(name);  // throws before anything has changed
  // Listed before the new scene is added, which would otherwise be removed with the old ones.
  std::vector<Scene*> old = mode == Mode::Alone ? All() : std::vector<Scene*>();
  Scene& scene = AddScene(name);
  for (Scene* gone : old) Remove(gone);
  if (mode == Mode::Alone || !active) active = &scene;
  Guarded("scene loaded", [&] { loaded(name); });
  // All trees are entered before any is awakened, so that OnCreated finds the whole scene in
  // place.
  for (SceneObject* top : tops) top->Enter(scene);
  Lifecycle::Awaken(tops);
  return scene;
}

Scene& Scenes::MakeEmpty(const std::string& name) {
  for (Scene* gone : All()) Remove(gone);
  active = &AddScene(name);
  loaded(name);
  return *active;
}

void Scenes::Unload(const std::string& name) { leaving.push_back(name); }

// Of several scenes with this name, only the first in the list goes; an unknown name does nothing.
void Scenes::Leave(const std::string& name) {
  for (Scene* scene : All())
    if (scene->name == name) return Remove(scene);
}

void Scenes::Remove(Scene* scene) {
  // What the farewells make in the old scene goes with it, unless they never end.
  for (int round = 0; round < 10 && !scene->roots.empty(); round++) {
    for (const Ref<SceneObject>& top : scene->TopObjects()) Destroy(top);
    Lifecycle::RemoveDestroyed();
  }
  // What is left after ten rounds moves out before the scene is freed, since objects point to
  // their scene.
  for (const Ref<SceneObject>& top : scene->TopObjects()) top->MoveTo(KeptScene());
  std::erase_if(scenes, [&](const auto& held) { return held.get() == scene; });
  if (active == scene) active = scenes.empty() ? nullptr : scenes.front().get();
}

Scene& Scenes::Active() {
  if (!active) active = &AddScene("Empty");
  return *active;
}

bool Scenes::IsLoaded(const std::string& name) {
  return std::any_of(scenes.begin(), scenes.end(), [&](const auto& scene) { return scene->name == name; });
}

std::vector<Scene*> Scenes::All() {
  std::vector<Scene*> all;
  for (const auto& scene : scenes) all.push_back(scene.get());
  return all;
}

void Scenes::Keep(Ref<SceneObject> top) {
  // The parent must go first: MoveTo changes the rows of top objects only for one that has none.
  top->transform.SetParent(nullptr);
  top->MoveTo(KeptScene());
}

// Kept objects come first, then the scenes in list order. Inactive tops are passed on too, so the
// visitor must sort them out; when it returns false, the whole walk ends.
void detail::VisitActiveRoots(const std::function<bool(SceneObject&)>& visit) {
  std::vector<Scene*> all = Scenes::All();
  all.insert(all.begin(), &KeptScene());
  for (Scene* scene : all)
    for (const Ref<SceneObject>& top : scene->TopObjects())
      if (top && !visit(*top)) return;
}
