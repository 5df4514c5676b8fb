#pragma once
#include "runtime/object/Component.h"

class Body;
class b2Joint;

// How fast a joint turns or slides, and how hard it tries. Angles are in degrees.
struct JointMotor {
  float speed = 0;
  float strength = 10000;  // the greatest torque or force
  RECORD(speed, strength)
  bool operator==(const JointMotor&) const = default;
};

// Read back as set, even when the lower one is higher.
struct JointLimits {
  float lower = 0, upper = 0;
  RECORD(lower, upper)
  bool operator==(const JointLimits&) const = default;
};

// Where a joint rests.
ENUM(LimitState, Free, Lower, Upper, Both)

// Ties the body of its object to another one, or to the world. Switch it with SetEnabled. A pose that was authored reads as 0.
class Joint : public Component {
 public:
  FIELDS(Joint, Component, connectedBody, anchor, connectedAnchor, autoAnchor, collideConnected, breakForce, breakTorque)

  Ref<Body> ConnectedBody() const { return connectedBody; }
  // Ties anew, in the pose of this moment.
  void SetConnectedBody(Ref<Body> body);
  Vector2 Anchor() const { return anchor; }  // in the object's own space
  void SetAnchor(Vector2 place);
  // In the connected body's space; without one, in the world.
  Vector2 ConnectedAnchor() const { return connectedAnchor; }
  void SetConnectedAnchor(Vector2 place);
  // On, the connected anchor is set to where the own one is when the joint is tied.
  bool AutoAnchor() const { return autoAnchor; }
  void SetAutoAnchor(bool on);
  Vector2 WorldAnchor() const;
  Vector2 WorldConnectedAnchor() const;

  bool CollideConnected() const { return collideConnected; }
  void SetCollideConnected(bool on);
  // Beyond these it breaks: the component is destroyed. 0 never breaks.
  float BreakForce() const { return breakForce; }
  void SetBreakForce(float force) { breakForce = force; }
  float BreakTorque() const { return breakTorque; }
  void SetBreakTorque(float torque) { breakTorque = torque; }

 private:
  Ref<Body> connectedBody;
  Vector2 anchor, connectedAnchor;
  bool autoAnchor = true;
  bool collideConnected = false;
  float breakForce = 0, breakTorque = 0;
};
