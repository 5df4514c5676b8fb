/*
 * Runs a pedal cart that shoots from the left end of its island and rides to the right end and
 * back when a player's shot enters its trigger. stateMove ties the steps together: OnTriggerEnter
 * turns STOP into RIGHT, and the physics step turns that into LEFT at the far end and into STOP
 * back home. Aiming goes on in LEFT and STOP and starts ShootDelay, which fires. A critical break
 * sets NONE, in which the parts are held still.
 */
#include "game/enemies/units/ballistas/EnemyIslandBallistaWithPedals.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/operators/angle/IslandBallPedalsCharacter.h"
#include "game/combat/part/skin/Bowstring.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tank/player/drive/CheckAngle.h"
#include "game/player/tower/allies/AllyHammerProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Ballista {

void EnemyIslandBallistaWithPedals::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                                     ::WeaponController& controller) {
  // Drive overwrites both motors, and LockWhileReturning later reads the pedal motor to learn
  // which way the cart last drove.
  joinPedals = hingePedals->Get<HingeJoint>()->motor;
  joinWheelMotor = hingeWheels.front()->Get<HingeJoint>()->motor;
  bowString = projectilePosition->Get<Bowstring>();
  IslandLauncher::InitializeWeapon(projectileControl, controller);
  animCharacter = FirstOperator()->Get<Animator>();
  frontLauncher = projectilePosition->GetAbove<WeaponPart>(Inactive::Include);
}

void EnemyIslandBallistaWithPedals::SpawnWeapon() {
  IslandLauncher::SpawnWeapon();
  isOverlap = true;
  stateMove = StateMove::STOP;
  HoldLauncher(20000);
  Get<PolygonCollider>()->SetEnabled(true);
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetLocks({});  // a dance may have left some
  // The frame is the first of weaponParts, so the loop above has just cleared its locks too. It
  // must be locked after the loop.
  Frame().GetRigidbody()->SetLocks({.rotation = true});
  if (Ref<CheckAngle> tilt = Frame().Get<CheckAngle>()) tilt->SetEnabled(true);
  transform.SetPosition({EndOfWay(-1), transform.Position().y, 0});
}

// A side of -1 gives the left end and 1 the right. A platform at x 10 that is 12 wide, with a
// divider of 3, gives 6 and 14.
float EnemyIslandBallistaWithPedals::EndOfWay(float side) const {
  return platformCollider->transform.Position().x +
         side * platformCollider->Size().x / static_cast<float>(islandSizeXDivider);
}

// Something tagged as an ally weapon counts only if it is a hammer projectile. Anything else needs
// the projectile tag and Player1 as its launching side.
static bool IsPlayersShot(const SceneObject& other) {
  if (other.HasTag(Tags::AllyWeapon)) return static_cast<bool>(other.Get<Towers::Weapon::AllyHammerProjectile>());
  auto shot = other.HasTag(Tags::Projectile) ? other.Get<Projectile::BaseProjectile>() : nullptr;
  return shot && shot->GetLaunchedSide() == GameSide::Player1;
}

void EnemyIslandBallistaWithPedals::OnTriggerEnter(Collider& other) {
  // Only a standing cart dodges, so a second shot during the ride changes nothing. A frozen or
  // dancing operator cannot pedal, and the shot is then ignored.
  if (isDestroyed || stateMove != StateMove::STOP || !isOverlap || !IsPlayersShot(other.object)) return;
  if (FirstOperator()->IsFrozen() || IsFirstOperatorDancing()) return;
  MoveRight();
  stateMove = StateMove::RIGHT;
}

void EnemyIslandBallistaWithPedals::OnPhysicsStep() {
  if (!WeaponController()) return;
  // The state is updated first, so the checks below already act on where the cart is in this step.
  EscapeFromProjectiles();
  if (stateMove == StateMove::NONE) HaltParts();
  if (projectile) projectile->transform.SetPosition(projectilePosition->Position());
  if (stateMove == StateMove::LEFT || stateMove == StateMove::STOP) Aiming();
}

// Also one that a hit has thrown past its mark has arrived.
void EnemyIslandBallistaWithPedals::EscapeFromProjectiles() {
  // With ends at 6 and 14 the cart turns back beyond x 13 and stops below x 7.5. If the operator
  // is frozen at the far end, the turn waits until he thaws.
  float x = Frame().transform.Position().x;
  if (stateMove == StateMove::RIGHT && x > EndOfWay(1) - 1 && !FirstOperator()->IsFrozen()) {
    MoveLeft();
    stateMove = StateMove::LEFT;
  }
  if (stateMove == StateMove::LEFT && x < EndOfWay(-1) + 1.5f) {
    StopMove();
    stateMove = StateMove::STOP;
  }
}

void EnemyIslandBallistaWithPedals::MoveRight() {
  character->isAiming = false;
  animCharacter->Play("Move");
  animCharacter->speed = 1;
  HoldLauncher(0);
  isOverlap = false;
  Drive(1);
  // A push on each part gets the cart going at once, without waiting for the motors to build up
  // speed.
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->ApplyForce({20000, 0});
}

void EnemyIslandBallistaWithPedals::MoveLeft() {
  // Pinning the parts for 0.1 seconds takes away their speed to the right, while Drive already
  // reverses the motors. Afterwards the frame gets its rotation lock back, unless the weapon broke
  // in the meantime and has to be free to tip over.
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetLocks({.x = true, .y = true});
  CallAfter(0.1f, Clock::Game, this, [this] {
    for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetLocks({});
    Frame().GetRigidbody()->SetLocks({.rotation = !isDestroyed});
  });
  Drive(-1);
}

