/*
 * Brings a digging machine up to the player's tower, anchors it and cuts away the ground until the
 * tower sinks and breaks. Arrival starts one routine, held in digging, which waits for the ground
 * lock and then works the arm joint by joint, widening the pit between the stages and at last
 * starting TowerFallTimer as a routine of its own. Frozen arm pieces hold this up, and a broken
 * one ends it through StopDigging. FillPit gives the ground back after a continue or when the boss
 * is destroyed. Beside all this, OnFrame plays the small scene of the man who directs the traffic.
 */
#include "game/enemies/bosses/saws/EnemyBossDigger.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/props/GameBounds.h"
#include "game/level/props/LevelPit.h"
#include "game/meta/progression/AchievementType.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

static constexpr const char *trafficSound = "BossDiggerMoving_Traffic", *diggingSound = "EnemyBossDigger_digging";
static constexpr float diggerKneeTorque = 1500000, diggerSliderForce = 1250000, groundLockTorque = 50000;

void EnemyBossDigger::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                       ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // Taken before he first walks off, as SpawnWeapon puts him back here.
  trafficStickmanStart = trafficStickman->transform.LocalPosition();
  RestMechanism();
}

void EnemyBossDigger::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(InfoGameplayController::instance->HorizontalExtendLeft() + movingOffsetFromLeftSide);
  CallAfter(0.5f, Clock::Real, this, [this] {
    // The boss may have been switched off during the half second.
    if (object.IsActive()) StartRoutine(MagnetSpawnerEffect());
  });
  // The arm has to pass through the soil it digs. This covers the ground objects that exist at
  // spawn; one created later would still block it.
  for (const Ref<SceneObject>& ground : SceneObject::FindAllWithTag(Tags::Ground))
    for (const Ref<Collider>& collider : ground->GetAll<Collider>()) IgnorePartsWithObject(*collider);
  RestMechanism();
  trafficStickman->transform.SetLocalPosition(trafficStickmanStart);
  isTrafficStickmanStopped = diggingStarted = trafficStickmanKilled = false;
  // A negative time means that no second push is due; OnFrame tests for it.
  timeToAddSpeedTrafficStickman = -1;
  weaponCharacters.at(Driver)->SetAnimatorBoolParam("CanChangeToIdle", false);
  SoundsManager::PlayLoop(trafficSound, object.Id(), {.pitch = 0.65f});
}

// Speed 0 with a large force makes the motors hold the joints where they are. The digging stages
// change just the speed, so the forces set here stay in effect. It also lifts a rotation lock left
// by a freeze.
void EnemyBossDigger::RestMechanism() {
  diggingUprightParticles->object.SetActive(false);
  startDiggingParticles->SetActive(false);
  mechanismFirstKnee->motor = mechanismSecondKnee->motor = {0, diggerKneeTorque};
  mechanismSliderKnee->motor = {0, diggerSliderForce};
  for (const Ref<HingeJoint>& locker : groundLockers) locker->motor = {0, groundLockTorque};
  LockSawMechanism(false);
}

void EnemyBossDigger::IgnorePartsWithObject(Collider& collider) {
  for (const Ref<WeaponPart>& part : partsForIgnoreGround)
    for (const Ref<Collider>& own : part->GetAll<Collider>()) own->Ignore(collider);
}

Routine EnemyBossDigger::MagnetSpawnerEffect() {
  while (!isDestroyed) {
    co_await Seconds(
        Random::Shared().Range(magnetSpawnerChangeDurationFrequency.at(0), magnetSpawnerChangeDurationFrequency.at(1)));
    // Turning the sign swings the magnet the other way after each random pause.
    magnetSpawnerJoint->motor.speed *= -1;
  }
}

void EnemyBossDigger::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (!trafficStickman->IsKilled()) return DirectTraffic();
  // The exchange lets the sound stop once, on the first frame after his death, however he died.
  if (!std::exchange(trafficStickmanKilled, true)) SoundsManager::StopSound(trafficSound, object.Id());
  // A push is due only if DirectTraffic killed him; otherwise the time is still -1 and he is left
  // alone.
  if (timeToAddSpeedTrafficStickman < 0 || Time::real < timeToAddSpeedTrafficStickman) return;
  ThrowTrafficStickman(trafficStickmanFlyForce);
  timeToAddSpeedTrafficStickman = -1;
}

