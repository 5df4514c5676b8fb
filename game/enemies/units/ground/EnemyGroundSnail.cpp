/*
 * Runs a ground enemy that stops near a defence or at its destination and then throws its mace
 * over and over. OnFrame checks the distances and calls StartShoot, which starts the Shooting
 * routine: DrawBack, Release, WindBack. The winding ends outside the routine: OnFrame measures how
 * near the mace is, LockMace clears isChainCanWinding, and the routine, which waits on that flag,
 * goes on. Frost and dancing stop the winch motor but leave the flag, so that it can be resumed.
 */
#include "game/enemies/units/ground/EnemyGroundSnail.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/pieces/CollisionHit.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon {

void EnemyGroundSnail::OnEnabled() {
  GroundWeaponGeneric::OnEnabled();
  // In a bubble the chain and mace stay off; without a controller there is no bubble to ask about.
  if (!WeaponController() || !WeaponController()->isImprisonedInBubble) SetChainState(true);
}

void EnemyGroundSnail::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  SetChainState(false);
}

void EnemyGroundSnail::SetChainState(bool state) {
  auto set = [state](SceneObject& piece) {
    piece.SetActive(state);
    if (state) piece.Get<Body>()->SetSimulated(true);
  };
  for (const Ref<SceneObject>& link : chains) set(*link);
  set(mace->object);
}

void EnemyGroundSnail::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  // A mass of 400 without drag is for driving; Shooting raises both to dig in.
  SetRigidbodyForMainPart(400, 0);
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft() + movingOffsetFromLeftSide);
  springJoint = mace->Get<SpringJoint>();
  springJoint->SetEnabled(false);  // its last life may have ended in a throw
  LockMace();
  signalsParticle->SetActive(true);  // or in frost
  motor2D = {5, 10000};
  isDestinationPointReached = isGroundDefenceOnWay = isShoot = false;
  // The count must start at 0 together with all links enabled, since SetStateChains only adds and
  // subtracts changes. A link left disabled would be subtracted without ever having been added.
  invisibleChainPart = 0;
  for (const Ref<SceneObject>& link : chains) link->Get<WeaponPart>()->SetEnabled(true);  // to be counted anew
  for (const Ref<SceneObject>& link : chains) link->Get<SpriteRenderer>()->SetEnabled(true);
}

void EnemyGroundSnail::OnFrame() {
  // The spring joint is fetched in SpawnWeapon, so nothing runs before the first spawn.
  if (!springJoint) return;
  // A dancing crew stops the driving and distance checks, but a mace that has come near enough is
  // still locked.
  if (IsCrewDancing()) {
    windingChainAnim->Play("", 0, 0);
    CheckAndSetChainProgress();
    return SetStateChains();
  }
  if (isDestroyed) mainPart->GetRigidbody()->SetVelocity({});
  GroundWeaponGeneric::OnFrame();
  SetStateChains();
  CheckDistanceToLastGroundDefence();
  CheckDestination();
  // Stretches the drawn spring to the plunger: a local x of 4.8 puts the end point at 2.
  launcherSpringLinerenderer->points.at(1) = {forcer->transform.LocalPosition().x / 2.4f, 0, 0};
  CheckAndSetChainProgress();
}

void EnemyGroundSnail::CheckDistanceToLastGroundDefence() {
  const auto& defences = InfoGameplayController::instance->groundDefences;
  if (defences.empty()) {
    if (isGroundDefenceOnWay) DriveOn();
    return;
  }
  // Only the last defence in the list is looked at, and 20 units count as near.
  bool isNear = Distance(Vector2(mainPart->transform.Position()), Vector2(defences.back()->transform.Position())) < 20;
  // The flag lets one approach start the shooting once. When the defence is no longer near, it
  // drives on, unless it has already reached its destination.
  if (isNear && !isGroundDefenceOnWay) {
    isGroundDefenceOnWay = true;
    StartShoot();
  } else if (!isNear && isGroundDefenceOnWay && !isDestinationPointReached) {
    DriveOn();
  }
}

void EnemyGroundSnail::CheckDestination() {
  // Arrival means reaching or passing the point in the direction of travel. Moving left to -30, it
  // goes on at -29 and has arrived at -30.
  float x = CurrentPosition().x, destination = unitGroundMoving->DestinationMovingPosition();
  if (isDestinationPointReached || (GetMovingSide() == MovingSide::LeftToRight ? x < destination : x > destination))
    return;
  isDestinationPointReached = true;
  StartShoot();
}

