#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Transform.h"

class Scene;

// A thing in a scene: a name, a place and the components that make it what it is. The same tree outside any scene is a
// template: it runs no callbacks, and copies of it are what plays.
class SceneObject final : public Object {
 public:
  Transform& transform;

  // A bare object at the top of the active scene, or below a parent.
  static SceneObject& Create(const std::string& name, Ref<Transform> parent = nullptr,
                             const Type& transformType = Transform::StaticType());
  static const Type& StaticType();
  const Type& GetType() const override { return StaticType(); }

  const std::string& Name() const { return name; }
  void SetName(const std::string& newName) { name = newName; }
  const std::string& Tag() const { return tag; }
  // A tag that content/Tags.json lacks is a logged error.
  void SetTag(const std::string& newTag);
  bool HasTag(std::string_view other) const;
  int Layer() const { return layer; }
  void SetLayer(int newLayer) { layer = newLayer; }
  void SetLayerBelow(int newLayer);  // of this one and all below

  bool ActiveSelf() const { return activeSelf; }
  bool IsActive() const { return active; }  // with all its parents
  void SetActive(bool on);
  int Deactivations() const { return deactivations; }  // so far; what forgets its state in them compares
  bool IsTemplate() const { return !scene; }
  Scene* GetScene() const { return scene; }

  template <class T>
  T& Add();
  Component& Add(const Type& type);
  const std::vector<Component*>& Components() const { return components; }

  template <class T>
  Ref<T> Get() const;
  template <class T>
  Ref<T> GetAbove(Inactive inactive = Inactive::Include) const;
  template <class T>
  Ref<T> GetBelow(Inactive inactive = Inactive::Skip) const;
  template <class T>
  std::vector<Ref<T>> GetAll() const;
  template <class T>
  std::vector<Ref<T>> GetAllAbove(Inactive inactive = Inactive::Include) const;
  template <class T>
  std::vector<Ref<T>> GetAllBelow(Inactive inactive = Inactive::Skip) const;

  // Over all loaded scenes, active objects only.
  static Ref<SceneObject> FindInScenes(std::string_view name);
  static Ref<SceneObject> FindWithTag(std::string_view tag);
  static std::vector<Ref<SceneObject>> FindAllWithTag(std::string_view tag);

 private:
  friend class Copier;
  friend class ContentReader;
  friend class Lifecycle;
  friend class Scenes;
  friend class Transform;

  // A tree is built whole before any callback runs: Lifecycle::Awaken does that then.
  SceneObject(std::string name, const Type& transformType);
  ~SceneObject() override;
  Component& Attach(const Type& type);  // without callbacks
  static Transform& MakeTransform(SceneObject& owner, const Type& type);
  static Scene& SceneOf(Ref<Transform> parent);
  // A built tree comes to stand below a parent or at the top of a scene, its callbacks still to run.
  void Place(Ref<Transform> parent);
  void Enter(Scene& scene);
  void MoveTo(Scene& scene);
  static SceneObject& CopyAsTemplate(SceneObject& source);
  friend Ref<SceneObject> Copy(Ref<SceneObject> source, Ref<Transform> parent);
  friend Ref<SceneObject> Copy(Ref<SceneObject> source, Vector3 place, const Quaternion& rotation,
                               Ref<Transform> parent);

  std::string name, tag;
  int layer = 0;
  bool activeSelf = true;
  bool active = false;
  bool doomed = false;
  bool leaving = false;  // nothing can activate it any more
  int deactivations = 0;
  Scene* scene = nullptr;
  std::vector<Component*> components;
};

// Takes effect after the late frame callbacks of this frame. Until then the thing can be read; after it every reference
// to it is empty.
void Destroy(Ref<SceneObject> object);
void Destroy(Ref<Component> component);
// After so many seconds of game time.
void Destroy(Ref<SceneObject> object, float delay);

// A copy of a template or of a live object, with everything below it. At the top of the active scene, or below a
// parent, where it keeps the template's local placement.
Ref<SceneObject> Copy(Ref<SceneObject> source, Ref<Transform> parent = nullptr);
Ref<SceneObject> Copy(Ref<SceneObject> source, Vector3 place, const Quaternion& rotation,
                      Ref<Transform> parent = nullptr);
// The copy's component of the same kind.
template <class T>
Ref<T> Copy(Ref<T> source, Ref<Transform> parent = nullptr);

// All active components of a class or an interface, over all loaded scenes, in the order of the scenes' trees.
template <class T>
std::vector<Ref<T>> FindAll();
template <class T>
Ref<T> FindAny();

#include "runtime/object/Search.h"
