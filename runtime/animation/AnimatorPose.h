#pragma once
#include "runtime/animation/AnimationClip.h"
#include "runtime/object/SceneObject.h"

// All values that the clips of one animator change, and how they were at rest. The clips are mixed here, then written
// at once.
class AnimatorPose {
 public:
  explicit AnimatorPose(SceneObject& object) : object(object) {}

  // Mixes two clips, either of which may be missing, over what is there so far. The times are in lengths of the clips.
  void Mix(AnimationClip* from, double fromTime, AnimationClip* to, double toTime, float blend, float weight);
  // What no clip changes any more goes back to its rest once, and is then left alone.
  void Write();
  void Rest();
  // What was changed so far stays as it is.
  void LetGo();

 private:
  enum class Kind { X, Y, Angle, ScaleX, ScaleY, Active, Field };
  struct Value {
    Value(Kind kind, SceneObject& object) : kind(kind), object(object) {}
    Kind kind;
    Ref<SceneObject> object;
    Ref<Component> component;  // of a field
    const FieldType* type = nullptr;
    size_t offset = 0;

    float rest = 0, now = 0;
    float from = 0, to = 0;
    bool mixing = false, changed = false, wasChanged = false;

    float Read() const;
    void Write(float value) const;
    bool IsSame(const Value& other) const;

   private:
    void* Place() const { return static_cast<char*>(dynamic_cast<void*>(component.Get())) + offset; }  // of a field
  };
  struct Binding {
    size_t value;
    const Curve* curve;
  };
  struct BoundClip {
    int id;
    std::vector<Binding> bindings;
  };

  const std::vector<Binding>& Bind(AnimationClip& clip);
  void BindField(const AnimationClip::Track& track, SceneObject& target, std::vector<Binding>& bindings);
  void Add(Value value, const Curve& curve, std::vector<Binding>& bindings);

  SceneObject& object;
  std::vector<Value> values;
  std::vector<BoundClip> clips;
  std::vector<size_t> mixed;
};
