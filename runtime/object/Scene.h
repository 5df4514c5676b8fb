#pragma once
#include <memory>

#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

// A loaded scene: its top objects in order.
class Scene {
 public:
  explicit Scene(std::string name) : name(std::move(name)) {}
  const std::string& Name() const { return name; }
  std::vector<Ref<SceneObject>> TopObjects() const;

 private:
  friend class Scenes;
  friend class SceneObject;
  friend class Transform;
  std::string name;
  std::vector<Transform*> roots;
};

// A load under way: one object may be polled by several.
class SceneLoad {
 public:
  // 0 to 1; it stops at 0.9 while activation is held.
  float Progress() const;
  bool IsDone() const;
  // Held, the scene is read but not entered. May be set until it is done.
  void HoldActivation(bool held);

  struct State;

 private:
  friend class Scenes;
  std::shared_ptr<State> state;
};

class Scenes {
 public:
  enum class Mode { Alone, Added };

  // Reads and enters the scene in later frames. They go on at time scale 0.
  static SceneLoad Load(const std::string& name, Mode mode = Mode::Alone);
  // In the next frame: the code that asks may be the scene's own.
  static void Unload(const std::string& name);
  // Without waiting; for tests and the first scene.
  static Scene& LoadNow(const std::string& name, Mode mode = Mode::Alone);
  // A scene without a file.
  static Scene& MakeEmpty(const std::string& name);

  static Scene& Active();
  static bool IsLoaded(const std::string& name);
  static std::vector<Scene*> All();
  // The object and all below it stay when their scene goes.
  static void Keep(Ref<SceneObject> top);

  // After the old scene is gone, before anything in the new one is told of its creation. For added scenes too.
  static inline Event<const std::string&> loaded;

  // Moves loads on by one step a frame.
  static void Advance();

 private:
  static void Leave(const std::string& name);
  static void Remove(Scene* scene);
};
