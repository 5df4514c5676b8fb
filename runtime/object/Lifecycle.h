#pragma once
#include "runtime/object/SceneObject.h"

// Who is told what, and when: creation, activation, starts, frames and destruction.
class Lifecycle {
 public:
  // All OnCreated, then all OnEnabled of what is active: for trees that were built whole.
  static void Awaken(const std::vector<SceneObject*>& tops);
  static void Awaken(Component& added);

  // OnStart of all that is active for the first time.
  static void StartNew();
  // PhysicsStep, Frame or LateFrame, to all that want it, in the order of creation.
  static void Call(Component::Callback callback);
  static void Doom(Ref<SceneObject> object);
  static void Doom(Ref<Component> component);
  static void RemoveDestroyed();

  // To every component of the loaded scenes, inactive ones left out.
  static void TellPause(bool paused);
  static void TellFocus(bool focused);
  static inline bool hasFocus = true;  // as it was told last, for who comes later
  static void TellQuit();

  // The few that answer Seen or Unseen.
  static const std::vector<Ref<Component>>& Watchers();

 private:
  friend class Component;
  friend class SceneObject;
  friend class Transform;

  static void Create(Component& component);
  static bool SayGoodbye(SceneObject& top);  // whether somebody had not been told yet
  static void SayGoodbye(Component& component);
  // The active flag of a tree follows that of its parent; the callbacks run once all flags are right.
  static void Refresh(SceneObject& top);
  static std::vector<Component*> SpreadActive(SceneObject& top);  // gives the components of the objects that changed
  static void Switch(const std::vector<Component*>& components);
  static void Switch(Component& component);  // on or off, as it may run now
  static void Enable(Component& component);
  static void Disable(Component& component);
};
