/*
 * Flies the pyramid's helper through its stages: it spawns sheltered, waits, follows the path it
 * is given, joins the flying grid, and once in view begins to support the boss. Support consists
 * of two endless routines and a laser, started together a single time per spawn. Freezing, a
 * bubble and destruction all pass through StopFlight, which takes the bug off its boss and ends
 * the beam, the sound and the path. Damage counts only on group parts, and only while the shelter
 * is off.
 */
#include "game/enemies/bosses/desert/EnemyExtraBug.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/GroupWeaponPart.h"
#include "game/combat/rays/Laser.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/desert/EnemyBossPyramide.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

static constexpr const char* bugFlyingSound = "EnemyExtraBug_Flying";

void EnemyExtraBug::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  animator = Get<Animator>();
}

void EnemyExtraBug::SpawnWeapon() {
  LeaveBoss();
  EnemyMachinegunDron::SpawnWeapon();
  SoundsManager::PlaySound("EnemyExtraBug_Showing", {.maxAmountOnScene = 1});
  IsInvulnerability = true;
  for (const Ref<WeaponPart>& part : weaponParts) {
    part->isInvulnerability = true;
    // Plain parts lose their colliders while group parts keep theirs, so that hits land on the
    // shell; freezing turns them all on again.
    if (Ref<Collider> shape = part->Get<Collider>(); shape && !part->Get<GroupWeaponPart>()) shape->SetEnabled(false);
  }
  DisableLaser();
  tailParticle->object.SetActive(false);
  isFlewFromOverScreen = false;
  animator->SetEnabled(false);
}

void EnemyExtraBug::StartMovingByPathWithDelay(float delay, std::vector<Vector3> path, float) {
  if (isDestroyed || !object.IsActive()) return;
  // The loop is keyed by the object's id, which lets StopFlight end this bug's sound and leave
  // that of others.
  SoundsManager::PlayLoop(bugFlyingSound, object.Id(), {.volume = 0.3f});
  animator->SetEnabled(true);
  StartRoutine(LeaveAfter(delay, std::move(path)));
}

Routine EnemyExtraBug::LeaveAfter(float delay, std::vector<Vector3> path) {
  co_await Seconds(delay);
  // The bug may have been destroyed or caught in a bubble during the wait.
  if (!isDestroyed && !WeaponController()->isImprisonedInBubble) StartMovingByPath(path);
}

void EnemyExtraBug::StartMovingByPath(std::vector<Vector3> path, float) {
  if (object.IsActive() && !IsFrozen() && !WeaponController()->isImprisonedInBubble)
    startMovingTween = MoveAlong(transform, PathShape::Straight, std::move(path), startMovingDuration)
                           .Ease(Ease::Linear)
                           .Owner(this)
                           .OnEnd([this] { JoinGrid(); });
  // Stands outside the condition: the shell can be hurt from here on, even if the flight did not
  // start.
  ShelterGroupParts(false);
}

void EnemyExtraBug::JoinGrid() {
  using Pathfind::PathFindFlyGrid;
  // The path may end after the bug was frozen or switched off, and it must not take to the grid
  // then.
  if (IsFrozen() || !object.IsActive()) return;
  tailParticle->object.SetActive(true);
  LeaveBoss();
  animator->SetEnabled(true);
  if (!PathFindFlyGrid::instance) return;
  if (auto cell =
          PathFindFlyGrid::instance->FindNearestCellPoint(PathFindFlyGrid::GridType::Enemy, transform.Position()))
    flyOnGridController->StartFlying(cell->x, cell->y);
}

void EnemyExtraBug::OnFrame() {
  EnemyMachinegunDron::OnFrame();
  if (isDestroyed || WeaponController()->isImprisonedInBubble) return;
  if (isLaserActive) ShowBeam();
  // Support waits until the bug moves on the grid and is no higher than the top of the view. The
  // flag then keeps later frames from starting the routines again.
  if (isFlewFromOverScreen || !flyOnGridController->IsMoving() ||
      transform.Position().y > InfoGameplayController::instance->VerticalExtend())
    return;
  // With the default values, a second brings 25 of charge and 300 of healing.
  StartRoutine(Support(crystalChargePeriod, &EnemyBossPyramide::AddChargeAmount, crystalChargeAmountPerPeriod));
  StartRoutine(Support(bossHealPeriod, &EnemyBossPyramide::HealAllParts, bossHealValue));
  EnableLaser();
  isFlewFromOverScreen = true;
}

