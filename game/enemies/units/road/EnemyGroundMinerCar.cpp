/*
 * Lays mines by turning driven distance into crane work. OnFrame watches x fall, halts the car and
 * starts a tween sequence that swings the arm over the stack and lowers the rope. The magnet's
 * touch or the end of the lowering, whichever comes first, replaces it with a second sequence that
 * carries the mine to the drop point, lets go and sends the car on. Steps hand their targets on
 * through small shared records. InitializeWeapon must run before the crane works, since it
 * measures the arm that all aiming rests on. Respawn and destruction both cut the crane short.
 */
#include "game/core/pools/InitializationSettings.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/units/road/BlowUp.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/level/props/ISpringAttachPartsController.h"
#include "game/level/props/lines/RopeLineRenderer.h"
#include "game/modes/tank/enemies/ground/ITankModeGroundUnitMovingLogic.h"
#include "game/modes/tank/enemies/ground/MoverState_MoveToPlayerTank.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/DistanceJoint.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// Drives at the tank, and stops every few lengths to take a mine from its stack with a crane and lay it on the road.
// The arm is drawn 45 degrees to the right of straight up; stack and drop point lie to the right of its hinge.
class EnemyGroundMinerCar : public GroundWeaponGeneric,
                            public ICollisionDetector,
                            public ISpringAttachPartsController,
                            public ITankModeGroundUnitMovingLogicStateMachineInitializer {
 public:
  // A tween reads these only when its turn has come, so an earlier step can still fill them in.
  struct RopeLengthChange {
    // SetRopeLength takes the height of the load off the second value, so the rope ends shorter
    // than what is stored here.
    float from = 0, to = 0;
  };
  struct BalkRotationChange {
    float toX = 0;  // in the world
  };

  Ref<Transform> minesStack, craneUpPoint, mineDropPoint;
  Ref<ChildToParentCollision> minesStackCollision;
  Ref<SceneObject> magniteCollision;
  Ref<HingeJoint> craneBalk;
  Ref<DistanceJoint> craneRope;
  Ref<UniversalWeapon::UniversalWeaponCannon> miner;  // whose projectile is the mine
  Ref<WeaponPart> ropeHolder;
  Ref<SpriteRenderer> craneRopeRenderer;  // as wide as the rope
  Ref<Sprite> ropeTexture;
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<WeaponPart>> brokeWhenExploded;
  Ref<ParticleSystem> magnetFx;
  Ref<WeaponPart> propeller;
  PlaySoundSettings propellerFx, plantMineFx, craneWorkFx;
  RangedFloat moveBeforeMining{6, 7};
  float balkRotationDuration = 2, ropeChangeLengthDuration = 2, stageDelay = 0.2f;
  FIELDS(EnemyGroundMinerCar, GroundWeaponGeneric, minesStack, craneUpPoint, mineDropPoint, minesStackCollision,
         magniteCollision, craneBalk, craneRope, miner, ropeHolder, craneRopeRenderer, ropeTexture, explosive,
         brokeWhenExploded, magnetFx, propeller, propellerFx, plantMineFx, craneWorkFx, moveBeforeMining,
         balkRotationDuration, ropeChangeLengthDuration, stageDelay)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void Initialize(TankModeGroundUnitMovingLogic& logic) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnArrivedToDestination() override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  const std::vector<Ref<WeaponPart>>& GetAttachedToStringParts() const override { return noParts; }
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void BeginPlantingMine();
  void TakeMine();
  void EndPlantingMine();
  void DropMine();
  void DriveOnIfFree();
  Tween RotateBalkAbove(std::shared_ptr<BalkRotationChange> target);
  Tween SetRopeLength(std::shared_ptr<RopeLengthChange> changes);
  float BalkAngleAbove(float x) const;
  void LockBalk(float jointAngle);
  float HeightAbove(const Transform& place) const;  // of the crane's tip
  Vector2 DefaultCranePosition() const;
  void PlanNextMine();

  void TryExplode();
  void OnRopeHolderBroken(Ref<WeaponPart>);
  void OnPropellerBroken(Ref<WeaponPart>) { StopPropellerSound(); }
  void PlayPropellerSound();
  void StopPropellerSound();

  static inline const std::vector<Ref<WeaponPart>> noParts;  // the drawn rope hangs below the arm, and goes with that

  float craneUpAdjustment = 0, craneBalkLength = 0, initialRopeDistance = 0;
  Vector2 defaultCraneLocalPosition;  // as what carries the arm sees it
  Ref<TankModeGroundUnitMovingLogic> mover;
  float lastMineX = 0, nextMineShift = 0;
  bool isWaitingForMinesStack = false, weaponDestroyed = false, propellerSoundPlaying = false;
  // Holds one sequence at a time; whoever starts another kills this one first, or two would pull
  // at the same arm and rope.
  Tween craneAnimation;
};

