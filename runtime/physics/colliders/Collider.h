#pragma once
#include "runtime/object/Component.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/FlatMatrix.h"

class Body;
class Shapes;
class b2Body;
class b2Fixture;

// A shape that can be touched. It belongs to the nearest body above it; without one it stands in the world. Switch it
// with SetEnabled.
class Collider : public Component {
 public:
  FIELDS(Collider, Component, offset, trigger, friction, bounce, usedByEffector)

  // A trigger notices what enters it and lets it through.
  bool IsTrigger() const { return trigger; }
  void SetTrigger(bool on) {
    trigger = on;
    ShapeChanged();
  }
  Vector2 Offset() const { return offset; }
  void SetOffset(Vector2 newOffset) {
    offset = newOffset;
    ShapeChanged();
  }
  float Friction() const { return friction; }
  void SetFriction(float newFriction) {
    friction = newFriction;
    ShapeChanged();
  }
  float Bounce() const { return bounce; }
  void SetBounce(float newBounce) {
    bounce = newBounce;
    ShapeChanged();
  }
  bool UsedByEffector() const { return usedByEffector; }
  void SetUsedByEffector(bool on) { usedByEffector = on; }

  Ref<Body> GetBody() const;
  Rect Bounds() const;
  // The corners of each of its pieces, in the world, as the solver has them.
  std::vector<std::vector<Vector2>> Pieces() const;
  // The place itself when it lies inside.
  Vector2 NearestPoint(Vector2 place) const;
  bool Contains(Vector2 place) const;
  bool Touches(const Collider& other) const;  // as of the last step
  // What it touches as of the last step.
  std::vector<Contact> Contacts();
  // From now on, for as long as both exist.
  void Ignore(Collider& other, bool ignore = true);

  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;
  void OnFieldsWritten() override { ShapeChanged(); }

 protected:
  // Adds its outline, in the object's own space.
  virtual void Build(Shapes& shapes) const = 0;
  static void BuildOf(const Collider& other, Shapes& shapes) { other.Build(shapes); }
  void ShapeChanged();

 private:
  friend class Body;
  friend class Physics;
  friend class Touches;
  friend class World;

  // Gives the solver its shape again if anything about it differs from what that knows.
  void Fit();
  void Attach(Body* to, b2Body& newCarrier);
  void Detach();
  Body* NearestBody() const;
  Shapes WorldShapes() const;

  Vector2 offset;
  bool trigger = false;
  float friction = 0.4f;
  float bounce = 0;
  bool usedByEffector = false;

  std::vector<b2Fixture*> fixtures;
  b2Body* carrier = nullptr;  // of the fixtures: the solver's body, or its ground
  Body* body = nullptr;       // of the carrier; none for the ground
  FlatMatrix fitted;          // from the own space into the carrier's, as the fixtures have it
  uint32_t seen = 0;          // changes of the transform that were looked at
  int seenLayer = 0;
  bool shapeStale = true;
  int life = 0;        // grows each time it is switched off
  int pairs = 0;       // of touching colliders in which it is known
  uint32_t heard = 0;  // contact callbacks that some component beside it answers
  std::vector<Ref<Collider>> ignored;
};
