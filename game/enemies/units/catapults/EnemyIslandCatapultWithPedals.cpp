/*
 * Runs a pedal cart that dodges shots and throws from its one stop. The state goes from STOP to
 * RIGHT when something worth dodging enters the polygon, to LEFT near the far stop, and back to
 * STOP near the first one; destruction sets NONE. OnPhysicsStep drives the turns and the aiming,
 * while SetMotors switches between driving and braking. Locks on the parts are shared by the turn,
 * the dance and the wreck, so whoever clears them must put the upright lock back if the cart is to
 * stay up.
 */
#include "game/enemies/units/catapults/EnemyIslandCatapultWithPedals.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/modes/tank/player/drive/CheckAngle.h"
#include "game/player/tower/allies/AllyHammerProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Catapult {

namespace {

bool IsPedalCartSpoon(const WeaponPart& part) { return part.Name() == "6"; }

// It holds the pose of this moment.
void Clamp(const SceneObject& piece, bool held) {
  Ref<FixedJoint> clamp = piece.Get<FixedJoint>();
  // A clamp that already holds is left alone, so it keeps the pose it first took.
  if (!clamp || clamp->Enabled() == held) return;
  clamp->SetEnabled(held);
  if (held) clamp->SetConnectedBody(clamp->ConnectedBody());
}

bool IsWorthDodging(const SceneObject& thing) {
  // Of the allies' weapons only the hammer counts; other projectiles count if the first player's
  // side launched them.
  if (thing.HasTag(Tags::AllyWeapon)) return static_cast<bool>(thing.Get<Towers::Weapon::AllyHammerProjectile>());
  auto shot = thing.HasTag(Tags::Projectile) ? thing.Get<Projectile::BaseProjectile>() : nullptr;
  return shot && shot->GetLaunchedSide() == ::GameSide::Player1;
}

}  // namespace

void EnemyIslandCatapultWithPedals::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                                     ::WeaponController& controller) {
  EnemyCatapultBase::InitializeWeapon(projectileControl, controller);
  joinPedals = hingePedals->Get<HingeJoint>()->motor;
  // The first wheel's motor stands for all of them, and SetMotors gives them all the same values.
  joinWheelMotor = hingeWheels.at(0)->Get<HingeJoint>()->motor;
  animCharacter = weaponCharacters.at(0)->Get<Animator>();
}

void EnemyIslandCatapultWithPedals::SpawnWeapon() {
  EnemyCatapultBase::SpawnWeapon();
  isOverlap = true;
  Watch(true);
  KeepUpright(true);
  weaponParts.front()->Get<CheckAngle>()->SetEnabled(true);
  stateMove = StateMove::STOP;
  transform.SetPosition({StopPoint(-1), transform.Position().y, 0});
}

float EnemyIslandCatapultWithPedals::StopPoint(float side) const {
  // With the island's middle at 30, a width of 12 and a divider of 3, the stops are at 26 for side
  // -1 and 34 for side 1.
  return platformCollider->transform.Position().x +
         side * platformCollider->Size().x / static_cast<float>(islandSizeXDivider);
}

void EnemyIslandCatapultWithPedals::Watch(bool on) { Get<PolygonCollider>()->SetEnabled(on); }

void EnemyIslandCatapultWithPedals::KeepUpright(bool upright) {
  weaponParts.front()->GetRigidbody()->SetLocks({.rotation = upright});
}

void EnemyIslandCatapultWithPedals::LockCart(BodyLocks locks) {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (!IsPedalCartSpoon(*part)) part->GetRigidbody()->SetLocks(locks);
}

void EnemyIslandCatapultWithPedals::OnTriggerEnter(Collider& other) {
  // A dodge begins only from rest, so shots that enter during one, or after destruction, change
  // nothing.
  if (stateMove != StateMove::STOP || !isOverlap || isDestroyed || !IsWorthDodging(other.object)) return;
  if (Operator(0)->IsFrozen() || IsOperatorDancing(0)) return;
  MoveRight();
  stateMove = StateMove::RIGHT;
}

void EnemyIslandCatapultWithPedals::MoveRight() {
  animCharacter->Set("isMove", true);
  isOverlap = false;
  // The spoon is clamped for the ride, and the other parts get a push so that the cart doesn't
  // wait for its motors to gather speed.
  for (const Ref<WeaponPart>& part : weaponParts)
    IsPedalCartSpoon(*part) ? Clamp(part->object, true) : part->GetRigidbody()->ApplyForce({20000, 0});
  SetMotors(1);
}

// It is pinned for a moment, which takes its swing.
void EnemyIslandCatapultWithPedals::MoveLeft() {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (IsPedalCartSpoon(*part)) Clamp(part->object, false);
  LockCart({.x = true, .y = true});
  unlocking = CallAfter(0.1f, Clock::Real, this, [this] {
    LockCart({});
    // LockCart has just handed the front part empty locks too, so its rotation lock must follow.
    KeepUpright(true);
  });
  SetMotors(-1);
}

void EnemyIslandCatapultWithPedals::StopMove() {
  animCharacter->Set("isMove", false);
  animCharacter->Set("isIdle", stateMove == StateMove::STOP);
  SetMotors(0);
  isOverlap = true;
}

void EnemyIslandCatapultWithPedals::SetMotors(float direction) {
  bool drives = direction != 0;
  // With the default speeds, direction -1 gives the pedals -200 and the wheels -500. IsReturning
  // reads the direction from the pedals' speed, so braking ends that as well.
  joinPedals = {direction * speedPedals, drives ? torquePedals : 0};
  joinWheelMotor = {direction * speedWheels, drives ? torqueWheels : 0};
  auto apply = [drives](const SceneObject& wheel, JointMotor motor) {
    // A wheel is either clamped or driven by its hinge, never both.
    Clamp(wheel, !drives);
    wheel.Get<HingeJoint>()->motor = motor;
    wheel.Get<HingeJoint>()->SetEnabled(drives);
  };
  apply(*hingePedals, joinPedals);
  for (const Ref<SceneObject>& wheel : hingeWheels) apply(*wheel, joinWheelMotor);
}