void EnemyGroundMinerCar::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  minesStackCollision->AddBaseController(this);
  // Measured with the arm still in its drawn pose. A tip 3 right of the hinge and 3 above it lies
  // 45 degrees off straight up, at a length of about 4.24.
  Vector2 arm = Vector2(craneUpPoint->Position()) - craneBalk->WorldAnchor();
  craneUpAdjustment = SignedAngle({0, 1}, arm);
  craneBalkLength = arm.Length();
  initialRopeDistance = craneRope->distance;
  // Kept relative to the carrying body, since the car will have driven on by the time the arm
  // swings home.
  defaultCraneLocalPosition = craneBalk->ConnectedBody()->transform.ToLocal(craneUpPoint->Position());
  ropeHolder->BrokenBase.Remove(this, &Self::OnRopeHolderBroken);
  ropeHolder->BrokenBase.Add(this, &Self::OnRopeHolderBroken);
  if (explosive) explosive->InitExplosive(this, ::GameSide::AI);
  propeller->BrokenBase.Add(this, &Self::OnPropellerBroken);
  onSpawned().Add(this, &Self::PlanNextMine);  // only then does it stand at its new place
}

void EnemyGroundMinerCar::Initialize(TankModeGroundUnitMovingLogic& logic) {
  constexpr float lookAhead = 10;
  // Set only here, and null until then, which is why the other methods test it.
  mover = logic;
  logic.ObstacleDetectionOffset = lookAhead;
  logic.SetInitialState<MoverState_MoveToPlayerTank>();
  logic.AddState(std::make_shared<MoverState_MoveToPlayerTank>(lookAhead));
}

// Its last life may have ended with the crane at work.
void EnemyGroundMinerCar::SpawnWeapon() {
  // Killed before the reset, or the old sequence would go on moving arm and rope over the values
  // set below.
  craneAnimation.Kill();
  LockBalk(0);
  craneRope->distance = initialRopeDistance;
  if (explosive) explosive->ResetExplosion();
  GroundWeaponGeneric::SpawnWeapon();
  isWaitingForMinesStack = weaponDestroyed = false;
  magnetFx->Stop();
  PlayPropellerSound();
}

void EnemyGroundMinerCar::PlanNextMine() {
  // Each stretch counts from where the car stands now. From x = 100 with a shift of 6.5, the next
  // stop comes once x falls below 93.5.
  lastMineX = unitGroundMoving->CurrentPositionX();
  nextMineShift = moveBeforeMining.Random();
}

void EnemyGroundMinerCar::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  miner->StopWeaponShooting();
  if (weaponDestroyed || unitGroundMoving->CurrentPositionX() >= lastMineX - nextMineShift) return;
  // Planned before the crane starts: this moves the threshold away from the present x, so the next
  // frame does not begin the work anew.
  PlanNextMine();
  unitGroundMoving->StopWeaponMoving(false);
  BeginPlantingMine();
}

void EnemyGroundMinerCar::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  if (mover) mover->ChangeState<MoverState_MoveToPlayerTank>(3);
}

void EnemyGroundMinerCar::BeginPlantingMine() {
  craneAnimation.Kill();
  auto swing = std::make_shared<BalkRotationChange>(minesStack->Position().x);
  auto rope = std::make_shared<RopeLengthChange>(craneRope->distance);
  // The rope's goal depends on where the tip stands after the swing, so it is measured only then.
  // The flag also waits until now, because a magnet brushing the stack during the swing must not
  // count as taking a mine.
  auto reachDown = [this, rope] {
    rope->to = HeightAbove(*minesStack);
    isWaitingForMinesStack = true;
    magnetFx->Play();
  };
  if (CheckShowed()) SoundsManager::PlaySound(craneWorkFx);
  craneAnimation = Tween::Sequence().Owner(this).Append(RotateBalkAbove(swing));
  craneAnimation.Wait(stageDelay).Call(reachDown).Append(SetRopeLength(rope));
  craneAnimation.Call([this] { TakeMine(); });  // it may have lain on the stack all along, or have lost its magnet
}

void EnemyGroundMinerCar::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  // The stack reports the touch, so the magnet is the other party.
  if (&other.object == magniteCollision.Get()) TakeMine();
}

