#pragma once
#include <string>
#include <vector>

#include "runtime/object/Type.h"
#include "runtime/time/Routine.h"

class Collider;
class Component;
class SceneObject;
class Transform;
struct Contact;

// Whether a search looks at inactive objects too.
enum class Inactive { Skip, Include };

// A piece of behaviour on a scene object. Derived classes override the callbacks they need, publicly, and name
// themselves with FIELDS.
class Component : public Object {
 public:
  SceneObject& object;
  Transform& transform;

  Component();
  ~Component() override;
  using Self = Component;
  static const Type& StaticType();
  const Type& GetType() const override { return StaticType(); }
  template <class List>
  void OwnFields(List&) {}
  template <class List>
  static void EachOperation(List&) {}

  // Its own switch. Off, it gets no frames and no physics steps; calls, contacts and routines still reach it.
  bool Enabled() const { return enabled; }
  void SetEnabled(bool on);
  // Enabled, and its object active with all its parents.
  bool IsActive() const { return running; }
  const std::string& Name() const;  // its object's

  // The first of a class, a base class or an interface: on the same object, above it (nearest first) or below it. Both
  // searches begin at the object itself.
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

  // Runs to its first wait inside this call. It ends with the object's deactivation. On an inactive object nothing
  // starts.
  RoutineHandle StartRoutine(Routine routine);
  void StopRoutines();

  // Everything exists with its fields filled before the first of these callbacks runs.
  virtual void OnCreated() {}  // once, also on an inactive object
  virtual void OnEnabled() {}  // at every activation
  virtual void OnStart() {}    // once, before the first frame or physics step
  virtual void OnPhysicsStep() {}
  virtual void OnFrame() {}
  virtual void OnLateFrame() {}  // after every OnFrame, the routines, the tweens and the animation
  virtual void OnDisabled() {}
  virtual void OnDestroyed() {}

  virtual void OnContactEnter(const Contact&) {}
  virtual void OnContactStay(const Contact&) {}
  virtual void OnContactExit(const Contact&) {}
  virtual void OnTriggerEnter(Collider&) {}  // the other one
  virtual void OnTriggerStay(Collider&) {}
  virtual void OnTriggerExit(Collider&) {}
  virtual void OnParticleHit(SceneObject&) {}  // on the object hit, and on the particles' own; the other one

  virtual void OnSeen() {}                  // by a first camera
  virtual void OnUnseen() {}                // by none any more
  virtual void OnPause(bool /*paused*/) {}  // the application, not the game
  virtual void OnFocus(bool /*focused*/) {}
  virtual void OnQuit() {}
  virtual void OnFieldsWritten() {}  // an animation clip set fields of this component by name

  enum Callback : uint32_t {
    Created = 1 << 0,
    EnabledCall = 1 << 1,
    Start = 1 << 2,
    PhysicsStep = 1 << 3,
    Frame = 1 << 4,
    LateFrame = 1 << 5,
    Disabled = 1 << 6,
    Destroyed = 1 << 7,
    ContactEnter = 1 << 8,
    ContactStay = 1 << 9,
    ContactExit = 1 << 10,
    TriggerEnter = 1 << 11,
    TriggerStay = 1 << 12,
    TriggerExit = 1 << 13,
    ParticleHit = 1 << 14,
    Seen = 1 << 15,
    Unseen = 1 << 16,
    Pause = 1 << 17,
    Focus = 1 << 18,
    Quit = 1 << 19
  };
  bool Answers(uint32_t callbacks) const { return (answered & callbacks) != 0; }
  template <class T>
  static constexpr uint32_t CallbacksOf();

 private:
  friend class SceneObject;
  friend class ContentReader;
  friend class Copier;
  friend class CallbackList;
  friend class Lifecycle;
  template <class T, class Result, class... Arguments>
  static constexpr bool Own(Result (T::*)(Arguments...)) {
    return !std::is_same_v<T, Component>;
  }

  bool MayRun() const;

  static SceneObject* builtFor;
  static Transform* builtBeside;

  std::string label;  // what its template calls it, to tell it from others of its class
  uint32_t answered = 0;
  bool enabled = true;
  bool running = false;  // between OnEnabled and OnDisabled
  bool created = false;
  bool started = false;
  bool doomed = false;
  bool leaving = false;          // nothing can enable it any more
  int places[3] = {-1, -1, -1};  // in the lists of who wants frames
  std::vector<RoutineHandle> routines;
};

template <class T>
constexpr uint32_t Component::CallbacksOf() {
  uint32_t all = 0;
  auto note = [&](bool own, uint32_t callback) { all |= own ? callback : 0; };
  note(Own(&T::OnCreated), Created);
  note(Own(&T::OnEnabled), EnabledCall);
  note(Own(&T::OnStart), Start);
  note(Own(&T::OnPhysicsStep), PhysicsStep);
  note(Own(&T::OnFrame), Frame);
  note(Own(&T::OnLateFrame), LateFrame);
  note(Own(&T::OnDisabled), Disabled);
  note(Own(&T::OnDestroyed), Destroyed);
  note(Own(&T::OnContactEnter), ContactEnter);
  note(Own(&T::OnContactStay), ContactStay);
  note(Own(&T::OnContactExit), ContactExit);
  note(Own(&T::OnTriggerEnter), TriggerEnter);
  note(Own(&T::OnTriggerStay), TriggerStay);
  note(Own(&T::OnTriggerExit), TriggerExit);
  note(Own(&T::OnParticleHit), ParticleHit);
  note(Own(&T::OnSeen), Seen);
  note(Own(&T::OnUnseen), Unseen);
  note(Own(&T::OnPause), Pause);
  note(Own(&T::OnFocus), Focus);
  note(Own(&T::OnQuit), Quit);
  return all;
}
