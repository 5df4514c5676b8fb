/*
 * Moves a unit in hops by switching an engine between thrust and rest. OnFrame notes where the
 * player is, and at each physics step SwitchEngine picks the state from ground probes and timers,
 * after which Thrust or Rest pushes the body. Dealing damage makes the thrust back off, and the
 * one after it compensates. Frost stops the engine, and the next contact with anything but a
 * projectile then shatters the unit. OnSpawned clears these states for the next life.
 */
#include "game/enemies/units/road/EnemyGroundJumpMachine.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/melee/UniversalWeaponTrigger.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

constexpr float caughtHopSpeed = 27;  // what a hop from the road brings

static WeaponGeneric* UnitOf(const Collider& collider) {
  Ref<WeaponPart> part = collider.Get<WeaponPart>();
  return part ? part->WeaponBase().Get() : nullptr;
}

// A weapon part bears the machine unless it belongs to a flyer or to another machine of this kind.
// A part without a unit counts as ground too.
static bool IsGroundObject(const Collider& collider) {
  for (const char* tag :
       {Tags::Ground, Tags::GroundDefence, Tags::Platform, Tags::TowerPart, Tags::TankModeObstaclePart})
    if (collider.object.HasTag(tag)) return true;
  WeaponGeneric* unit = UnitOf(collider);
  return collider.object.HasTag(Tags::CatapultPart) && !dynamic_cast<EnemyGroundJumpMachine*>(unit) &&
         !dynamic_cast<FlyWeaponGeneric*>(unit);
}

// The controller tells whose part it is, as the tag is the same for both sides.
static bool IsPlayerPart(const Collider& collider) {
  WeaponGeneric* unit = UnitOf(collider);
  return collider.object.HasTag(Tags::CatapultPart) && unit &&
         dynamic_cast<PlayerWeaponController*>(unit->WeaponController().Get());
}

void EnemyGroundJumpMachine::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                              ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  triggerWeapon = GetBelow<UniversalWeapon::UniversalWeaponTrigger>(Inactive::Include);
  triggerWeapon->DamageDealled.Add(this, &Self::OnDamageDealled);
  for (const Ref<WeaponPart>& part : weaponParts)
    if (auto detector = part->Get<ChildToParentCollision>()) detector->AddBaseController(this);
  onSpawned().Add(this, &Self::OnSpawned);
}

void EnemyGroundJumpMachine::OnSpawned() {
  state = MoveState::Unset;  // its last life ended in a thrust
  moveAway = compensateMoveAway = isCaught = false;
  StartWeaponMoving(0, 1);
  steamFx->Stop();
  damageFx->Stop();
  smokeFx_1->Play();
  CatapultUpgrade() >= upgradeLevelToEnableSecondSmoke ? smokeFx_2->Play() : smokeFx_2->Stop();
  RamDamageHandlerExtensions::Initialize(GetAllBelow<RamDamageHandler>(), ramDamages, CatapultUpgrade());
  weaponFrozen = false;
  allPartsFreezer.reset();
  SetInControl(true);
  triggerWeapon->DamageMultipliers()->Set(Id(),
                                          WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()));
}

// In control, the body can't rotate and its trigger can deal damage. Without it, the machine may
// tumble and the trigger is off.
void EnemyGroundJumpMachine::SetInControl(bool isInControl) {
  body->SetLocks({.rotation = isInControl});
  triggerWeapon->trigger->object.SetActive(isInControl);
}

void EnemyGroundJumpMachine::OnDamageDealled(Collider&, float) {
  moveAway = true;
  // A new retreat takes the place of a compensation that is still under way.
  compensateMoveAway = false;
  damageFx->Stop();
  damageFx->Play();
}

// A call while the engine is on changes nothing, so neither the timer nor the sound starts over.
void EnemyGroundJumpMachine::EnableEngine() {
  if (std::exchange(state, MoveState::Up) == MoveState::Up) return;
  accelerationTimer = 0;
  steamFx->Play();
  if (CheckShowed()) SoundsManager::PlaySound(jumpFx);
}

void EnemyGroundJumpMachine::DisableEngine() {
  if (std::exchange(state, MoveState::Down) == MoveState::Down) return;
  disabledEndineTimer = 0;
  // The next thrust compensates only if the one now ending backed off.
  compensateMoveAway = std::exchange(moveAway, false);
  steamFx->Stop();
}

// The tank comes before the tower. With neither, the last known position stays.
void EnemyGroundJumpMachine::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (Ref<TankModeLevelLogic> road = TankModeLevelLogic::Instance; road && road->CurrentPlayerTank)
    playerPosition = road->CurrentPlayerTank->Bounds().center.x;
  else if (Ref<Transform> tower = InfoGameplayController::instance->towerPosition)
    playerPosition = tower->Position().x;
}