void EnemyGroundMinerCar::TakeMine() {
  // The touch and the end of the lowering can both arrive; clearing the flag as it is read lets
  // the first through and turns the second away.
  if (std::exchange(isWaitingForMinesStack, false)) EndPlantingMine();
}

void EnemyGroundMinerCar::EndPlantingMine() {
  craneAnimation.Kill();
  miner->LoadProjectileToWeapon();
  auto swing = std::make_shared<BalkRotationChange>();
  auto rope = std::make_shared<RopeLengthChange>(craneRope->distance, initialRopeDistance);
  auto aimOverRoad = [this, swing] { swing->toX = mineDropPoint->Position().x; };
  // Measured after the swing, because the tip's height changes with the arm's angle. A drop point
  // above the tip would give a negative height and counts as 0.
  auto measureDrop = [this, rope] { *rope = {craneRope->distance, std::max(0.0f, HeightAbove(*mineDropPoint))}; };
  auto letGo = [this, rope, swing] {
    *rope = {rope->to, initialRopeDistance};
    swing->toX = DefaultCranePosition().x;
    DropMine();
  };
  // Haul in, swing out, lower, let go, then swing home. With the default times that is 0.2 + 2 + 2
  // + 0.2 + 2 + 0.2 + 2 = 8.6, as the joined rope runs beside the last swing.
  craneAnimation = Tween::Sequence().Owner(this);
  craneAnimation.Wait(stageDelay).Append(SetRopeLength(rope));
  craneAnimation.Call(aimOverRoad).Append(RotateBalkAbove(swing));
  craneAnimation.Call(measureDrop).Wait(stageDelay).Append(SetRopeLength(rope));
  craneAnimation.Wait(stageDelay).Call(letGo);
  craneAnimation.Append(RotateBalkAbove(swing)).Join(SetRopeLength(rope));
  craneAnimation.Call([this] { DriveOnIfFree(); });
}

void EnemyGroundMinerCar::DropMine() {
  miner->WeaponShootOutside();
  if (CheckShowed()) SoundsManager::PlaySound(plantMineFx);
  magnetFx->Stop();
}

void EnemyGroundMinerCar::DriveOnIfFree() {
  auto* advance = mover ? dynamic_cast<MoverState_MoveToPlayerTank*>(mover->CurrentState()) : nullptr;
  // With an obstacle or the player ahead the car stays where it is.
  if ((mover && mover->LastObstacle()) || (advance && advance->IsTherePlayerInFront())) return;
  unitGroundMoving->StartWeaponMoving(unitGroundMoving->DestinationMovingPosition(), 1);
}

Tween EnemyGroundMinerCar::RotateBalkAbove(std::shared_ptr<BalkRotationChange> target) {
  struct Turn {
    float start = 0, way = 0;
  };
  auto turn = std::make_shared<Turn>();
  // Runs when the sequence gets here, not when it is built, so it sees the target filled in by the
  // step before. Limits and motor would fight the turn, so they stay off until LockBalk.
  auto release = [this, target, turn] {
    turn->start = craneBalk->transform.Angle();
    turn->way = DeltaAngle(turn->start, BalkAngleAbove(target->toX));
    craneBalk->useLimits = craneBalk->useMotor = false;
  };
  Tween swing = TweenValue(0.0f, 1, balkRotationDuration,
                           [this, turn](float t) { craneBalk->transform.SetAngle(turn->start + t * turn->way); });
  return Tween::Sequence().Owner(this).Call(release).Append(swing).Call([this] { LockBalk(craneBalk->Angle()); });
}

// The sideways distance over the arm's length gives its angle above level. An arm 4 long with x 2
// away gives 0.5, so 60 degrees, and with an adjustment of -45 the transform is set to 15. Adding
// the adjustment fits only an arm drawn at 45 degrees, and the distance loses its sign, so targets
// must lie to the right of the hinge.
float EnemyGroundMinerCar::BalkAngleAbove(float x) const {
  float ratio = std::fabs(craneBalk->WorldAnchor().x - x) / craneBalkLength;
  // An arm of no length divides by zero; it then keeps its present angle.
  if (!std::isfinite(ratio)) return craneBalk->transform.Angle();
  // A target out of reach lays the arm level: 5 away with an arm of 4 gives 1.25, held to 1.
  return std::acos(std::min(ratio, 1.0f)) * RadiansToDegrees + craneUpAdjustment;
}

void EnemyGroundMinerCar::LockBalk(float jointAngle) {
  // Equal limits leave the joint no play, so the arm holds this one angle.
  craneBalk->useLimits = craneBalk->useMotor = true;
  craneBalk->limits = {jointAngle, jointAngle};
}