void EnemyIslandBallistaWithPedals::StopMove() {
  character->isAiming = true;
  // WeaponDestroyed and CharacterKilled come here too, so an operator who is dead, escaping or
  // dancing keeps his own animation.
  if (!FirstOperator()->IsKilled() && !FirstOperator()->IsEscaping() && !IsFirstOperatorDancing())
    animCharacter->Play("stickman_ballista_1_aiming");
  HoldLauncher(20000);
  Drive(0);
  isOverlap = true;
}

// An axle rides on its hinge and stands on its fixed joint, so just one of the two is enabled at a
// time. With the default values Drive(-1) gives the pedals speed -200 and torque 2000, and
// Drive(0) gives zero for both.
void EnemyIslandBallistaWithPedals::Drive(float direction) {
  bool rides = direction != 0;
  auto turn = [rides](SceneObject& axle, JointMotor motor) {
    axle.Get<FixedJoint>()->SetEnabled(!rides);
    axle.Get<HingeJoint>()->SetEnabled(rides);
    axle.Get<HingeJoint>()->motor = motor;
  };
  joinPedals = {direction * speedPedals, rides ? torquePedals : 0};
  joinWheelMotor = {direction * speedWheels, rides ? torqueWheels : 0};
  turn(*hingePedals, joinPedals);
  for (const Ref<SceneObject>& wheel : hingeWheels) turn(*wheel, joinWheelMotor);
}

void EnemyIslandBallistaWithPedals::Aiming() {
  // PrepareShot comes before the delayStarted test, so it still runs while a shot is pending. The
  // flag keeps a second ShootDelay from starting.
  if (MayWork() && PrepareShot(0.75f, true) && !delayStarted && !IsFrozen()) StartRoutine(ShootDelay());
}

void EnemyIslandBallistaWithPedals::LoadProjectileToCatapult() {
  IslandLauncher::LoadProjectileToCatapult();
  TuckBehind(frontLauncher);
}

Routine EnemyIslandBallistaWithPedals::ShootDelay() {
  delayStarted = true;
  co_await Seconds(0.75f);
  // A freeze holds the shot back but does not cancel it. The weapon may have been destroyed during
  // either wait, so that is checked last.
  co_await While([this] { return IsFrozen(); });
  if (!isDestroyed) Shoot();
}

void EnemyIslandBallistaWithPedals::Shoot() {
  IslandLauncher::Shoot();
  SoundsManager::PlaySound("CatapultLaunch");
  if (!projectile) return;
  // With the default shootOffset of 0.3 this fires with 0.9.
  Fire(shootOffset * 3);
  Untucking()();
}

void EnemyIslandBallistaWithPedals::FreeLoadedCatapult() {
  stateMove = StateMove::STOP;
  // Untucking returns a callable that is run on the spot. It has to happen while the projectile is
  // still held, before Drop.
  if (projectile) Untucking()();
  Drop(projectile);
}

void EnemyIslandBallistaWithPedals::OnCharacterBeganDansing(Character::CharacterBase& dancer) {
  IslandLauncher::OnCharacterBeganDansing(dancer);
  LockWhileReturning(true);
}

void EnemyIslandBallistaWithPedals::OnCharacterFinishedDansing(Character::CharacterBase& dancer) {
  IslandLauncher::OnCharacterFinishedDansing(dancer);
  LockWhileReturning(false);
  // Unlocking a returning cart also clears the frame's rotation lock, so it is set again here.
  Frame().GetRigidbody()->SetLocks({.rotation = true});
}

void EnemyIslandBallistaWithPedals::LockWhileReturning(bool locked) {
  // Only Drive(-1) leaves exactly -speedPedals here. On the way right or at a stand the method
  // does nothing.
  if (joinPedals.speed != -speedPedals) return;
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->Name() != "6") part->GetRigidbody()->SetLocks({.rotation = locked});
}

void EnemyIslandBallistaWithPedals::OnBubbleStateChanged(bool state) {
  IslandLauncher::OnBubbleStateChanged(state);
  Get<PolygonCollider>()->SetEnabled(!state);
  // The tilt check goes off whichever way the bubble changes, and SpawnWeapon turns it on again.
  if (Ref<CheckAngle> tilt = Frame().Get<CheckAngle>()) tilt->SetEnabled(false);
}

void EnemyIslandBallistaWithPedals::CharacterKilled(Character::CharacterBase& killed) {
  IslandLauncher::CharacterKilled(killed);
  StopMove();
  PartDestroyed(true);
}

// The parts that it breaks here call it again.
void EnemyIslandBallistaWithPedals::PartDestroyed(bool isCritical) {
  // The state becomes NONE before any part is hit, so the nested calls return here. A break that
  // is not critical returns before the exchange and leaves the state as it was.
  if (!isCritical || std::exchange(stateMove, StateMove::NONE) == StateMove::NONE) return;
  Get<PolygonCollider>()->SetEnabled(false);
  HaltParts();
  for (const Ref<WeaponPart>& part : weaponParts) part->PartHit(nullptr, 100000, false, false);
  WeaponDestroyed();
}

void EnemyIslandBallistaWithPedals::HaltParts() {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->GetRigidbody()->Kind() != BodyKind::Static) part->GetRigidbody()->SetVelocity({});
}

void EnemyIslandBallistaWithPedals::WeaponDestroyed() {
  IslandLauncher::WeaponDestroyed();
  StopMove();
  // StopMove has just called HoldLauncher(20000), so the launcher can be let go only after it.
  LetLauncherFall();
  Frame().GetRigidbody()->SetLocks({});
}

}  // namespace Logic::Weapon::Ballista
