/*
 * Runs one wagon of the train. It rolls in at charging speed, slows down once in view, and halts
 * and shoots when the train is stopped. When its weapons are gone and the joint to the wagon ahead
 * no longer holds, it uncouples what follows and charges the tower. On the way it waits for the
 * nearest wagon ahead that has not dropped out, or for its bumper. InitializeStage must come
 * first, since OnFrame does nothing without a controller.
 */
#include "game/enemies/bosses/train/TrainBossStageBase.h"

#include <span>

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/bosses/train/TrainBoss.h"
#include "game/enemies/bosses/train/TrainBossFrontDetector.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/objects/Explosive.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {
namespace {

constexpr float wrecksAnything = 1000000;

// The fixed joint holds the wheel, and the motor goes off so as not to push against it.
// ReleaseWheels undoes both, so every wheel needs both joints.
void Brake(const WeaponPart& wheel) {
  wheel.Get<FixedJoint>()->SetEnabled(true);
  wheel.Get<WheelJoint>()->useMotor = false;
}

// The weapon in the bay at the tower's foot would hold it off the wall for good.
void LetPassBay(const SceneObject& wagon) {
  if (Ref<Towers::Tower> tower = InfoGameplayController::instance->playerWeaponController->GetTower())
    for (const Ref<Towers::TowerWeapon>& weapon : tower->TowerWeaponsSpecial())
      Towers::Gunnery::LetPass(wagon, weapon->object);
}

template <class Things>
bool AreAllDestroyed(const Things& things) {
  // An empty list counts as destroyed: a wagon without weapons is ready to charge as soon as its
  // front joint allows, and one without wheels is lost in its first active frame.
  return std::ranges::all_of(things, [](const auto& thing) { return thing->IsDestroyed(); });
}

}  // namespace

void TrainBossStageBase::FillWeaponParts() {
  listOfWeapons = GetAllBelow<UniversalWeapon::UniversalWeaponBase>();
  stageWheels = listOfParts = GetAllBelow<WeaponPart>();
  // Both lists start out with all parts; the wheels are those that have a wheel joint.
  std::erase_if(stageWheels, [](const Ref<WeaponPart>& part) { return !part->Get<WheelJoint>(); });
  // The first child has to carry the critical part: its body is the one steadied when braking, and
  // its loss ends the wagon.
  stageCriticalPart = transform.Child(0)->Get<WeaponPart>();
  collisionDetectors = GetAllBelow<CollisionDetect>();
}

void TrainBossStageBase::InitializeStage(int index, TrainBoss& controller,
                                         Ref<Global::LevelProjectileControll> projectileControl) {
  if (listOfParts.empty()) FillWeaponParts();
  stageIndex = index;
  bossController = controller;
  for (const auto& module : listOfWeapons) module->InitiazileWeapon(projectileControl, this);
  // Read before SetMotors overwrites it. A speed of 400 gives a charge at 700 with the same
  // strength.
  if (!stageWheels.empty()) defaultWheelMotor = stageWheels.front()->Get<WheelJoint>()->motor;
  chargeWheelMotor = {defaultWheelMotor.speed * 1.75f, defaultWheelMotor.strength};
  SetMotors(chargeWheelMotor);
  stageExplosive->InitExplosive(nullptr, ::GameSide::AI);
}

void TrainBossStageBase::SetWeaponName(const std::string& name) {
  for (const auto& module : listOfWeapons) module->weaponName = name;
}

void TrainBossStageBase::ResetStage() {
  isDestroyed = lastStageToShow = stageIsMoving = stageIsActive = stageIsPaused = stageIsFrozen = false;
  stageIsReadyToCharge = initialChargeCompleted = false;
  // Makes FindStageAhead search again, since it gives up for good once it has found no wagon
  // ahead.
  haveFrontStages = true;
  stageToCheckMovement = nullptr;
  for (const auto& module : listOfWeapons) module->Reset();
  SetMotors(chargeWheelMotor);
  FreezeWheelsRotation(false);
  stageExplosive->ResetExplosion();
  BossEnd::FeelForTower(collisionDetectors, false);
}