// He runs ahead and waves it on, and it does not stop for him.
void EnemyBossDigger::DirectTraffic() {
  if (isDestroyed) return;
  Transform& man = trafficStickman->transform;
  // He walks left until he has passed this x. Frozen, he stands still, but the return keeps him
  // out of the steps below.
  if (man.Position().x >= trafficStickmanMovingToXPos) {
    if (!trafficStickman->IsFrozen())
      man.SetPosition(man.Position() - Vector3{trafficStickmanSpeed * Time::frame, 0, 0});
    return;
  }
  // The exchange stands first in the test, so the switch to panic is tried once, even if the
  // animator has no such state.
  if (Ref<Animator> animator = trafficStickman->AnimatorController();
      !std::exchange(isTrafficStickmanStopped, true) && animator->HasState("Panic", 1)) {
    animator->Play("Idle", 0);
    animator->Play("Panic", 1);
  }
  // The boss comes from the right, so this gap shrinks as it nears him.
  if (CurrentPosition().x - man.Position().x >= distanceBtwTrafficStickmanAndBossToEnableRagdoll) return;
  trafficStickman->CharacteKilled();
  ThrowTrafficStickman({1, 10});
  // The first impulse is a light one; OnFrame gives the stronger push 0.15 real seconds later,
  // when he is already a ragdoll.
  timeToAddSpeedTrafficStickman = Time::real + 0.15;
}

void EnemyBossDigger::ThrowTrafficStickman(Vector2 impulse) {
  // A limb may be gone or have no body.
  for (const auto& limb : trafficStickman->PartList())
    if (limb && limb->GetRigidbody()) limb->GetRigidbody()->ApplyImpulse(impulse);
}

// Dancers and the dead have other things to do.
void EnemyBossDigger::PlayOnCrew(Crew member, const std::string& state) {
  Character::CharacterBase& man = *weaponCharacters.at(member);
  if (man.object.IsActive() && !man.IsKilled() && man.AnimatorController()->HasState(state))
    man.AnimatorController()->Play(state);
}

void EnemyBossDigger::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  // The two locks turn in opposite directions; WaitGroundFixed relies on the second one running
  // towards its lower limit.
  groundLockers.at(0)->motor = {groundLockMovingSpeed, groundLockTorque};
  groundLockers.at(1)->motor = {-groundLockMovingSpeed, groundLockTorque};
  // The handle is kept because StopDigging has to end this routine, and StartSawMechanism within
  // it, from outside.
  digging = StartRoutine(WaitGroundFixed());
  PlayOnCrew(Anchorman, "PushGroundLock");
  weaponCharacters.at(Driver)->SetAnimatorBoolParam("CanChangeToIdle", true);
}

Routine EnemyBossDigger::WaitGroundFixed() {
  Ref<HingeJoint> locker = groundLockers.at(1);
  // A lock that has been switched off will not reach its limit, so that too ends the wait and the
  // boss does not hang here.
  co_await Until([locker] { return locker->AtLimit() == LimitState::Lower || !locker->object.IsActive(); });
  // Lock and wheels become kinematic, so the forces of the arm cannot push the machine off its
  // place.
  locker->Get<Body>()->SetKind(BodyKind::Kinematic);
  for (const Ref<WeaponPart>& wheel : partOfWheels) wheel->GetRigidbody()->SetKind(BodyKind::Kinematic);
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->Stop();
  PlayOnCrew(Starter, "StartDigging");
  co_await StartSawMechanism();
}

// The loss of a piece of the arm stops this routine from outside.
Routine EnemyBossDigger::StartSawMechanism() {
  // Each new movement first waits for the arm to thaw. A freeze in mid-stage locks the rotation,
  // so the angle tests simply wait longer, while the waits in seconds run on.
  co_await UntilThawed();
  // Before digging has started, StopDigging returns early unless the whole boss is dead, so an arm
  // broken by then has to be caught here.
  if (IsSawMechanismDestroyed()) co_return;
  BeginDigging();
  // The first knee turns towards negative angles: the dust starts at -60 and the next stage at
  // -70.
  co_await Until([this] { return mechanismFirstKnee->Angle() < -60; });
  diggingUprightParticles->object.SetActive(true);
  diggingUprightParticles->emitting = true;
  co_await Until([this] { return mechanismFirstKnee->Angle() < -70; });

  co_await UntilThawed();
  mechanismSecondKnee->motor.speed = secondKneeSpeed;
  co_await Seconds(2);
  // The pit grows towards the tower: with the left edge at -20 it starts at -6 after BeginDigging,
  // at -11 now, and in the next stage reaches the end of the ground.
  DigPitFrom(9);
  co_await Until([this] { return mechanismSecondKnee->AtLimit() == LimitState::Upper; });

  co_await UntilThawed();
  diggingUprightParticles->emitting = false;
  mechanismSliderKnee->motor.speed = sliderKneeSpeed;
  co_await Seconds(1);
  DigPitFrom(std::nullopt);
  co_await Until([this] { return mechanismSliderKnee->AtLimit() == LimitState::Upper; });

  co_await UntilThawed();
  mechanismSecondKnee->motor.speed = secondKneeDiggingSpeed;
  // Runs on its own, so the arm can finish its swing while the tower sinks. Stopping digging does
  // not stop it; it looks at the arm itself after each wait.
  towerFall = StartRoutine(TowerFallTimer());
  co_await Until([this] { return mechanismSecondKnee->Angle() < 100; });
  diggingUprightParticles->emitting = true;
  co_await Until([this] { return mechanismSecondKnee->Angle() < 90; });

  co_await UntilThawed();
  // The motor keeps its torque, so the arm is held in this pose.
  mechanismSecondKnee->motor.speed = 0;
  diggingUprightParticles->emitting = false;
}