void EnemyGroundSnail::DriveOn() {
  isGroundDefenceOnWay = false;
  StartWeaponMoving(unitGroundMoving->DestinationMovingPosition(), 1);
  // Takes back the weight and drag that Shooting gave it, which would hold it in place.
  SetRigidbodyForMainPart(400, 0);
}

void EnemyGroundSnail::SetRigidbodyForMainPart(float mass, float drag) {
  mainPart->GetRigidbody()->SetMass(mass);
  mainPart->GetRigidbody()->SetDrag(drag);
}

void EnemyGroundSnail::StartShoot() {
  StopWeaponMoving();
  StartRoutine(Shooting());
}

Routine EnemyGroundSnail::Shooting() {
  // Ten times the driving mass and a strong drag keep the hull in place against the pull of the
  // throw.
  if (!WeaponController()->isImprisonedInBubble) SetRigidbodyForMainPart(4000, 30);
  while (!isDestroyed) {
    // Holds the next throw until LockMace reports that the last winding is done.
    co_await While([this] { return isChainCanWinding; });
    co_await While([this] { return IsCrewDancing(); });
    co_await Seconds(1);
    co_await UntilFree();
    DrawBack();
    // The plunger must be all the way back before the release; the motor set in DrawBack takes it
    // there.
    co_await Until([this] { return forcer->Travel() <= forcer->limits.lower; });
    co_await UntilFree();
    Release();
    co_await Seconds(0.5f);
    // The spring drives the mace for half a second only; after that it flies and lies on its chain
    // for 3 s before the winch starts.
    springJoint->SetEnabled(false);
    co_await Seconds(3);
    co_await UntilFree();
    WindBack();
  }
}

Routine EnemyGroundSnail::UntilFree() {
  co_await While([this] { return IsPartCanStopShootingFrozen(); });
  // A destroyed snail waits here instead of going on to the next stage of the throw.
  co_await While([this] { return isDestroyed; });
  co_await While([this] { return IsCrewDancing(); });
}

void EnemyGroundSnail::DrawBack() {
  SetCrewShooting(true);
  SoundsManager::PlaySound("EnemyGroundSnail_ball_shoot");
  // isShoot stays set until the next spawn and lets SetChainAnim follow the chain from now on.
  isShoot = collisionHit->isMaxDamageEnable = true;
  forcer->motor = motor2D = {-10, 99999};
}

void EnemyGroundSnail::Release() {
  Rattle(true);
  // Forward at 200, twenty times the speed at which DrawBack pulled it back.
  forcer->motor = motor2D = {200, 9999};
  springJoint->SetEnabled(true);
  // With the fixed joint off, the spring is free to push the mace out towards a distance of 35.
  mace->Get<FixedJoint>()->SetEnabled(false);
  springJoint->distance = 35;
  mace->object.SetLayer(Layers::Number("EnemyWeaponLayer"));
  collisionHit->damageValue = maceDamage;
}

void EnemyGroundSnail::WindBack() {
  sliderForChain->motor = motor2D = {speedWinding, 10000};
  // The flag is set along with the motor because it outlasts a stop: the handlers for thaw and the
  // end of a dance read it to know whether to wind on.
  sliderForChain->useMotor = isChainCanWinding = true;
  springJoint->SetEnabled(false);
  collisionHit->damageValue = maceDamageWinding;
}

void EnemyGroundSnail::CheckAndSetChainProgress() {
  if (!isChainCanWinding) return;
  // At 10 units only the layer changes, at 4 the mace is locked as well. It keeps that layer until
  // Release sets the other one.
  float distance = Distance(Vector2(mace->transform.LocalPosition()), Vector2(launcher->transform.LocalPosition()));
  if (distance < 4.5f) LockMace();
  if (distance < 15) mace->object.SetLayer(Layers::Number("Water"));
}

void EnemyGroundSnail::LockMace() {
  SetCrewShooting(false);
  mace->Get<FixedJoint>()->SetEnabled(true);
  // Clearing the flag is what lets Shooting begin its next round.
  sliderForChain->useMotor = isChainCanWinding = false;
  Rattle(false);
}

void EnemyGroundSnail::SetStateChains() {
  for (const Ref<SceneObject>& link : chains) {
    bool isOutside = link->transform.LocalPosition().x <= launcher->transform.LocalPosition().x;
    Ref<WeaponPart> part = link->Get<WeaponPart>();
    // Only links that have just crossed the launcher are counted, so each crossing changes the
    // count by one.
    if (part->Enabled() == isOutside) continue;
    part->SetEnabled(isOutside);
    link->Get<SpriteRenderer>()->SetEnabled(isOutside);
    invisibleChainPart += isOutside ? -1 : 1;
  }
  // With 25 links, 5 hidden ones give 5 / 20 = 0.25 and 20 give 1. Five links would divide by
  // zero.
  SetChainAnim(static_cast<float>(invisibleChainPart) / static_cast<float>(std::ssize(chains) - 5));
}

