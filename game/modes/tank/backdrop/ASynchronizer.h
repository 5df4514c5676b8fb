/*
 * Copies the part of the source's position that a subclass picks on to its own object at every
 * physics step. Whoever moves the source in between calls ForceUpdate on the listed instances.
 */
#pragma once
#include "runtime/object/SceneObject.h"

// Keeps its object level with another along one axis.
class ASynchronizer : public Component {
  Ref<Transform> source;
  FIELDS(ASynchronizer, Component, source)

 public:
  // The enabled ones.
  static const std::vector<Ref<ASynchronizer>>& Instances() { return instances; }
  Ref<Transform> Source() const { return source; }
  void SetSource(Ref<Transform> newSource) { source = newSource; }
  Ref<Transform> Target() const { return target; }

  void ForceUpdate() {
    if (source && target) target->SetPosition(Synchronized(target->Position(), source->Position()));
  }

  void OnEnabled() override {
    target = transform;
    instances.push_back(this);
  }
  void OnDisabled() override { std::erase(instances, Ref(this)); }
  void OnPhysicsStep() override { ForceUpdate(); }

 protected:
  virtual Vector3 Synchronized(Vector3 own, Vector3 other) const = 0;

 private:
  static inline std::vector<Ref<ASynchronizer>> instances;
  // Set when the component is enabled; until then ForceUpdate does nothing.
  Ref<Transform> target;
};
