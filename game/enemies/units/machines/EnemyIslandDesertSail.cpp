/*
 * Moves a wheeled gun out of the way of incoming shots and back. It stands moored near the left
 * end of its platform; a threat entering its trigger starts MoveRight, and EscapeFromProjectiles,
 * run each physics step, turns it at the far end and moors it again at the near one. stateMove
 * thus goes from STOP to RIGHT to LEFT and back to STOP. Frost on the sail or wheels and forced
 * animations of the sailor lay a pause over this, recorded in isPaused, while stateMove is kept so
 * that the trip can resume.
 */
#include "game/enemies/units/machines/EnemyIslandDesertSail.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/LevelProjectileControll.h"
#include "game/player/tower/allies/AllyHammerProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

constexpr float mooredGunDrag = 20000, yachtGunMass = 10;

void EnemyIslandDesertSail::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                             ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& module : listOfWeapons)
    if (!cannonWeapon) cannonWeapon = dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(module.Get());
  // Both lists run parallel to hingeWheels; the motors are read before Drive overwrites them, for
  // UnpauseActions to restore by index.
  for (const Ref<SceneObject>& wheel : hingeWheels) {
    wheelParts.push_back(wheel->Get<WeaponPart>());
    wheelMotors.push_back(wheel->Get<HingeJoint>()->motor);
  }
  sailCloth.Attach(sailRenderer);
  flagCloth.Attach(flagRenderer);
}

void EnemyIslandDesertSail::SpawnWeapon() {
  mastTurning.Kill();
  stateMove = StateMove::STOP;  // before the reset thaws it, which would let it sail on
  isPaused = false;
  SimpleWeaponGeneric::SpawnWeapon();
  isOverlap = true;
  SetGunDrag(mooredGunDrag);
  GunBody().SetMass(yachtGunMass);
  Get<PolygonCollider>()->SetEnabled(true);
  LockParts(false);
  transform.SetPosition({PlatformX(-1), transform.Position().y, 0});
  ForceUnfreezeSail();
  UnfreezeFlag();
  flag->OwnMaterial().SetNumber("_Speed", 9);
  flag->OwnMaterial().SetNumber("_Amplitude", 0.3f);
  flagpole->transform.SetLocalAngles({0, 180, flagpole->transform.LocalAngle()});
}

void EnemyIslandDesertSail::OnTriggerEnter(Collider& other) {
  auto shot = other.object.HasTag(Tags::Projectile) ? other.Get<Projectile::BaseProjectile>() : nullptr;
  bool isThreat = (shot && shot->Side() == ::GameSide::Player1) ||
                  (other.object.HasTag("AllyWeapon") && other.Get<Towers::Weapon::AllyHammerProjectile>());
  if (isThreat && CanDodge()) MoveRight();
}

bool EnemyIslandDesertSail::CanDodge() const {
  if (WeaponController()->isImprisonedInBubble || isDestroyed || stateMove != StateMove::STOP || !isOverlap)
    return false;
  if (Sailor().IsFrozen() || Sailor().IsKilled() || Sailor().IsPlayingForcedAnim()) return false;
  return !sailCloth.IsFrozen() && !mastPart->IsDestroyed() && !IsWheelsFrozen();
}

void EnemyIslandDesertSail::MoveRight() {
  constexpr Vector2 gust{150000, 0};
  // The mooring drag has to go first, or the gun would hold the yacht back against the gust.
  SetGunDrag(0);
  isOverlap = false;
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->ApplyForce(gust);
  LockWheels(false);
  Drive(joinWheelMotor = {speedWheels, torqueWheels});
  sail->OwnMaterial().SetNumber("_Distortion", distortionValueSailBack);
  stateMove = StateMove::RIGHT;
  SoundsManager::PlaySound("DesertWind");
}

void EnemyIslandDesertSail::OnPhysicsStep() {
  EscapeFromProjectiles();
  // The gun is switched off for the whole outward trip, including a wait at the far point.
  if (cannonWeapon) cannonWeapon->SetEnabled(stateMove == StateMove::LEFT || stateMove == StateMove::STOP);
}

