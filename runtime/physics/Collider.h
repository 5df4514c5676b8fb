#pragma once
#include "runtime/object/Component.h"
#include "runtime/physics/Contact.h"

class Body;
class ShapeBuilder;

// A shape that can be touched. It belongs to the nearest body above it; without one it stands in the world. Switch it with SetEnabled.
class Collider : public Component {
 public:
  FIELDS(Collider, Component, offset, trigger, friction, bounce, usedByEffector)

  // A trigger notices what enters it and lets it through.
  bool IsTrigger() const { return trigger; }
  void SetTrigger(bool on);
  Vector2 Offset() const { return offset; }
  void SetOffset(Vector2 newOffset);
  float Friction() const { return friction; }
  void SetFriction(float newFriction);
  float Bounce() const { return bounce; }
  void SetBounce(float newBounce);
  bool UsedByEffector() const { return usedByEffector; }
  void SetUsedByEffector(bool on) { usedByEffector = on; }

  Ref<Body> GetBody() const;
  Rect Bounds() const;
  // The place itself when it lies inside.
  Vector2 NearestPoint(Vector2 place) const;
  bool Contains(Vector2 place) const;
  bool Touches(const Collider& other) const;  // as of the last step
  // What it touches as of the last step.
  std::vector<Contact> Contacts() const;
  // From now on, for as long as both exist.
  void Ignore(Collider& other, bool ignore = true);

  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;
  void OnFieldsWritten() override;

 protected:
  // Hands over the outline in the object's own space.
  virtual void Build(ShapeBuilder& shapes) const = 0;
  void ShapeChanged();

 private:
  friend class Body;
  friend class World;

  Vector2 offset;
  bool trigger = false;
  float friction = 0.4f;
  float bounce = 0;
  bool usedByEffector = false;
};