Ref<WeaponGeneric> TrainBossStageBase::GetWeaponGeneric() { return *bossController; }

bool TrainBossStageBase::IsMirrored() const { return transform.WorldScale().x < 0; }

bool TrainBossStageBase::IsGameEnded() const { return bossController->IsGameEnded; }

// One that still rolls in when the wagon before it is lost no longer stops the train.
void TrainBossStageBase::StartStageMovement() {
  lastStageToShow = false;
  if (IsUnderWay()) return;
  stageIsMoving = true;
  ReleaseWheels();
}

void TrainBossStageBase::StopStageMovement() {
  // A charging wagon no longer obeys the train's halt.
  if (stageIsReadyToCharge || !stageIsMoving) return;
  SteadyBody();
  for (const Ref<WeaponPart>& wheel : stageWheels) Brake(*wheel);
  // Has no effect on a wagon not yet set active, so those waiting out of view stay silent.
  StartWeaponShooting();
  stageIsMoving = false;
}

void TrainBossStageBase::PauseMovement() {
  // The flag is set even if the wagon stands still, because the wagon behind reads it in
  // KeepDistance.
  if (std::exchange(stageIsPaused, true) || !IsUnderWay()) return;
  SteadyBody();
  for (const Ref<WeaponPart>& wheel : stageWheels) {
    if (wheel->IsFrozen()) continue;
    Brake(*wheel);
    // Unlike a plain halt, a pause also switches the wheel joint off; ReleaseWheels turns it on
    // again.
    wheel->Get<WheelJoint>()->SetEnabled(false);
  }
}

void TrainBossStageBase::UnpauseMovement() {
  // Called every frame while the way is free, but only the first call after a pause releases the
  // wheels.
  if (std::exchange(stageIsPaused, false) && IsUnderWay()) ReleaseWheels();
}

void TrainBossStageBase::SetMotors(JointMotor motor) {
  for (const Ref<WeaponPart>& wheel : stageWheels) wheel->Get<WheelJoint>()->motor = motor;
}

void TrainBossStageBase::ReleaseWheels() {
  for (const Ref<WeaponPart>& wheel : stageWheels) {
    wheel->Get<FixedJoint>()->SetEnabled(false);
    wheel->Get<WheelJoint>()->useMotor = true;
    wheel->Get<WheelJoint>()->SetEnabled(true);
  }
}

void TrainBossStageBase::FreezeWheelsRotation(bool isLocked) {
  Body& body = *stageCriticalPart->GetRigidbody();
  // Only the rotation changes; the locks on x and y are passed back as they were.
  body.SetLocks({body.Locks().x, body.Locks().y, isLocked});
}

// Wheels that are locked at speed would throw it on its nose.
void TrainBossStageBase::SteadyBody() {
  FreezeWheelsRotation(true);
  CallAfter(0.05f, Clock::Game, this, [this] { FreezeWheelsRotation(false); });
}

void TrainBossStageBase::StartWeaponShooting() {
  if (!stageIsActive || isDestroyed) return;
  for (const auto& module : listOfWeapons) module->StartWeaponShooting(module->isFastShoot);
}

void TrainBossStageBase::StopWeaponShooting() {
  if (!stageIsActive) return;
  for (const auto& module : listOfWeapons) module->StopWeaponShooting();
}

