#pragma once
#include "runtime/object/Component.h"

class Body;
class b2Body;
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

// Ties the body of its object to another one, or to the world. Switch it with SetEnabled. Fields act from the next step
// on. The pose in which it was made, or tied anew, reads as 0.
class Joint : public Component {
 public:
  Vector2 anchor;           // in the object's own space
  Vector2 connectedAnchor;  // in the connected body's space; without one, in the world
  bool autoAnchor = true;   // the connected anchor is set to where the own one is when the joint is tied
  bool collideConnected = false;
  float breakForce = 0, breakTorque = 0;  // beyond these the component is destroyed; 0 never breaks
  FIELDS(Joint, Component, connectedBody, anchor, connectedAnchor, autoAnchor, collideConnected, breakForce,
         breakTorque)

  Ref<Body> ConnectedBody() const { return connectedBody; }
  // Ties anew, in the pose of this moment, also to the same body.
  void SetConnectedBody(Ref<Body> body);
  Vector2 WorldAnchor() const;
  Vector2 WorldConnectedAnchor() const;

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  // Both ends in the solver's terms.
  struct Ends {
    b2Body* own;
    b2Body* connected;
    Vector2 ownAnchor, connectedAnchor;  // in the spaces of the two bodies
    float turn;  // of the own body against the connected one since the pose that reads 0, in degrees
  };
  virtual b2Joint* Make(const Ends& ends) = 0;
  // Takes over what may change in play.
  virtual void Tune() {}
  // Whether its motor has been told to run the other way since the last step.
  virtual bool IsReversed() const { return false; }
  // Remembers the present pose as the one that reads 0.
  virtual void TakeZero();
  float TurnNow() const;
  // A direction in the space of one of the two, as its body has it in the solver.
  Vector2 OwnDirection(float degrees) const;
  Vector2 ConnectedDirection(float degrees) const;
  template <class T>
  T* Solved() const {
    return static_cast<T*>(solved);
  }

 private:
  friend class World;
  void TakeAnchor();
  void Fit();
  void Untie();
  bool IsOverloaded() const;
  void Break();
  Body* OwnBody() const;

  Ref<Body> connectedBody;
  b2Joint* solved = nullptr;  // while both bodies are active
  Vector2 fittedAnchor, fittedConnectedAnchor;
  bool fittedCollide = false;
  float zeroAngle = 0;  // of the own body against the connected one
  float lastTurn = 0;   // at the last step, so that whole turns count
  bool placed = false;  // since its object was last activated
};
