/*
 * Flies an object over a shared grid, leg by leg. Initialize makes sure the grid exists and
 * StartFlying notes the entry cell; GetNextEvasionVector then draws a goal, searches a path and
 * hands it to FlyAlong, whose tween calls EndLeg, which plans the next leg. Planning does nothing
 * while isEnabled is false, so EnableFly comes before StartFlying. On a tank mode grid a leg also
 * drifts with the camera, and CheckWayAhead can end it early.
 */
#include "game/enemies/modules/pathfind/FlyOnGridController.h"

#include "game/core/events/EventManager.h"
#include "game/core/math/Polyline.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/pathfind/TankModePathFindFlyGrid.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"

namespace Logic::Pathfind {

Ref<FlyOnGridController> FlyOnGridController::FitTo(SceneObject& flier, Vector2 size, float speed) {
  Ref<FlyOnGridController> flight = flier.Get<FlyOnGridController>();
  if (!flight) flight = flier.Add<FlyOnGridController>();
  flight->Initialize({size.x, size.y}, 0, 0, 0, 0);
  flight->SetFlySpeed(speed);
  return flight;
}

void FlyOnGridController::Initialize(Location size, int tower, int rightSide, int top, int bottom) {
  flySpeedMultiplier = 1;
  flyGrid = PathFindFlyGrid::instance;
  if (!flyGrid) flyGrid = SceneObject::Create("FlyGridController").Add<PathFindFlyGrid>();
  // The grid is laid out for the type held now, so SetGridType has to come before Initialize.
  if (!flyGrid->GetGrid(gridType)) flyGrid->Initialize(gridType);
  unitSize = size;
  SetGridOffset(tower, rightSide, top, bottom);
  flyWeaponGeneric = Get<Weapon::FlyWeaponGeneric>();
}

void FlyOnGridController::SetGridOffset(int tower, int rightSide, int top, int bottom) {
  towerOffset = tower;
  rightSideOffset = rightSide;
  topOffset = top;
  bottomOffset = bottom;
}

void FlyOnGridController::OnEnabled() {
  EventManager::obstacleSpawned.Add(this, &Self::OnObstacleSpawned);
  movingTween.Play();
}

void FlyOnGridController::OnDisabled() {
  EventManager::obstacleSpawned.Remove(this, &Self::OnObstacleSpawned);
  movingTween.Pause();
}

void FlyOnGridController::EnableFly() {
  isEnabled = true;
  movingTween.Play();
}

void FlyOnGridController::StopFly() {
  isEnabled = false;
  // Killed, not paused, so RestoreMoving is not meant to pick this leg up again; PauseMoving keeps
  // it.
  movingTween.Kill();
}

void FlyOnGridController::PauseMoving() {
  isEnabled = false;
  movingTween.Pause();
}

void FlyOnGridController::RestoreMoving() {
  if (!movingTween) return;
  EnableFly();
  UnPauseFlying();
}

Location FlyOnGridController::AnyCellAtRightEdge() const {
  return {Grid().size[0] - 1, Random::Shared().Range(0, Grid().size[1])};
}

void FlyOnGridController::StartFlying() {
  flySpeedMultiplier = 1;
  Location entry = AnyCellAtRightEdge();
  // Named with its class, so that an override in a derived class is not called.
  FlyOnGridController::StartFlying(entry.x, entry.y);
}

void FlyOnGridController::StartFlying(int fromGridPointX, int fromGridPointY) {
  actualPoint = {fromGridPointX, fromGridPointY};
  // FlyAlong adds this once to the length of the first leg, which gives the flier time to come in
  // from where it stands.
  distanceToFirstFlyPoint = Distance(transform.Position(), Vector3(Grid().cellsPosition(actualPoint.x, actualPoint.y)));
  StartEvasion();
}

void FlyOnGridController::StartEvasion() {
  // A retry still waiting would plan a second leg on top of this one.
  retry.Stop();
  GetNextEvasionVector();
}

// Walled in, it searches from the grid's corner; when that fails too, it waits for the sky to clear. After that it
// squeezes through any gap: a day would wait for ever for who never comes.
void FlyOnGridController::GetNextEvasionVector() {
  constexpr int lastTryFromHere = 100, lastTry = 199;
  std::optional<AStarSearch> search;
  // The counter is a member and outlives the call. Tries 0 to 100 start from the nearest free
  // cell, 101 to 199 from cell (0, 0), and at 200 it gives up and waits.
  for (; isEnabled; tryFindNextEvasion++) {
    actualPoint = tryFindNextEvasion > lastTryFromHere
                      ? Location{}
                      : flyGrid->FindNearestCellPoint(gridType, transform.Position()).value_or(Location{});
    Location goal = GetRandomPosition();
    if (tryFindNextEvasion > lastTry) {
      if (!retry && object.IsActive()) retry = StartRoutine(TryNextEvasionDelay());
      tryFindNextEvasion = 0;
      return;
    }
    Location room = squeezes ? Location{1, 1} : unitSize;
    // A search in vain has seen all that can be reached from its start: hundreds more would take a frame's whole time.
    bool hasSeenAll = search && search->start == actualPoint && !search->Reaches(search->goal);
    // A skipped goal still counts as a try. The old result holds because neither the grid nor the
    // room changes within this loop.
    if (hasSeenAll && !search->Reaches(goal)) continue;
    search.emplace(Grid().indexesGrid, actualPoint, goal, room);
    std::vector<Location> path = search->FindPath();
    // No way gives an empty path, and a goal equal to the start gives one cell; neither makes a
    // leg.
    if (path.size() < 2) continue;
    tryFindNextEvasion = 0;
    squeezes = false;
    actualPoint = goal;
    return FlyAlong(path);
  }
}

Routine FlyOnGridController::TryNextEvasionDelay() {
  co_await Seconds(delayToTryFindEvasion);
  // Cleared before planning, because GetNextEvasionVector starts no new wait while the handle is
  // set.
  retry = {};
  squeezes = true;
  GetNextEvasionVector();
}

// The longer it draws in vain, the less it asks of a cell.
Location FlyOnGridController::GetRandomPosition() const {
  constexpr int lastChoosyTry = 98, lastTry = 101;
  const SquareGrid& cells = Grid().indexesGrid;
  auto [columns, rows] = Grid().size;
  std::optional<Location> fallback;
  for (int attempt = 0;; attempt++) {
    Location cell{Random::Shared().Range(towerOffset, columns - rightSideOffset),
                  Random::Shared().Range(topOffset, rows - bottomOffset)};
    // Attempts 0 to 98 insist on a cell that passes IsNotPriority, and 99 and 100 drop that wish.
    // Attempt 101 takes the last cell that failed only on distance, or else whatever was just
    // drawn, which the search may then find out of reach.
    if (attempt == lastTry) return fallback.value_or(cell);
    if (attempt <= lastChoosyTry && !cells.IsNotPriority(cell)) continue;
    if (cell.x == actualPoint.x || cell.y == actualPoint.y || !cells.PassableWithOffset(cell, unitSize)) continue;
    if (IsAtWantedDistance(cell)) return cell;
    fallback = cell;
  }
}

bool FlyOnGridController::IsAtWantedDistance(Location cell) const {
  int across = std::abs(actualPoint.x - cell.x), down = std::abs(actualPoint.y - cell.y);
  // The maximum binds the longer axis: with 3, a cell 3 across and 2 down will do, one 4 across
  // will not. The minimum below binds the shorter axis: with 2, a cell 5 across and 1 down is
  // refused, while -1 lets each cell through.
  if (maxDistanceToNextPointInPoints != -1) return std::max(across, down) <= maxDistanceToNextPointInPoints;
  return std::min(across, down) >= minDistanceToNextPointInPoints;
}

void FlyOnGridController::FlyAlong(const std::vector<Location>& path) {
  std::vector<Vector3> waypoints;
  for (Location cell : path) waypoints.push_back(Grid().cellsPosition(cell.x, cell.y));
  float length = std::exchange(distanceToFirstFlyPoint, 0.0f) + PolylineLength(waypoints);
  movingTween.Kill();
  legPace = flySpeedMultiplier;
  // A length of 12 at speed 4 lasts 3 seconds, and a pace of 1.5 makes that 2. The point callback
  // holds its own copy of the waypoints, as it outlives this call.
  movingTween = MoveAlong(transform, PathShape::Smooth, waypoints, length / flySpeed)
                    .TimeScale(legPace)
                    .Owner(this)
                    .OnPoint([this, waypoints](int reached) { CheckWayAhead(waypoints, reached); })
                    .OnEnd([this] { EndLeg(); });
  drift = {};
  if (!dynamic_cast<TankModePathFindFlyGrid*>(flyGrid.Get())) return;
  lastEye = Camera::Main()->transform.Position();
  // Taking the camera's place anew on play leaves out what it travelled during a pause.
  movingTween.OnPlay([this] { lastEye = Camera::Main()->transform.Position(); }).OnUpdate([this] { DriftWithView(); });
}

// The tank is faster than most fliers, and can't shoot at what it has left behind. So a leg travels with its grid.
void FlyOnGridController::DriftWithView() {
  Vector2 eye = Camera::Main()->transform.Position();
  drift = drift + eye - std::exchange(lastEye, eye);
  // The whole drift is added, not just this frame's step, so the tween must have written its own
  // undrifted place first.
  transform.SetPosition(transform.Position() + Vector3(drift));
}

void FlyOnGridController::EndLeg() {
  // The next leg is planned before the weapon hears of the arrival.
  GetNextEvasionVector();
  OnDestinationAchieved();
}

void FlyOnGridController::OnDestinationAchieved() {
  if (flyWeaponGeneric) flyWeaponGeneric->DestinationAchieved();
}

// On the tank's road the grid travels on: the goal may drop out of it, and the tank may get in the way.
void FlyOnGridController::CheckWayAhead(const std::vector<Vector3>& waypoints, int reached) {
  const std::vector<NoFlyZone>& zones = flyGrid->NoFlyZonePolygonColldierPoins();
  if (zones.empty()) return;
  const Cells<Vector2>& places = Grid().cellsPosition;
  float goalX = waypoints.back().x + drift.x;
  // The waypoints date from the start of the leg, so the drift is added before comparing them with
  // the grid. On the left a goal counts as gone once it is past the second column, one cell early.
  bool isGoalGone = goalX < places(1, 0).x || goalX > places(places.Width() - 1, 0).x;
  auto next = static_cast<size_t>(reached + 1);
  auto barsTheWay = [&](const NoFlyZone& zone) {
    // After the last waypoint there is no next one to test.
    return next < waypoints.size() && zone.Contains(Vector2(waypoints[next]) + drift);
  };
  if (!isGoalGone && std::ranges::none_of(zones, barsTheWay)) return;
  transform.SetPosition(transform.Position() + Vector3(drift));  // the next leg begins where it is seen
  EndLeg();
}

// By then the grid has marked the obstacle.
void FlyOnGridController::OnObstacleSpawned(Ref<SceneObject>) {
  CallAfter(0.1f, Clock::Real, this, [this] {
    // Only a leg whose end cell is no longer empty is given up; the others fly on.
    if (!flyGrid || Grid().indexesGrid.tiles(actualPoint.x, actualPoint.y) == TileType::Empty) return;
    actualPoint = AnyCellAtRightEdge();
    // Killed at once, since planning may fail and would leave the old leg running.
    movingTween.Kill();
    GetNextEvasionVector();
  });
}

}  // namespace Logic::Pathfind
