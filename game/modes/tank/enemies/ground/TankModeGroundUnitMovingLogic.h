#pragma once
#include <map>
#include <memory>
#include <typeindex>

#include "game/modes/tank/enemies/ground/ATankModeGroundMovingLogic.h"
#include "runtime/physics/Physics.h"

class ITankModeGroundEnemyMoveState;

// Beside a moving logic: the wheels and tracks of other units are obstacles to it.
class TankModeGroundUnitMoverDetectTrackPartsAsObstaclesTag : public Component {
  FIELDS(TankModeGroundUnitMoverDetectTrackPartsAsObstaclesTag, Component)
};

// Steers an enemy on wheels by one of its states at a time, and tells them of obstacles ahead of its leading wheel.
class TankModeGroundUnitMovingLogic : public ATankModeGroundMovingLogic {
 public:
  struct ObstacleDetectedEventArgs {
    Ref<::Collider> Collider;
  };

  // What a state may know of its unit.
  class MoverData {
   public:
    MoverData() = default;
    explicit MoverData(Ref<TankModeGroundUnitMovingLogic> logic) : logic(logic) {}

    ::Logic::Weapon::UnitGroundMoving& Mover() const { return *logic->groundWeapon; }
    const TankModeGroundUnitSettings& UnitSettings() const { return *logic->unitSettings; }
    float StartingPoint() const { return logic->startingPoint; }
    TankModeGroundUnitMovingLogic& Logic() const { return *logic; }

   private:
    Ref<TankModeGroundUnitMovingLogic> logic;
  };

  static constexpr float offsetFromRightScreenSide = 6;

  // Where the area that is searched begins, seen from the leading wheel.
  float ObstacleDetectionOffset = 2.5f, ObstacleDetectionOffsetY = -3;
  float ObstacleDetectionAreaHeight = 6;
  FIELDS(TankModeGroundUnitMovingLogic, ATankModeGroundMovingLogic, ObstacleDetectionOffset, ObstacleDetectionOffsetY,
         ObstacleDetectionAreaHeight)

  Event<ObstacleDetectedEventArgs> ObstacleDetected;  // at every step
  Event<> NoObstacle;                                 // once, when it is gone

  void Initialize() override;

  // Its states, one of each class
  void InitializeStateMachine();
  void AddDefaultStates();
  template <class T>
  void SetInitialState() {
    initialStateType = typeid(T);
  }
  template <class T>
  void AddState(std::shared_ptr<T> state) {
    AddState(typeid(T), std::move(state));
  }
  void ChangeState(std::type_index t);
  template <class T>
  void ChangeState(float delay) {
    ChangeStateLater(typeid(T), delay);
  }
  template <class T>
  void ChangeStateIfNot(float delay) {
    if (currentStateType != std::type_index(typeid(T))) ChangeState<T>(delay);
  }
  void CancelStateChanging() { stateChanger.Stop(); }
  ITankModeGroundEnemyMoveState* CurrentState() const;

  // What lies ahead
  Vector2 GetFrontPoint(float offsetX) const { return GetFrontPoint(Side(), offsetX); }
  Vector2 GetFrontPoint(MovingSide side, float offsetX) const;
  Vector2 GetFrontDirection() const { return {Side() == MovingSide::LeftToRight ? 1.0f : -1.0f, 0}; }
  Vector2 GetFrontRayDirection(MovingSide side) const;
  Rect GetOverlapArea() const;
  RayHit RaycastInFront(int layerMask, float distance) const;
  Ref<Collider> GetObstacleInFront() const { return GetObstacleInFront(obstaclesLayerMask); }
  Ref<Collider> GetObstacleInFront(int layerMask) const;
  Ref<Collider> GetObstacleInFrontOf(MovingSide side, PhysicsFilter filter) const;
  bool CanMoveTo(float /*xPosition*/) const { return !GetObstacleInFront(); }
  Ref<Collider> LastObstacle() const { return lastObstacle; }
  int ObstaclesLayerMask() const { return obstaclesLayerMask; }

  void OnEnabled() override;
  void OnPhysicsStep() override;
  void OnDisabled() override { stateWhenShown = currentStateType; }

 protected:
  void OnUnitSpawned() override;

 private:
  void AddState(std::type_index type, std::shared_ptr<ITankModeGroundEnemyMoveState> state);
  void ChangeStateLater(std::type_index type, float delay);
  static Routine EnterInitialState(Ref<TankModeGroundUnitMovingLogic> logic);
  MovingSide Side() const { return groundWeapon ? groundWeapon->GetMovingSide() : MovingSide::RightToLeft; }
  float Speed() const;

  std::map<std::type_index, std::shared_ptr<ITankModeGroundEnemyMoveState>> states;
  std::optional<std::type_index> initialStateType, currentStateType, stateWhenShown;
  RoutineHandle stateChanger;
  float startingPoint = 0;
  Ref<Collider> lastObstacle;
  bool hadObstacle = false;  // the last one may have been destroyed since
  int obstaclesLayerMask = 0, trackPartLayer = 0;
  float maxVelocity = 0;
  bool canCacheVelocity = false;  // not while the push of its start lasts
  float cacheVelocityDelay = 1;
};
