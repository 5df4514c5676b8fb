#pragma once
#include "runtime/object/SceneObject.h"

namespace View {
class ObjectDisabler;
}

// One loose piece of something that broke. It flies, lies about for some seconds, and goes back to where it was made.
// Derived classes call InitParticle once, and Show each time when it breaks off.
class DebrisParticle : public Component {
  FIELDS(DebrisParticle, Component)

 public:
  virtual void ForceDeactivate();

 protected:
  void InitParticle();
  bool Show(const std::string& layer);  // false when it already lies about

  Ref<View::ObjectDisabler> relatedDisabler;

 private:
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialScale;
  Quaternion initialRotation;
  bool isShown = false;
};
