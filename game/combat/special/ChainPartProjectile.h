#pragma once
#include "runtime/object/SceneObject.h"

class Body;
namespace View {
class ObjectDisabler;
}

// A link's hinge as it was, to be made again after it has broken.
struct HingeJointContainer {
  Ref<Body> connectedBody;
  Vector2 anchor, connectedAnchor;
};

// One link of a chain shot. Once the chain is armed, its hinge may break.
class ChainPartProjectile : public Component {
 public:
  float breackForceChain = 2000;
  FIELDS(ChainPartProjectile, Component, breackForceChain)

  Ref<Body> rigidbody;
  Ref<View::ObjectDisabler> relatedDisabler;

  void InitPart();
  void SetParent() { transform.SetParent(nullptr); }  // it leaves the shot
  void SetBreackForceForHingeJoin();
  void ResetPart();
  void OnSlowMotionStarted();

  void OnFrame() override;
  void OnPhysicsStep() override;

 private:
  void OnSlowMotionEnded();
  void ScaleMotion(float factor);

  Ref<Transform> initialPartParent;
  Vector3 initialPartPosition, initialPartScale;
  Quaternion initialPartRotation;
  HingeJointContainer hingeJointContainer;
  bool isBreack = false;
  float savedSlowMotionScale = 1;  // 1 while it has not been sped up
};
