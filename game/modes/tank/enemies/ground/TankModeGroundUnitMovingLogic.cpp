/*
 * Keeps one move state current and tells it what lies ahead. Initialize builds the states and
 * joins the unit, whose spawn starts a routine that waits for the loading screen to go and then
 * enters the initial state. Each physics step searches an area before the leading wheel and raises
 * ObstacleDetected or NoObstacle, which the states can listen to while they are current. Hiding
 * the unit remembers its state, and showing it enters that state anew.
 */
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/core/util/Logger.h"
#include "game/modes/tank/enemies/ground/MoverState_MoveNearPoint.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

void TankModeGroundUnitMovingLogic::Initialize() {
  InitializeStateMachine();
  trackPartLayer = Layers::Number("TrackPart");
  obstaclesLayerMask = Layers::Mask({"Platform", "Obstacle", "Default"});
  // The layer is a number while the mask has one bit for each layer, hence the shift: layer 9
  // would add 512.
  if (Get<TankModeGroundUnitMoverDetectTrackPartsAsObstaclesTag>()) obstaclesLayerMask |= 1 << trackPartLayer;
  JoinUnit();
}

void TankModeGroundUnitMovingLogic::InitializeStateMachine() {
  auto own = Get<ITankModeGroundUnitMovingLogicStateMachineInitializer>();
  own ? own->Initialize(*this) : AddDefaultStates();
  // States have to be added before this loop, which is what gives them their MoverData.
  for (const auto& [type, state] : states) state->Initialize(MoverData(this));
}

void TankModeGroundUnitMovingLogic::AddDefaultStates() {
  SetInitialState<MoverState_MoveNearPoint>();
  AddState(std::make_shared<MoverState_MoveNearPoint>());
}

void TankModeGroundUnitMovingLogic::AddState(std::type_index type,
                                             std::shared_ptr<ITankModeGroundEnemyMoveState> state) {
  if (!states.try_emplace(type, std::move(state)).second) Dev::Logger::LogError("A move state is added twice", object);
}

void TankModeGroundUnitMovingLogic::OnUnitSpawned() {
  startingPoint = groundWeapon->CurrentPositionX();
  groundWeapon->InitVolumeAdjuster();
  // Runs on the scene's holder, so that it outlasts a hiding of the unit. The unit may also be
  // destroyed meanwhile, which is why the routine holds a Ref and tests it after its waits.
  CoroutineHolder::OneScene()->StartRoutine(EnterInitialState(this));
  // A new spawn measures its top speed afresh. Until the delay is over, the search area follows
  // the current speed instead.
  maxVelocity = 0;
  canCacheVelocity = false;
  InvokeDelayed(CoroutineHolder::OneScene(), cacheVelocityDelay, [logic = Ref<Self>(this)] {
    if (logic) logic->canCacheVelocity = true;
  });
}

Routine TankModeGroundUnitMovingLogic::EnterInitialState(Ref<TankModeGroundUnitMovingLogic> logic) {
  co_await RealSeconds(0.2f);
  co_await While([] { return LoadingScreen::instance && LoadingScreen::instance->IsLoading(); });
  if (!logic) co_return;
  if (logic->object.IsActive())
    logic->ChangeState(logic->initialStateType.value());
  else
    logic->stateWhenShown = logic->initialStateType;
}

// Hiding has ended whatever its state was waiting for.
void TankModeGroundUnitMovingLogic::OnEnabled() {
  // The exchange empties the stored type, so one hiding leads to one entry. Nothing is stored
  // before the first state, and then nothing happens here.
  if (auto type = std::exchange(stateWhenShown, std::nullopt)) ChangeState(*type);
}

// The current type is accepted too: its state is left and entered again, which renews its
// subscriptions and routines when the unit is shown. A type that was never added leaves the
// current state as it is.
void TankModeGroundUnitMovingLogic::ChangeState(std::type_index t) {
  if (!states.contains(t)) return Dev::Logger::LogError("A move state was never added", object);
  if (CurrentState()) CurrentState()->Exit();
  // Set before Enter, so that a change of state asked for during Enter leaves the new state and
  // not the old one.
  currentStateType = t;
  CurrentState()->Enter();
}

void TankModeGroundUnitMovingLogic::ChangeStateLater(std::type_index type, float delay) {
  // At most one delayed change is pending, and the latest request wins.
  CancelStateChanging();
  stateChanger = InvokeDelayed(this, delay, [this, type] { ChangeState(type); });
}

ITankModeGroundEnemyMoveState* TankModeGroundUnitMovingLogic::CurrentState() const {
  // The lookup cannot throw, as ChangeState sets the type only after finding it among the states,
  // and none is removed.
  return currentStateType ? states.at(*currentStateType).get() : nullptr;
}