void EnemyGroundJumpMachine::OnPhysicsStep() {
  if (weaponFrozen) return;
  // A destroyed machine no longer switches, so it stays in the state in which WeaponDestroyed left
  // it.
  if (!IsDestroyed()) SwitchEngine();
  state == MoveState::Up ? Thrust(!IsDestroyed() && Touches(*jumpTriggerDown, IsPlayerPart)) : Rest();
}

bool EnemyGroundJumpMachine::Touches(const Collider& probe, bool (*isWanted)(const Collider&)) const {
  return std::ranges::any_of(Physics::Overlap(probe, {.layers = groundLayer, .triggers = false}),
                             [&](const Ref<Collider>& found) { return isWanted(*found); });
}

// Whatever bears it is ground in the end: a mine, a flower, or a gate on which its boiler has caught.
void EnemyGroundJumpMachine::SwitchEngine() {
  if (state == MoveState::Up) {
    // A machine that hangs caught has no ground under its probe, so its climbing speed has to show
    // that it is free.
    bool hasLeft = isCaught ? body->Velocity().y > caughtHopSpeed : !Touches(*jumpTriggerUp, IsGroundObject);
    if (accelerationTimer < maxEngineDuration && !hasLeft) return;
    DisableEngine();
    // This must follow DisableEngine, which clears moveAway.
    moveAway = !hasLeft && body->Velocity().Length() < 1;  // a ramp's end holds its foot down: it backs off
  } else if (state == MoveState::Down && disabledEndineTimer >= minEnginePause) {
    bool isOnGround = Touches(*jumpTriggerDown, IsGroundObject);
    // After the pause, a machine that is nearly still with no ground below it counts as caught,
    // and may jump as if it stood on a road.
    isCaught = !isOnGround && body->Velocity().Length() < 1;
    if (isOnGround || isCaught) EnableEngine();
  }
}

void EnemyGroundJumpMachine::Thrust(bool isOnPlayer) {
  accelerationTimer += Time::step;
  // Backing off ignores the player's place: the scaler gives both direction and strength.
  // Otherwise a machine at 10 with the player at 4 gets -1.
  float side = moveAway ? moveAwaySpeedScaler : playerPosition >= body->Position().x ? 1 : -1;
  if (compensateMoveAway) side *= moveAwayCompensationSpeedScaler;
  float lift = jumpAcceleration.At(accelerationTimer) * jumpForceScaler;
  if (isOnPlayer) lift *= catapultPartAsGroundJumpAccelerationScaler;
  if (moveAway) lift *= moveAwayAccelerationScaler;
  // Multiplied by the mass, the values act as accelerations, so a heavier body hops just as high.
  body->ApplyForce(Vector2{side * sideSpeed, lift} * body->Mass());
}

void EnemyGroundJumpMachine::Rest() {
  disabledEndineTimer += Time::step;
  // Only sideways motion is damped: at a speed of 4 and a damping of 0.5 the body slows by 2 per
  // second, while its fall goes on freely.
  body->ApplyForce({-body->Velocity().x * sideSpeedDamping * body->Mass(), 0});
}

void EnemyGroundJumpMachine::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  weaponFrozen = true;
  SetInControl(false);
  DisableEngine();
  // Parts may freeze one after another, but one routine serves them all until the next spawn.
  if (!allPartsFreezer) allPartsFreezer = StartRoutine(UnmaskIce());
}

// It falls out of the mask within which ice is seen.
Routine EnemyGroundJumpMachine::UnmaskIce() {
  // The wait lets the other parts that freeze in this frame get their ice first.
  co_await NextFrame();
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->IsFrozen() && part->FrozenPart()) part->FrozenPart()->SetMaskInteraction(MaskInteraction::None);
}

void EnemyGroundJumpMachine::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  if (!weaponFrozen || !contact.object || contact.object->HasTag(Tags::Projectile)) return;
  // Lifted first, so that it can't spare the parts from the destruction that follows.
  IsInvulnerability = false;
  DestroyAllWeaponPart();
}

void EnemyGroundJumpMachine::WeaponDestroyed() {
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  SetInControl(false);
  if (allPartsFreezer) allPartsFreezer->Stop();
  // Nothing switches the engine off after death, so an unfrozen wreck flies on under thrust,
  // without its rotation lock. A frozen one just drops.
  if (!weaponFrozen) EnableEngine();
}

}  // namespace Logic::Weapon