Routine EnemyBossDigger::UntilThawed() {
  co_await While([this] { return IsSawMechanismFrozen(); });
}

void EnemyBossDigger::BeginDigging() {
  diggingStarted = true;
  SoundsManager::PlayLoop(diggingSound, object.Id());
  startDiggingParticles->SetActive(true);
  mechanismFirstKnee->motor.speed = firstKneeSpeed;
  // The second knee starts at a third of its speed and gets the full speed in the next stage.
  mechanismSecondKnee->motor.speed = secondKneeSpeed / 3;
  // Detached, the pit stays in its place whatever the boss does, but it no longer goes away with
  // it, so OnDestroyed has to destroy it.
  levelPit->transform.SetParent(nullptr);
  levelPit->EnableFollowByY();
  DigPitFrom(14);

  Ref<Towers::Tower> tower = InfoGameplayController::instance->playerTower;
  if (!tower) return;
  // Remembered so that FillPit can switch it on again; null when the tower has no parapet.
  ledge = tower->parapet ? tower->parapet->Get<Collider>() : nullptr;
  if (ledge) ledge->SetEnabled(false);
  // Or the arm would jam on the wall that it digs under.
  for (const Ref<Collider>& wall : tower->GetAllBelow<Collider>()) IgnorePartsWithObject(*wall);
}

// Without an offset the pit reaches to the end of the ground.
void EnemyBossDigger::DigPitFrom(std::optional<float> offsetFromEdge) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  if (!level.playerTower) return;
  float end = levelPit->transform.Position().x;
  // Starts from whole ground, so each call replaces the last pit rather than adding to it.
  level.GameBounds()->ResetGround();
  if (offsetFromEdge)
    level.GameBounds()->MakeGroundPit(level.HorizontalExtendLeft() + *offsetFromEdge, end);
  else
    level.GameBounds()->MakeGroundPit(end);
}

void EnemyBossDigger::StopDigging() {
  // A dead boss passes even if it has not dug yet, since its routine may still be waiting for the
  // ground lock. The pit itself is left open.
  if (!diggingStarted && !isDestroyed) return;
  digging.Stop();
  SoundsManager::StopSound(diggingSound, object.Id());
  diggingUprightParticles->emitting = false;
  startDiggingParticles->SetActive(false);
}

Routine EnemyBossDigger::TowerFallTimer() {
  Ref<PlayerWeaponController> player = sinkingPlayer = InfoGameplayController::instance->playerWeaponController;
  // Noted before the first drop, as the height to which FillPit raises the player.
  playersHeight = player->transform.Position().y;
  for (size_t step = 0; step < towerFallTime.size(); step++) {
    co_await Seconds(towerFallTime[step]);
    if (IsSawMechanismDestroyed()) co_return;
    // The target is counted from the present height, so the drops add up: -1 and then -2 end at
    // -3. A wait shorter than the stage duration would count from a tower still on its way.
    // towerFallOffset needs an entry for each wait, or at() throws.
    MoveYTo(player->transform, player->transform.Position().y + towerFallOffset.at(step), towerFallStageDuration)
        .Ease(Ease::InExpo);
    // The sound comes at 60% of the drop: 1.2 seconds into a stage of 2.
    CallAfter(0.6f * towerFallStageDuration, Clock::Game, player,
              [] { SoundsManager::PlaySound("PlayerTowerFalling", {.maxAmountOnScene = 1}); });
  }
  // Half a stage after the last drop begins, so the blocks break while the tower is still moving.
  co_await Seconds(towerFallStageDuration * 0.5f);
  for (const Ref<Towers::TowerPart>& block : player->GetTowerParts()) {
    block->IsInvulnerability = false;
    block->HitValueCheck(100000000, true);
  }
}