void TrainBossStageBase::OnFrame() {
  if (isDestroyed || !bossController) return;
  if (stageCriticalPart->IsDestroyed() || !stageCriticalPart->object.IsActive()) return DestroyStage();
  // Comes before the wheel check, so that any wheels lost to the blast count in the same frame.
  if (stageExplosive->IsExploded()) DetonateExplosive(false);
  if (AreAllDestroyed(stageWheels)) return DestroyStage();
  FindStageAhead();
  KeepDistance();
  if (BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosive(true);
  // Distance and tower contact still matter during a charge; showing, halting and starting the
  // charge do not.
  if (stageIsReadyToCharge) return;
  CheckShowing();
  if (AreAllDestroyed(listOfWeapons)) TryCharge();
  // The halt reaches this wagon too and clears stageIsMoving, so it is not asked for again in the
  // next frame.
  if (stageIsMoving && lastStageToShow && IsOnShow()) bossController->StopWeaponMoving();
}

void TrainBossStageBase::FindStageAhead() {
  if (!haveFrontStages || (stageToCheckMovement && !stageToCheckMovement->HasDroppedOut())) return;
  stageToCheckMovement = nullptr;
  // Later matches replace earlier ones, which leaves the nearest: for wagon 3, with 1 gone, that
  // is 2 and not 0.
  for (const Ref<TrainBossStageBase>& wagon : std::span(bossController->listOfWeaponStages).first(stageIndex))
    if (!wagon->HasDroppedOut()) stageToCheckMovement = wagon;
  if (!stageToCheckMovement) haveFrontStages = false;
}

void TrainBossStageBase::KeepDistance() {
  stageIsFrozen = std::ranges::any_of(stageWheels, [](const auto& wheel) { return wheel->IsFrozenOrDestroyed(); });
  Ref<TrainBossStageBase> ahead = stageToCheckMovement;
  if (!ahead && !frontBumper) return;
  // A pause travels back along the train, since each wagon looks at the one ahead. With none
  // ahead, the bumper decides.
  bool mustWait = ahead ? ahead->stageIsPaused || ahead->stageIsFrozen : IsBlocked();
  mustWait ? PauseMovement() : UnpauseMovement();
}

bool TrainBossStageBase::IsBlocked() const { return frontBumper && frontBumper->PartCollisionDetected(); }

bool TrainBossStageBase::IsOnShow() const {
  return stageStopper->Position().x < InfoGameplayController::instance->HorizontalExtendRight();
}

void TrainBossStageBase::CheckShowing() {
  if (!IsOnShow()) return;
  // Only the stopping wagon announces the boss, and the shared flag limits that to once per spawn.
  if (lastStageToShow && !std::exchange(bossController->BossIsShowed, true))
    EventManager::bossHideffect(static_cast<int>(BossEntrance::Ground));
  // Done once per spawn: the fast motors of the entrance give way to the normal ones as the wagon
  // comes into view.
  if (!std::exchange(initialChargeCompleted, true)) SetMotors(defaultWheelMotor);
}

void TrainBossStageBase::TryCharge() {
  // A wagon still coupled to the one ahead has to wait, even with all its weapons gone.
  if (frontStageJoint && !frontStageJoint->IsDestroyed()) return;
  // From here on OnFrame returns before it gets to this method, so the charge starts once.
  stageIsReadyToCharge = true;
  BossEnd::FeelForTower(collisionDetectors, true);
  LetPassBay(object);
  SetMotors(chargeWheelMotor);
  if (IsBlocked()) {
    PauseMovement();
    // Forgetting the wagon ahead hands the decision to the bumper: KeepDistance lets this wagon go
    // as soon as the blocking part leaves or is destroyed.
    haveFrontStages = false;
    stageToCheckMovement = nullptr;
  } else {
    ReleaseWheels();
  }
  if (backStageJoint) {
    Uncouple();
    EffectManager::GetEffect(EffectManager::EffectsType::ExplosionGroundMine, backStageJoint->transform.Position(), 3,
                             0.7f);
  }
  bossController->StageCharging(stageIndex);
}

// A blow would not count out of view, where the next wagon may still be.
void TrainBossStageBase::Uncouple() {
  // Both the start of the charge and every detonation come through here, so a joint already broken
  // is passed over.
  if (backStageJoint && !backStageJoint->IsDestroyed()) backStageJoint->PartDestroyed(false);
}

void TrainBossStageBase::DetonateExplosive(bool towerTouched) {
  Uncouple();
  BossEnd::Detonate(listOfParts, *stageExplosive, towerTouched, ramExplosionDamage, wrecksAnything);
}

void TrainBossStageBase::DestroyStage() {
  // Set before the report, so that the controller counts this wagon among the lost and OnFrame
  // does not destroy it again.
  isDestroyed = true;
  for (const auto& module : listOfWeapons) module->StageDestroyed();
  DetonateExplosive(false);
  bossController->StageDestroyed(stageIndex);
}

}  // namespace Logic::Weapon
