#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional::Obstacle {

// One breakable piece of an obstacle. Its object has the tag "ObstaclePart".
// Least form: what a hit calls, still abstract.
class ObstaclePart : public Component {
  FIELDS(ObstaclePart, Component)

 public:
  virtual void PartHit(float hitForce) = 0;
  virtual void SetOnFire(float duration, float damage) = 0;
  virtual void SetUnderAcid(float duration, float damage) = 0;
  virtual void SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition) = 0;
  float CurrentHealth() const { return currentHealth; }

 protected:
  float currentHealth = 0;
};

}  // namespace Logic::Additional::Obstacle