void EnemyIslandCatapultWithPedals::OnPhysicsStep() {
  if (!WeaponController()) return;
  EscapeFromProjectiles();
  // There is no aiming on the way out, while the spoon is clamped.
  if (stateMove == StateMove::LEFT || stateMove == StateMove::STOP) Aiming();
}

// Also when it has rolled past a stop, or it would drive off its island.
void EnemyIslandCatapultWithPedals::EscapeFromProjectiles() {
  float x = weaponParts.front()->transform.Position().x;
  // The margins make it act before the stop itself: with stops at 26 and 34 it turns back beyond
  // 33 and halts below 27.5. A frozen operator can't turn it until he thaws.
  if (stateMove == StateMove::RIGHT && x > StopPoint(1) - 1 && !Operator(0)->IsFrozen()) {
    MoveLeft();
    stateMove = StateMove::LEFT;
  } else if (stateMove == StateMove::LEFT && x < StopPoint(-1) + 1.5f) {
    // Set before StopMove, which reads it to choose the idle animation.
    stateMove = StateMove::STOP;
    StopMove();
  } else if (stateMove == StateMove::NONE) {
    for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetVelocity({});
  }
}

void EnemyIslandCatapultWithPedals::Aiming() {
  if (!MayWork() || IsOperatorDancing(0)) return;
  // The first spoon to fail the check ends the loop, so those after it wait too.
  for (int i = 0; i < SpoonCount() && CheckFrozenSpoonState(i); i++)
    if (IsRecharged[i]) WorkSpoon(*this, i);
}

void EnemyIslandCatapultWithPedals::SetSpoonRotation(int spoonIndex) {
  float angle = spoonDefaultRotation[spoonIndex] - GameMath::AimDistanceToSpoonAngle(AiAimDistance[spoonIndex],
                                                                                     maxSpoonRotate[spoonIndex],
                                                                                     minSpoonRotate[spoonIndex], true);
  // Brings the angle under the half turn: 200 becomes -160, while 180 stays.
  angleToRotateSpoon[spoonIndex] = angle > 180 ? angle - 360 : angle;
  Clamp(*catapultSpoons[spoonIndex], false);
  // Kept in `pull`, so that a throw or the destruction can end it early.
  pull = RotateTo(catapultSpoons[spoonIndex]->transform, -130, 0.2f);
}

void EnemyIslandCatapultWithPedals::SetCharacterAnimationTime(int /*spoonIndex*/) {
  animCharacter->Set("isAiming", true);
  animCharacter->Set("isIdle", false);
  CallAfter(0.2f, Clock::Real, this, [this] {
    animCharacter->Set("isAiming", false);
    // Asked again after the delay, since a dodge may have begun in the meantime.
    if (stateMove == StateMove::STOP) animCharacter->Set("isIdle", true);
  });
  for (const auto& man : weaponCharacters) {
    man->WeaponLoaded();
    man->SetCharacterAnimationTime(
        GameMath::AimDistanceToSpoonAngle(AiAimDistance[0], maxSpoonRotate[0], minSpoonRotate[0], true));
  }
}

void EnemyIslandCatapultWithPedals::Shoot(int spoonIndex) {
  pull.Kill();  // or it would hold the empty spoon back
  TellCrewOfThrow(spoonIndex);
  ThrowSeated(spoonIndex);
  EnemyCatapultBase::Shoot(spoonIndex);
  SoundsManager::PlaySound("CatapultLaunch");
}

void EnemyIslandCatapultWithPedals::FreeLoadedCatapult() {
  stateMove = StateMove::STOP;
  DropAllSeated();
}

void EnemyIslandCatapultWithPedals::OnCharacterBeganDansing(Character::CharacterBase& character) {
  EnemyCatapultBase::OnCharacterBeganDansing(character);
  if (IsReturning()) LockCart({.rotation = true});
}

void EnemyIslandCatapultWithPedals::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  EnemyCatapultBase::OnCharacterFinishedDansing(character);
  // These empty locks take away the upright lock as well, which is why KeepUpright comes after
  // them.
  if (IsReturning()) LockCart({});
  KeepUpright(true);
}

void EnemyIslandCatapultWithPedals::OnBubbleStateChanged(bool state) {
  EnemyCatapultBase::OnBubbleStateChanged(state);
  Watch(!state);
}

void EnemyIslandCatapultWithPedals::CharacterKilled(Character::CharacterBase& character) {
  CatapultBase::CharacterKilled(character);
  StopMove();
  PartDestroyed(true);
}

void EnemyIslandCatapultWithPedals::PartDestroyed(bool isCritical) {
  if (!isCritical) return;
  // Set first, so that from here on no dodge or aiming can start.
  stateMove = StateMove::NONE;
  Watch(false);
  for (const Ref<WeaponPart>& part : weaponParts)
    if (Body& body = *part->GetRigidbody(); body.Kind() != BodyKind::Static) body.SetVelocity({});
  HitAllWeaponPart(nullptr, 100000);
  WeaponDestroyed();
}

void EnemyIslandCatapultWithPedals::WeaponDestroyed() {
  EnemyCatapultBase::WeaponDestroyed();
  StopMove();
  // If it ran later, it would lock the wreck upright again.
  unlocking.Kill();
  pull.Kill();
  // With the timer killed, nothing else would free a cart that was pinned in mid-turn.
  LockCart({});
}

}  // namespace Logic::Weapon::Catapult