// One that can't turn waits at the far point: sailing on, it would leave its island and the view.
void EnemyIslandDesertSail::EscapeFromProjectiles() {
  if (stateMove == StateMove::STOP || WeaponController()->isImprisonedInBubble || isDestroyed) return;
  float x = weaponParts.front()->transform.Position().x;
  // With PlatformX(1) at 8 it turns once x passes 7; with PlatformX(-1) at -8 it moors below -6.5.
  if (stateMove == StateMove::RIGHT && x > PlatformX(1) - 1) {
    // Braking leaves stateMove at RIGHT, so this test repeats each step until the yacht can turn.
    isPaused || Sailor().IsFrozen() || IsWheelsFrozen() ? Brake() : MoveLeft();
  } else if (stateMove == StateMove::LEFT && x < PlatformX(-1) + 1.5f) {
    StopMove();
    stateMove = StateMove::STOP;
  }
}

void EnemyIslandDesertSail::MoveLeft() {
  // Pinning the parts for a tenth of a second takes out the rightward momentum before the reversed
  // wheels pull.
  LockParts(true);
  CallAfter(0.1f, Clock::Real, this, [this] { LockParts(false); });
  Drive(joinWheelMotor = {-speedWheels, torqueWheels});
  Trim(distortionValueSailBack, 180);
  stateMove = StateMove::LEFT;
}

void EnemyIslandDesertSail::StopMove() {
  SetGunDrag(mooredGunDrag);
  Drive(joinWheelMotor = {0, 0});
  LockWheels(true);
  isOverlap = true;
  Trim(distortionValueSail, 0);
}

void EnemyIslandDesertSail::CharacterKilled(Character::CharacterBase& character) {
  SimpleWeaponGeneric::CharacterKilled(character);
  if (!isDestroyed) StopMove();  // a wreck's gun must stay free to fall
}

void EnemyIslandDesertSail::WeaponDestroyed() {
  if (isDestroyed) return;
  SimpleWeaponGeneric::WeaponDestroyed();
  StopMove();
  GunBody().SetGravityScale(3.5f);
  // Must follow StopMove, which puts the mooring drag back on the gun.
  SetGunDrag(0);
  GunBody().SetMass(yachtGunMass);
  LockParts(false);
}

void EnemyIslandDesertSail::PauseActions() {
  // Reached for whichever part freezes, so it first checks for a frozen sail, a frozen wheel or a
  // forced animation; frost elsewhere does not stop the yacht.
  if (!sailCloth.IsFrozen() && !IsWheelsFrozen() && !Sailor().IsPlayingForcedAnim()) return;
  Brake();
  isPaused = true;
}

void EnemyIslandDesertSail::UnpauseActions() {
  // Causes may overlap: with sail and wheel both frozen, thawing the sail alone leaves the yacht
  // paused until the wheel is free as well.
  if (!isPaused || isDestroyed || sailCloth.IsFrozen() || IsWheelsFrozen()) return;
  if (Sailor().IsPlayingForcedAnim() || Sailor().IsFrozen()) return;
  // For a moored yacht this is the whole recovery; the branches below replace these motors when a
  // trip was under way.
  for (size_t i = 0; i < hingeWheels.size(); i++) hingeWheels[i]->Get<HingeJoint>()->motor = wheelMotors[i];
  if (stateMove == StateMove::RIGHT) {
    LockWheels(false);
    Drive(joinWheelMotor = {speedWheels, torqueWheels});
  } else if (stateMove == StateMove::LEFT) {
    MoveLeft();
  }
  isPaused = false;
}

void EnemyIslandDesertSail::OnPartFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartFrozen(part);
  // Has to precede PauseActions, which asks sailCloth whether it is frozen.
  FreezeSail(part);
  PauseActions();
  FreezeFlag();
}

void EnemyIslandDesertSail::OnPartUnFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartUnFrozen(part);
  UnfreezeSail();
  UnpauseActions();
  UnfreezeFlag();
}

void EnemyIslandDesertSail::OnCharacterUnFrozen() {
  SimpleWeaponGeneric::OnCharacterUnFrozen();
  UnpauseActions();
}