void EnemyGroundSnail::SetChainAnim(float normalizedTime) {
  // Before the first throw the animation stands at its end. Later it closes part of the gap each
  // frame: speed 3 and a frame of 0.02 s give 6 percent, and the clamp keeps a long frame from
  // overshooting.
  windingChainAnim->Play(
      "", 0, isShoot ? Lerp(windingChainAnim->Progress(), normalizedTime, Clamp01(speedChainAnim * Time::frame)) : 1);
}

void EnemyGroundSnail::SetChainsVelocity(float x, float y) {
  for (const Ref<SceneObject>& link : chains)
    if (Ref<Body> body = link->Get<Body>()) body->SetVelocity({x, y});
}

void EnemyGroundSnail::SetCrewShooting(bool isShooting) {
  for (const auto& man : weaponCharacters) man->SetAnimatorBoolParam("IsShoot", isShooting);
}

void EnemyGroundSnail::Rattle(bool on) {
  // The sound is started and stopped under the object's id, which ties it to this snail. Stopping
  // works in any state, starting only while it is active and not destroyed.
  if (!on) return SoundsManager::StopSound(dragSound, object.Id());
  if (object.IsActive() && !isDestroyed) SoundsManager::PlaySound(dragSound, object.Id(), SoundRepeat::Once);
}

bool EnemyGroundSnail::IsPartCanStopShootingFrozen() const {
  return std::ranges::any_of(partsCanStopShooting, [](const auto& part) { return part->IsFrozen(); });
}

bool EnemyGroundSnail::IsCrewDancing() const { return weaponCharacters.front()->IsPlayingForcedAnim(); }

void EnemyGroundSnail::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                           ProjectileType type) {
  GroundWeaponGeneric::OnProjectileShooted(module, projectile, type);
  // The guns keep this flag from the shot until the recharge starts and clears it.
  for (const Ref<Animator>& gun : launchersAnim) gun->Set("IsShooting", true);
}

void EnemyGroundSnail::OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) {
  for (const Ref<Animator>& gun : launchersAnim) gun->Set("IsShooting", false);
  GroundWeaponGeneric::OnWeaponRechargeStarted(module, rechargeTime, isFastShoot);
}

void EnemyGroundSnail::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (IsPartCanStopShootingFrozen()) {
    // isChainCanWinding is left as it is, so the thaw can tell an interrupted winding from an idle
    // winch.
    sliderForChain->useMotor = false;
    Rattle(false);
  }
  if (electronicPart->IsFrozen()) signalsParticle->SetActive(false);
}

// The winch only goes on with what it was doing: running at any other time, it would hold the next throw back.
void EnemyGroundSnail::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  Rattle(true);
  // Another of these parts may still be frozen, and then the winch stays off until the last one
  // thaws.
  if (!IsPartCanStopShootingFrozen()) sliderForChain->useMotor = isChainCanWinding;
  if (!electronicPart->IsFrozen()) signalsParticle->SetActive(true);
}

void EnemyGroundSnail::OnCharacterFrozen() {
  GroundWeaponGeneric::OnCharacterFrozen();
  if (IsPartCanStopShootingFrozen()) sliderForChain->useMotor = false;
}

void EnemyGroundSnail::OnCharacterBeganDansing(Character::CharacterBase& character) {
  GroundWeaponGeneric::OnCharacterBeganDansing(character);
  // Shooting waits for the dance to end before its next stage; the motor has to be stopped here,
  // as it would wind on by itself.
  sliderForChain->useMotor = false;
  Rattle(false);
}

void EnemyGroundSnail::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  GroundWeaponGeneric::OnCharacterFinishedDansing(character);
  Rattle(true);
  // Restores the motor only if a winding was under way when the dance began.
  sliderForChain->useMotor = isChainCanWinding;
}

void EnemyGroundSnail::OnBubbleStateChanged(bool state) {
  GroundWeaponGeneric::OnBubbleStateChanged(state);
  // Silent on entering the bubble as well as on leaving it, whatever the state.
  Rattle(false);
}

void EnemyGroundSnail::WeaponDestroyed() {
  GroundWeaponGeneric::WeaponDestroyed();
  Rattle(false);
}

}  // namespace Logic::Weapon
