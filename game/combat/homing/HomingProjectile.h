#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Projectile {
class BaseProjectile;

namespace Extensions {

// Beside a projectile: for a while after the shot it bends the flight towards the enemy part that lies nearest to its
// line, without changing the speed.
class HomingProjectile : public Component {
 public:
  int skipFixedFrames = 5;  // physics steps from one search to the next
  float duration = 1;       // of the steering
  float aimingSpeed = 5;    // added towards the target in each step
  float aimingSector = 25;  // in degrees: the cone in which it looks
  FIELDS(HomingProjectile, Component, skipFixedFrames, duration, aimingSpeed, aimingSector)

  void OnCreated() override;
  void OnDisabled() override { closestTargetFound = isFindingTarget = false; }
  void OnPhysicsStep() override;
  void OnContactEnter(const Contact&) override { isFindingTarget = false; }

 private:
  struct Search {
    Vector2 from, direction;
    float best = INFINITY;
  };

  void OnShot(Ref<BaseProjectile>);
  Routine FindTarget();
  void SearchOnce();
  void ConsiderCrew(Search& search, const Character::CharacterBase& character);
  void Consider(Search& search, Vector2 candidate);

  Ref<BaseProjectile> projectile;
  Vector2 closestTarget;  // where it was when it was chosen
  bool closestTargetFound = false, isFindingTarget = false;
  float timer = 0;
  RoutineHandle targetFinder;
};

}  // namespace Extensions
}  // namespace Logic::Projectile