// His new tower stands on firm ground.
void EnemyBossDigger::OnContinued() {
  if (!diggingStarted) return;
  // StopDigging does not reach this routine, and left running it would go on lowering the tower
  // that FillPit raises.
  towerFall.Stop();
  StopDigging();
  FillPit();
}

// The endless mode plays on: its next units need the ground, and a tower that has only sunk must not stay below it.
void EnemyBossDigger::FillPit() {
  if (levelPit) levelPit->object.SetActive(false);
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  // OnDestroyed calls this too, when parts of the level may already be gone.
  if (!level || !level->GameBounds() || !level->GameBounds()->groundCollider) return;
  level->GameBounds()->ResetGround();
  if (ledge) ledge->SetEnabled(true);
  // Null unless TowerFallTimer has started, and then there is nothing to raise.
  if (sinkingPlayer) MoveYTo(sinkingPlayer->transform, playersHeight, towerFallStageDuration);
}

void EnemyBossDigger::OnEnabled() {
  GroundWeaponGeneric::OnEnabled();
  EventManager::continueSingle.Add(this, &EnemyBossDigger::OnContinued);
}

void EnemyBossDigger::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  // Pairs with the Add in OnEnabled, so a boss that is switched off does not answer a continue.
  EventManager::continueSingle.Remove(this, &EnemyBossDigger::OnContinued);
}

void EnemyBossDigger::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                          ProjectileType) {
  // Shots of other modules leave the gate closed.
  if (!dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(&module)) return;
  Tween::Sequence()
      .Append(MoveLocalYTo(dronsGate->transform, openedGateosition, gateMovingDuration))
      .Append(MoveLocalYTo(dronsGate->transform, closedGatePosition, gateMovingDuration));
  // The launch pose must not cut into the pushing of the ground lock, nor play while the machine
  // drives.
  if (!unitGroundMoving->IsMoving() &&
      !weaponCharacters.at(Anchorman)->AnimatorController()->IsPlaying("PushGroundLock"))
    PlayOnCrew(Anchorman, "LaunchDron");
}

bool EnemyBossDigger::IsSawMechanismFrozen() const {
  return std::ranges::any_of(sawMechanismParts, [](const auto& part) { return part->IsFrozen(); });
}

bool EnemyBossDigger::IsSawMechanismDestroyed() const {
  // The death of the whole boss counts as the loss of the arm, so the checks in the routines cover
  // both.
  return isDestroyed || std::ranges::any_of(sawMechanismParts, [](const auto& part) { return part->IsDestroyed(); });
}

void EnemyBossDigger::LockSawMechanism(bool locked) {
  for (const Ref<WeaponPart>& part : sawMechanismParts) part->GetRigidbody()->SetLocks({.rotation = locked});
}

void EnemyBossDigger::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  // Any part may freeze, but the arm is locked only if one of its own pieces is frozen. The motor
  // speeds are not touched, so it goes on from the same pose after the thaw.
  if (!IsSawMechanismFrozen()) return;
  LockSawMechanism(true);
  SoundsManager::StopSound(diggingSound, object.Id());
}

void EnemyBossDigger::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  // With two pieces frozen, the first thaw changes nothing; the arm moves again after the last
  // one.
  if (IsSawMechanismFrozen()) return;
  LockSawMechanism(false);
  if (diggingStarted && !IsSawMechanismDestroyed()) SoundsManager::PlayLoop(diggingSound, object.Id());
}

void EnemyBossDigger::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // The boss can lose its arm and live on. This may run again for later parts, as StopDigging can
  // be repeated.
  if (IsSawMechanismDestroyed()) StopDigging();
}

void EnemyBossDigger::WeaponDestroyed() {
  // Keeps a repeated call from counting the kill twice.
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  StopDigging();
  SoundsManager::StopSound(trafficSound, object.Id());
  BossEnd::CountKill(*this, AchievementType::BossDiggerKill);
  BossMusic::Stop();
}

void EnemyBossDigger::OnDestroyed() {
  // Comes before the pit is destroyed, as FillPit still switches it off.
  if (diggingStarted) FillPit();
  if (levelPit) Destroy(Ref<SceneObject>(levelPit->object));
  for (const char* sound : {trafficSound, diggingSound}) SoundsManager::StopSound(sound, object.Id());
}

}  // namespace Logic::Weapon
