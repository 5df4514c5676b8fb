#pragma once
#include "runtime/object/SceneObject.h"

class Body;

namespace Logic::Projectile {

class BaseProjectile;

// Steers a projectile through a row of points to a final target. It flies along its -x axis.
class TrajectoryByPointsFly : public Component {
 public:
  float rotationSpeed = 10;  // degrees a second, for a point straight to its side
  float maxMoveSpeed = 10;
  float moveSpeed = 2;
  int minRandomPathPoins = 6, maxRandomPathPoins = 10;  // no more than 0: no random path
  float sphereRadius = 20;                              // around the first point, in which the others lie
  float lerpFactor = 1;                                 // the share of its full speed that it gains in a second
  float firstPointOffset = 0;
  float firstPointDirectionAdjustment = 0;  // degrees from its up
  FIELDS(TrajectoryByPointsFly, Component, rotationSpeed, maxMoveSpeed, moveSpeed, minRandomPathPoins,
         maxRandomPathPoins, sphereRadius, lerpFactor, firstPointOffset, firstPointDirectionAdjustment)

  Event<Vector2> TargetSetted;
  Event<> ArriveAtFinalPosition;  // at every step that it is there
  float CurrentMoveSpeed = 0;
  bool IsRandomPathEnabled = false;

  void Init();
  void ResetData();
  void GenerateRandomPath();
  void AddPoint(Vector2 point) { followPathTargets.push_back(point); }
  void SetFollowPath(std::vector<Vector2> path);
  void SetFinalTarget(const Transform& target) { SetFinalTarget(Vector2(target.Position())); }
  void SetFinalTarget(Vector2 target);
  void Launch();

  const std::vector<Vector2>& Path() const { return followPathTargets; }
  float ActualMaxMoveSpeed() const { return maxMoveSpeed; }
  float ActualMoveToPositionSpeed() const { return moveSpeed; }
  int ActualMinPathPointsCount() const { return minRandomPathPoins; }
  int ActualMaxPathPointsCount() const { return maxRandomPathPoins; }

  void OnCreated() override;
  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;

 private:
  void SteerAtFirstPoint();
  void SteerAtNextPoint();
  void SteerAtFinalTarget();

  Ref<BaseProjectile> controlProjectile;
  Ref<Body> rb;
  std::vector<Vector2> followPathTargets;
  size_t currentTargetIndex = 0;
  Vector2 currentTargetPosition;
  Vector2 finalTargetPosition;  // (0, 0) is none
  bool isGoToMainTarget = false;
  float time = 0;
};

}  // namespace Logic::Projectile