void TankModeGroundUnitMovingLogic::OnPhysicsStep() {
  if (!groundWeapon) return;
  // Only grows until the next spawn, so a unit that has slowed down or stopped still looks as far
  // ahead as at its fastest.
  if (canCacheVelocity) maxVelocity = std::max(maxVelocity, Speed());
  Ref<Collider> obstacle = GetObstacleInFront();
  if (obstacle)
    ObstacleDetected({obstacle});
  else if (hadObstacle)
    NoObstacle();
  // Stored after the events, so a handler that asks for LastObstacle gets the result of the step
  // before.
  lastObstacle = obstacle;
  hadObstacle = static_cast<bool>(obstacle);
}

float TankModeGroundUnitMovingLogic::Speed() const {
  Ref<WeaponPart> part = groundWeapon->partToCheckPosition;
  return part && part->GetRigidbody() ? std::fabs(part->GetRigidbody()->Velocity().x) : 0;
}

Vector2 TankModeGroundUnitMovingLogic::GetFrontPoint(MovingSide side, float offsetX) const {
  if (!groundWeapon) return {};
  bool goesLeft = side == MovingSide::RightToLeft;
  // The suspension's front wheel leads on the way left, its rear wheel on the way right. Without a
  // wheel, the mover's own position serves.
  Ref<WeaponPart> wheel =
      (goesLeft ? groundWeapon->suspension.FrontWheel() : groundWeapon->suspension.RearWheel()).part;
  Vector2 place = wheel ? Vector2(wheel->transform.Position()) : groundWeapon->CurrentPosition();
  return place + Vector2{goesLeft ? -offsetX : offsetX, ObstacleDetectionOffsetY};
}

// Straight up, or straight down for a unit on its back.
Vector2 TankModeGroundUnitMovingLogic::GetFrontRayDirection(MovingSide) const {
  return groundWeapon ? Vector2{0, Direction(groundWeapon->CurrentEulerAngle() + 90).y}.Normalized() : Vector2{};
}

// The faster the unit can go, the farther it looks.
Rect TankModeGroundUnitMovingLogic::GetOverlapArea() const {
  if (!groundWeapon || !groundWeapon->partToCheckPosition) return {};
  // The clamp bounds the width: a speed of 0.3 still searches 1 ahead, and one of 12 no more than
  // 7.
  Vector2 half =
      Vector2{std::clamp(canCacheVelocity ? maxVelocity : Speed(), 1.0f, 7.0f), ObstacleDetectionAreaHeight} / 2;
  // For an upright unit going left with its wheel at (10, 5), a speed of 4 and the default offsets
  // and height, the front point is (7.5, 2) and half is (2, 3). The center is then (5.5, 5), and
  // the area spans 3.5 to 7.5 across and 2 to 8 upward.
  Vector2 center =
      GetFrontPoint(ObstacleDetectionOffset) + GetFrontRayDirection(Side()) * half.y + GetFrontDirection() * half.x;
  return Rect::Between(center - half, center + half);
}

RayHit TankModeGroundUnitMovingLogic::RaycastInFront(int layerMask, float distance) const {
  // Starts at the same height as the search area and is as long as that is high, so both cover the
  // same vertical span.
  return Physics::Ray(GetFrontPoint(distance), GetFrontRayDirection(Side()), ObstacleDetectionAreaHeight,
                      {.layers = layerMask});
}

Ref<Collider> TankModeGroundUnitMovingLogic::GetObstacleInFront(int layerMask) const {
  return GetObstacleInFrontOf(Side(), {.layers = layerMask, .triggers = false});
}

Ref<Collider> TankModeGroundUnitMovingLogic::GetObstacleInFrontOf(MovingSide, PhysicsFilter filter) const {
  Rect area = GetOverlapArea();
  // The area is empty when the mover or the part it watches is missing; then nothing counts as an
  // obstacle.
  if (area.width <= 0 || area.height <= 0) return nullptr;
  filter.most = 1;
  std::vector<Ref<Collider>> found = Physics::OverlapBox(area.Center(), area.Size(), 0, filter);
  if (found.empty()) return nullptr;
  const SceneObject& thing = found.front()->object;
  Ref<Body> body = found.front()->GetBody();
  // Lying on a searched layer is not enough, for a tag has to mark the thing as blocking. A tank
  // trap bears its tag on the object of its body, not necessarily on that of the collider. Parts
  // on the track layer need the CatapultPart tag as well, and the default mask finds them only if
  // the unit has the component that adds this layer.
  bool blocks = thing.HasTag("TankModeObstaclePart") || thing.HasTag("Platform") ||
                (body && body->object.HasTag("TankTrap")) ||
                (thing.Layer() == trackPartLayer && thing.HasTag("CatapultPart"));
  return blocks ? found.front() : nullptr;
}