Tween EnemyGroundMinerCar::SetRopeLength(std::shared_ptr<RopeLengthChange> changes) {
  constexpr float loadHeight = 1.5f;  // of magnet and mine, below the rope's end
  return TweenValue(0.0f, 1, ropeChangeLengthDuration, [this, changes](float t) {
    // From 2 to 6 the rope passes 3.25 at half time and ends at 4.5. A goal of 2 would end at 0.5
    // and is held at 1. The record is read at each tick, so it must not change while this runs.
    craneRope->distance = std::max(1.0f, Lerp(changes->from, changes->to - loadHeight, t));
  });
}

float EnemyGroundMinerCar::HeightAbove(const Transform& place) const {
  return craneUpPoint->Position().y - place.Position().y;
}

Vector2 EnemyGroundMinerCar::DefaultCranePosition() const {
  return craneBalk->ConnectedBody()->transform.ToWorld(defaultCraneLocalPosition);
}

void EnemyGroundMinerCar::WeaponDestroyed() {
  // Goes up before the rest, so a repeated call returns at once. It also keeps OnFrame from
  // starting the crane until SpawnWeapon clears it.
  if (std::exchange(weaponDestroyed, true)) return;
  craneAnimation.Kill();
  isWaitingForMinesStack = false;
  GroundWeaponGeneric::WeaponDestroyed();
  TryExplode();
  StopPropellerSound();
}

void EnemyGroundMinerCar::TryExplode() { BlowUp(*this, explosive, brokeWhenExploded); }

// Needs an end without a body. The end is destroyed after its lifetime, so the returned body must
// not be kept longer.
static Body& ThrowRopeEnd(Transform& end, float lifetime) {
  Body& body = end.object.Add<Body>();
  body.SetMass(10);
  body.SetGravityScale(3.5f);
  body.SetVelocity({Random::Shared().Range(-10.0f, 10.0f), Random::Shared().Range(-10.0f, 10.0f)});
  Destroy(Ref<SceneObject>(end.object), lifetime);
  return body;
}

void EnemyGroundMinerCar::OnRopeHolderBroken(Ref<WeaponPart>) {
  constexpr float lifetime = 3;
  const Vector2 anchors[] = {magniteCollision->transform.Position(), craneUpPoint->Position(),
                             craneBalk->WorldAnchor()};
  std::vector<Vector2> points;
  // Ten points on each stretch, at 0 to 0.9 of its way, make 20. The tip appears once, as the
  // start of the second stretch, and the last point falls a tenth short of the hinge.
  for (int stretch = 0; stretch < 2; stretch++)
    for (float tenth = 0; tenth < 10; tenth++)
      points.push_back(Lerp(anchors[stretch], anchors[stretch + 1], tenth / 10));

  Pooling::InitializationSettings effect =
      EffectManager::GetEffectWithInit(EffectManager::EffectsType::RopeLineRenderer);
  RopeLineRenderer& rope =
      *effect.WithPosition({0, 0, 9}).WithAutoReturn(lifetime, false).GetOrCreate()->Get<RopeLineRenderer>();
  rope.SetTexture(ropeTexture);
  rope.lineWidth = craneRopeRenderer->sprite->Size().x;
  rope.StartPoint = rope.EndPoint = nullptr;  // it makes new ends; those of its last user are not ours to throw
  rope.Initialize(points);
  // With the magnet 4 from the tip the points stand 0.4 apart and a segment gets 0.6, which leaves
  // some slack.
  rope.ropeSegLen = Distance(points[0], points[1]) + 0.2f;

  Body &start = ThrowRopeEnd(*rope.StartPoint, lifetime), &end = ThrowRopeEnd(*rope.EndPoint, lifetime);
  DistanceJoint& rod = start.object.Add<DistanceJoint>();
  rod.autoAnchor = false;
  rod.connectedAnchor = {};
  // The straight line between the outer points, not the way along the bent rope.
  rod.distance = Distance(points.front(), points.back());
  rod.SetConnectedBody(end);
}

void EnemyGroundMinerCar::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  StopPropellerSound();
}

void EnemyGroundMinerCar::PlayPropellerSound() {
  // The flag pairs starts with stops: a respawn with the loop still on starts no second one, and
  // losing the propeller before the car stops it once.
  if (!std::exchange(propellerSoundPlaying, true)) SoundsManager::PlayLoop(propellerFx, Id());
}

void EnemyGroundMinerCar::StopPropellerSound() {
  if (std::exchange(propellerSoundPlaying, false)) SoundsManager::StopSound(propellerFx, Id());
}

}  // namespace Logic::Weapon