// Called each frame while the laser is on, since both ends may move.
void EnemyExtraBug::ShowBeam() {
  if (!rayHitDestination) return;
  Vector2 from = startLaserPos->Position(), to = rayHitDestination->Position();
  laser->SetLaser(from, to, (to - from).Angle());
  laser->object.SetActive(true);
}

void EnemyExtraBug::DisableLaser() {
  laser->object.SetActive(false);
  isLaserActive = false;
}

// The pointer to a member lets one loop serve both charging and healing, each at its own period.
// The check comes after the wait, so a bug destroyed meanwhile gives nothing more.
Routine EnemyExtraBug::Support(float period, void (EnemyBossPyramide::*give)(float), float amount) {
  for (;;) {
    co_await Seconds(period);
    if (isDestroyed) co_return;
    for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys)
      if (auto* boss = enemy ? dynamic_cast<EnemyBossPyramide*>(enemy->weapon.Get()) : nullptr) (boss->*give)(amount);
  }
}

// Other parts are ignored; the health of the group part that was hit decides over the whole bug.
void EnemyExtraBug::OnPartHit(WeaponPart& part, float hitForce) {
  auto* shell = dynamic_cast<GroupWeaponPart*>(&part);
  if (IsInvulnerability || !shell) return;
  shell->GiveDamage(hitForce);
  if (shell->GetHealth() <= 0) WeaponDestroyed();
}

// The duration is not used. One frozen part freezes the whole bug, so the colliders shut off at
// spawn come back first.
void EnemyExtraBug::OnPartFrozen(WeaponPart& part, float) {
  if (IsInvulnerability) return;
  part.SetIsFrozen(true);
  for (const Ref<WeaponPart>& each : weaponParts)
    if (Ref<Collider> shape = each->Get<Collider>()) shape->SetEnabled(true);
  FrozenAllPart();
}

void EnemyExtraBug::OnPartFrozen(WeaponPart& part) {
  FlyWeaponGeneric::OnPartFrozen(part);
  StopFlight();
}

// False stops the flight and shelters the group parts; true makes the bodies dynamic and lets the
// parts be hurt again.
void EnemyExtraBug::OnBubbleStateChanged(bool state) {
  if (state) {
    ChangeAllPartsBodyType(BodyKind::Dynamic);
  } else {
    StopFlight();
    // The bubble forms at the controller.
    Transform& root = WeaponController()->transform;
    // Moving the root carries the bug along, as StopFlight has just made it a child. With the root
    // at height 0, the front part at 6 and the bug at 5, the root rises to 6 and would lift the
    // bug to 11; the saved place puts it back at 5.
    Vector3 place = transform.Position();
    root.SetPosition({root.Position().x, weaponParts.front()->transform.Position().y, 0});
    transform.SetPosition(place);
  }
  ShelterGroupParts(!state);
  animator->SetEnabled(false);
}

void EnemyExtraBug::ShelterGroupParts(bool isSafe) {
  // OnPartHit and OnPartFrozen look at this flag and not at those of the parts, so both must
  // change together.
  IsInvulnerability = isSafe;
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->Get<GroupWeaponPart>()) part->isInvulnerability = isSafe;
}

void EnemyExtraBug::LeaveBoss() { transform.SetParent(WeaponController()->transform); }

void EnemyExtraBug::StopFlight() {
  LeaveBoss();
  DisableLaser();
  SoundsManager::StopSound(bugFlyingSound, object.Id());
  // Killing the tween also keeps its end from calling JoinGrid.
  startMovingTween.Kill();
  animator->SetEnabled(false);
}

void EnemyExtraBug::WeaponDestroyed() {
  EnemyMachinegunDron::WeaponDestroyed();
  StopFlight();
}

}  // namespace Logic::Weapon
