#pragma once
#include "runtime/physics/Contact.h"

// Something that a block, or a piece of one, does to what it strikes.
class ICollisionReaction {
 public:
  virtual ~ICollisionReaction() = default;
  virtual void OnCollision(const Contact& collision) = 0;
};

// Crushes the enemy's stickmen.
class ObstaclePartCollisionReaction : public ICollisionReaction {
 public:
  void OnCollision(const Contact& collision) override;
};
