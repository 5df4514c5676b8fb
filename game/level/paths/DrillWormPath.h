#pragma once
#include "game/level/paths/PhysicsPath.h"

namespace Logic::Additional {

// One leap of the drill worm, out of the ground and back in.
class DrillWormPath : public PhysicsPath {
 public:
  Ref<Transform> groundOutParticles, groundInParticles;
  FIELDS(DrillWormPath, PhysicsPath, groundOutParticles, groundInParticles)
};

// Where the worm throws, or stiffens its tail.
class DrillWormPathPoint : public PhysicsPathPoint {
 public:
  bool IsLeftSpoonShoot = false, IsRightSpoonShoot = false;
  float LeftSpoonShootDelay = 0.5f, RightSpoonShootDelay = 0.5f;
  std::vector<float> TailAngleLimits;  // the lower and the upper
  FIELDS(DrillWormPathPoint, PhysicsPathPoint, IsLeftSpoonShoot, IsRightSpoonShoot, LeftSpoonShootDelay,
         RightSpoonShootDelay, TailAngleLimits)
};

// The tip of the worm's tail, which bounces off a shield.
class DrillWormEndOfTail : public Component {
 public:
  Vector2 ShieldReactVelocity{30, 30};
  FIELDS(DrillWormEndOfTail, Component, ShieldReactVelocity)
};

// Marks the worm's drill.
class DrillWormBoer : public Component {
  FIELDS(DrillWormBoer, Component)
};

// Marks the object that leads the worm along its path.
class DrillWormPathObject : public Component {
  FIELDS(DrillWormPathObject, Component)
};

}  // namespace Logic::Additional
