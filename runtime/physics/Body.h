#pragma once
#include <optional>

#include "runtime/object/Component.h"

class b2Body;
class b2Joint;
class Collider;

// Dynamic ones obey forces and hits, kinematic ones only their own speed, static ones stand.
ENUM(BodyKind, Dynamic, Kinematic, Static)

// What a body is not free to do.
struct BodyLocks {
  bool x = false, y = false, rotation = false;
  RECORD(x, y, rotation)
  bool operator==(const BodyLocks&) const = default;
};

// Makes an object and the colliders on it and below it one thing that moves. Its pose is that of the transform: whoever
// moves that moves the body. All that is set on an inactive body holds when it wakes; its speeds are forgotten when it
// goes to sleep with its object.
class Body : public Component {
 public:
  FIELDS(Body, Component, kind, simulated, mass, gravityScale, drag, spinDrag, locks, continuous, fullContacts)

  BodyKind Kind() const { return kind; }
  void SetKind(BodyKind newKind) {
    kind = newKind;
    Apply();
  }
  // Off, it takes no part in physics: its colliders touch nothing, and it rides with its parent.
  bool Simulated() const { return simulated; }
  void SetSimulated(bool on) {
    simulated = on;
    Apply();
  }

  float Mass() const { return mass; }
  void SetMass(float newMass) {
    mass = newMass;
    Apply();
  }
  float GravityScale() const { return gravityScale; }
  void SetGravityScale(float scale) {
    gravityScale = scale;
    Apply();
  }
  float Drag() const { return drag; }
  void SetDrag(float newDrag) {
    drag = newDrag;
    Apply();
  }
  float SpinDrag() const { return spinDrag; }
  void SetSpinDrag(float newDrag) {
    spinDrag = newDrag;
    Apply();
  }
  BodyLocks Locks() const { return locks; }
  void SetLocks(BodyLocks newLocks) {
    locks = newLocks;
    Apply();
  }
  // Keeps a fast one from flying through other moving bodies.
  bool Continuous() const { return continuous; }
  void SetContinuous(bool on) {
    continuous = on;
    Apply();
  }
  // A kinematic or static body touches others of these kinds only when one of the two has this.
  void SetFullContacts(bool on) {
    fullContacts = on;
    Apply();
  }
  // In its own space.
  void SetCenterOfMass(Vector2 center);
  Vector2 WorldCenterOfMass() const;

  Vector2 Velocity() const;  // units a second
  void SetVelocity(Vector2 newVelocity);
  float Spin() const;  // degrees a second, to the left
  void SetSpin(float newSpin);
  void Stop() {
    SetVelocity({});
    SetSpin(0);
  }

  // Change the velocity at once.
  void ApplyImpulse(Vector2 impulse);
  void ApplyImpulseAt(Vector2 impulse, Vector2 place);
  void ApplySpinImpulse(float impulse);
  // Act during the next step only.
  void ApplyForce(Vector2 force);
  void ApplyForceAt(Vector2 force, Vector2 place);
  void ApplyTorque(float torque);

  // Arrives within the next step, and touches what lies between.
  void MoveTo(Vector2 place);
  void TurnTo(float degrees);

  Vector2 Position() const;
  // Not wrapped: two turns to the left read 720.
  float Angle() const;

  void Sleep();
  void WakeUp();
  std::vector<Ref<Collider>> Colliders() const;

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFieldsWritten() override;

 private:
  friend class Collider;
  friend class Joint;
  friend class Smoothing;
  friend class Touches;
  friend class World;

  // Between the steps the transform is right; the solver learns of its changes before it works, and moves it
  // afterwards.
  void TakePose();
  void TakeMass();
  void BeforeStep();
  void AfterStep();
  void WritePose();
  bool IsMovedBySolver() const;
  // From where it stands to where it was that share of a step ago. None when it need not be drawn elsewhere than its
  // parent carries it.
  std::optional<Matrix> WayBack(float share) const;

  void Apply();         // the fields, to the solver
  void Settle() const;  // shapes and masses that still wait, so that a push finds them right
  void PlaceLock();
  void AimAtTargets();

  BodyKind kind = BodyKind::Dynamic;
  bool simulated = true;
  float mass = 1;
  float gravityScale = 1;
  float drag = 0;
  float spinDrag = 0.05f;
  BodyLocks locks;
  bool continuous = false;
  bool fullContacts = false;

  b2Body* solved = nullptr;  // while active
  b2Joint* lock = nullptr;   // holds x or both places
  std::vector<Collider*> colliders;
  uint32_t seen = 0;  // changes of the transform that the solver knows
  int depth = -1;     // how many parents it has
  bool massStale = true;
  std::optional<Vector2> ownCenter;
  Vector2 velocity;  // while inactive, and while it moves to a target
  float spin = 0;
  std::optional<Vector2> moveTarget;
  std::optional<float> turnTarget;

  // In the last step, for drawing.
  bool moved = false;
  Vector2 placeBefore;
  float angleBefore = 0;
};
