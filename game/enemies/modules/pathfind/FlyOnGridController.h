#pragma once
#include "game/enemies/modules/pathfind/AStarSearch.h"
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {
class FlyWeaponGeneric;
}

namespace Logic::Pathfind {

// Lets its object roam a fly grid: it draws a cell, searches the way there, flies it, and draws the next.
//   Initialize once, then for each flight EnableFly and StartFlying.
class FlyOnGridController : public Component {
  FIELDS(FlyOnGridController, Component)

 public:
  using GridType = PathFindFlyGrid::GridType;
  static constexpr float delayToTryFindEvasion = 3;

  // In cells along each axis; -1 is no bound. Beside a maximum the minimum does not count.
  int minDistanceToNextPointInPoints = -1, maxDistanceToNextPointInPoints = -1;
  float arrivedDestinationPause = 0;  // only kept for its unit
  GridType gridType = GridType::Enemy;
  float flySpeed = 0;
  float flySpeedMultiplier = 1;  // the pace at which each leg begins

  // The one on this object, or a new one, ready for the whole grid.
  static Ref<FlyOnGridController> FitTo(SceneObject& flier, Vector2 unitSize, float speed);
  // The offsets are the columns and rows at the grid's edges where no leg ends.
  virtual void Initialize(Location unitSize, int towerOffset, int rightSideOffset, int topOffset, int bottomOffset);
  void SetGridType(GridType type) { gridType = type; }
  void SetGridOffset(int towerOffset, int rightSideOffset, int topOffset, int bottomOffset);
  void SetFlySpeed(float speed) { flySpeed = speed; }

  float LegPace() const { return legPace; }
  void SetLegPace(float pace) { movingTween.TimeScale(legPace = pace); }  // of the present leg only
  void EnableFly();
  void DisableFly() { isEnabled = false; }  // the present leg is flown to its end
  virtual void StartFlying();               // from the grid's right edge
  virtual void StartFlying(int fromGridPointX, int fromGridPointY);
  virtual void StopFly();
  virtual void PauseFlying() { PauseMoving(); }
  virtual void UnPauseFlying() { EnableFly(); }
  void PauseMoving();
  void RestoreMoving();  // only a leg that was paused
  void OnWeaponFreezed() { PauseMoving(); }
  void OnWeaponUnFreezed() {}
  virtual void OnWeaponDestroyed() { movingTween.Kill(); }
  virtual bool IsMoving() const { return movingTween.IsPlaying(); }
  bool IsEnabled() const { return isEnabled; }

  void StartEvasion();
  void GetNextEvasionVector();  // plans and begins the next leg
  Location GetRandomPosition() const;
  void OnDestinationAchieved();
  Location ActualPoint() const { return actualPoint; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override { movingTween.Kill(); }

 protected:
  Tween movingTween;

 private:
  PathFindFlyGrid::PathGrid& Grid() const { return *flyGrid->GetGrid(gridType); }
  Location AnyCellAtRightEdge() const;
  bool IsAtWantedDistance(Location cell) const;
  void FlyAlong(const std::vector<Location>& path);
  void DriftWithView();
  void EndLeg();
  void CheckWayAhead(const std::vector<Vector3>& waypoints, int reached);
  void OnObstacleSpawned(Ref<SceneObject> obstacle);
  Routine TryNextEvasionDelay();

  Location unitSize;
  int towerOffset = 0, rightSideOffset = 0, topOffset = 0, bottomOffset = 0;
  Ref<PathFindFlyGrid> flyGrid;
  Location actualPoint;  // where the leg begins while it is planned, then where it ends
  float distanceToFirstFlyPoint = 0;
  float legPace = 1;
  Vector2 drift, lastEye;  // how far the view has carried this leg
  bool isEnabled = false;
  RoutineHandle retry;
  Ref<Weapon::FlyWeaponGeneric> flyWeaponGeneric;
  int tryFindNextEvasion = 0;  // failed searches in a row
  bool squeezes = false;
};

}  // namespace Logic::Pathfind
