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
  bool IsShown() const { return isShown; }

 protected:
  static constexpr int harmfulLayer = 13, harmlessLayer = 14;

  void InitParticle();
  void Show(int layer);

  Ref<View::ObjectDisabler> relatedDisabler;

 private:
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialScale;
  Quaternion initialRotation;
  bool isShown = false;
};