void EnemyIslandDesertSail::OnCharacterBeganDansing(Character::CharacterBase& character) {
  SimpleWeaponGeneric::OnCharacterBeganDansing(character);
  PauseActions();
}

void EnemyIslandDesertSail::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  SimpleWeaponGeneric::OnCharacterFinishedDansing(character);
  UnpauseActions();
}

void EnemyIslandDesertSail::FreezeSail(WeaponPart& part) {
  // One frozen part of the sail freezes the whole cloth; UnfreezeSail thaws it once none of them
  // is frozen.
  if (!part.IsDestroyed() && std::ranges::count(sailParts, Ref<WeaponPart>(part)) > 0)
    sailCloth.Freeze(frozenSailMaterial);
}

static bool IsAnyStandingInFrost(const std::vector<Ref<WeaponPart>>& parts) {
  return std::ranges::any_of(parts, [](const auto& part) { return part && part->IsFrozen(); });
}

void EnemyIslandDesertSail::UnfreezeSail() {
  if (!IsAnyStandingInFrost(sailParts)) sailCloth.Thaw();
}

void EnemyIslandDesertSail::FreezeFlag() {
  if (flagPart->IsFrozen()) flagCloth.Freeze(frozenFlagMaterial);
}

void EnemyIslandDesertSail::UnfreezeFlag() {
  if (!flagPart->IsFrozen()) flagCloth.Thaw();
}

bool EnemyIslandDesertSail::IsWheelsFrozen() const { return IsAnyStandingInFrost(wheelParts); }

float EnemyIslandDesertSail::PlatformX(float side) const {
  // side picks the end: with a width of 20, a divider of 2 and no offset, -1 and 1 give a local x
  // of -10 and 10, the two edges.
  Vector2 aside{side * platformCollider->Size().x / static_cast<float>(islandSizeXDivider), 0};
  return platformCollider->transform.ToWorld(platformCollider->Offset() + aside).x;
}

void EnemyIslandDesertSail::Drive(JointMotor motor) {
  for (const Ref<SceneObject>& wheel : hingeWheels) wheel->Get<HingeJoint>()->motor = motor;
}

void EnemyIslandDesertSail::LockWheels(bool isLocked) {
  for (const Ref<SceneObject>& wheel : hingeWheels) {
    // Exactly one of the two joints is enabled per wheel: the fixed one holds it, the hinge lets
    // it roll.
    wheel->Get<FixedJoint>()->SetEnabled(isLocked);
    wheel->Get<HingeJoint>()->SetEnabled(!isLocked);
  }
}

// Stops the yacht without mooring it: drag, wheel joints and sail stay as they were, ready for
// UnpauseActions.
void EnemyIslandDesertSail::Brake() {
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetVelocity({});
  Drive(zeroSpeedMotor);
}

// The hull stays level for as long as the yacht lives.
void EnemyIslandDesertSail::LockParts(bool isLocked) {
  // Even with isLocked false the first part keeps its third lock until isDestroyed is set, so the
  // call at the end of WeaponDestroyed can free it.
  for (const Ref<WeaponPart>& part : weaponParts)
    part->GetRigidbody()->SetLocks({isLocked, isLocked, part == weaponParts.front() && !isDestroyed});
}

void EnemyIslandDesertSail::SetGunDrag(float drag) {
  GunBody().SetDrag(drag);
  GunBody().SetSpinDrag(drag);
}

// The flag always flies the other way than the sail.
void EnemyIslandDesertSail::Trim(float distortion, float mastTurn) {
  sail->OwnMaterial().SetNumber("_Distortion", distortion);
  // The former turn has to end first, or two tweens would pull the mast to different angles.
  mastTurning.Kill();
  mastTurning =
      RotateLocalTo(mastPart->transform, Vector3{0, mastTurn, mastPart->transform.LocalAngle()}, durationRotateSail);
  flagpole->transform.SetLocalAngles({0, 180 - mastTurn, flagpole->transform.LocalAngle()});
}

// Usable only after InitializeWeapon has found the cannon module.
Body& EnemyIslandDesertSail::GunBody() const { return *cannonWeapon->launcher->Get<Body>(); }

}  // namespace Logic::Weapon
