/*
 * Runs a boss that repeats one cycle: drive to the player's side, swing the saw arm, wait, back
 * off, wait, and drive up again. Arrival is the switch: OnArrivedToDestination reads isMovingBack
 * to choose between a new attack and the delay before the next approach. The attack is a routine
 * that moves the knees in stages, lets go of their motors for the cut and folds the arm at the
 * end. Frost halts the arm and the thaw restores its last orders. Once the weapons are gone, the
 * ram replaces the cycle for good.
 */
#include "game/enemies/bosses/saws/RipperBoss.h"

#include "game/abilities/shields/EnemyUniversalShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/melee/UniversalWeaponSaw.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

static constexpr const char* ripperCutSound = "EnemyBossRipper_SawAttack";

void RipperBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // One of the modules has to be a saw, since its wheel joint is fetched right below; of several,
  // the last is kept.
  for (const auto& module : listOfWeapons)
    if (auto* saw = dynamic_cast<UniversalWeapon::UniversalWeaponSaw*>(module.Get())) sawWeapon = saw;
  sawMotor = sawWeapon->weaponSaw->Get<WheelJoint>();
  // Saved because FreezeSawMechanism overwrites the motor, and the thaw puts this copy back.
  initialSawMotor = sawMotor->motor;
  enemyShield = GetBelow<Shield::EnemyUniversalShield>(Inactive::Include);
  if (enemyShield) enemyShield->InitShield(controller);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void RipperBoss::SpawnWeapon() {
  // Set before the base class spawns the boss, so that a move ordered from in there already counts
  // as the first one.
  isFirstMoving = true;
  GroundWeaponGeneric::SpawnWeapon();
  BossEnd::FeelForTower(collisionDetectors, false);
  bossIsStartRam = isMovingBack = false;
  explosive->ResetExplosion();
  weaponParts.front()->GetRigidbody()->SetLocks({});
  UnFreezeSawMechanism();
  FoldArm();
  Driver().SetAnimatorBoolParam("isSawBroken", false);
}

void RipperBoss::OnEnemyFirstShow() {
  GroundWeaponGeneric::OnEnemyFirstShow();
  if (enemyShield) enemyShield->EnableShield();
}

// With a maximum of 5 and 2 hits taken, 3 charges are left.
int RipperBoss::ChargesLeft() const { return enemyShield->maxHitCount - enemyShield->CurrentHitCount(); }

// An ordinary hit does nothing here; one flagged as the maximum makes the shield react once for
// each of its charges.
void RipperBoss::ShieldDefenceHitted(bool maxHit) {
  for (int hit = 0; maxHit && hit < enemyShield->maxHitCount; hit++) enemyShield->ShieldReact();
}

// An attack in progress refuses every order to move, so FoldArm has to clear isAttacks before the
// boss can leave. The first order also calls MovingForward, which comes back into this method
// through DriveTo; the flag is cleared by then, so it goes only one level deep. The speed
// multiplier passed in is ignored in favour of 1.
void RipperBoss::StartWeaponMoving(float movePosition, float) {
  if (isAttacks) return;
  if (std::exchange(isFirstMoving, false)) MovingForward();
  GroundWeaponGeneric::StartWeaponMoving(movePosition, 1);
}

void RipperBoss::StopWeaponMoving() {
  GroundWeaponGeneric::StopWeaponMoving();
  ForceStopMoving();
}

void RipperBoss::MovingForward() {
  if (!bossIsStartRam)
    DriveTo(InfoGameplayController::instance->HorizontalExtendLeft() + movingOffsetFromLeftSide, false);
}

void RipperBoss::MovingToCenter() {
  if (bossIsStartRam) return;
  // The attack locked this body's x, and it couldn't back off without the release.
  weaponParts.front()->GetRigidbody()->SetLocks({});
  DriveTo(movingOffsetFromCenter, true);
}

// In frost the order waits: the mover takes it up at the thaw.
void RipperBoss::DriveTo(float x, bool isBack) {
  // Stored before the move starts, because arrival decides by this flag what comes next.
  isMovingBack = isBack;
  unitGroundMoving->ResetState();
  SetDestinationPosition(x);
  if (!IsAnyPartForMoveFrozen()) StartWeaponMoving(x, 1);
}

void RipperBoss::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  ForceStopMoving();
  if (!isGameEnded && !bossIsStartRam) {
    if (isMovingBack)
      StartRoutine(StartMovingWithDelay());
    else if (!isAttacks)
      attack = StartRoutine(SawKneeAttack1(firstKneeAttack1Angle));
  }
  SetDestinationPosition(0);
}

// The flag still tells of the last drive: false means that the boss stands at the tower and has to
// back off, true that it has backed off and may come again. With a broken saw mechanism it stays
// back until the ram.
Routine RipperBoss::StartMovingWithDelay() {
  co_await Seconds(delayBeforeMoving);
  if (!isMovingBack)
    MovingToCenter();
  else if (!sawWeapon->IsDestroyed() && !IsSawMechanismDestroyed())
    MovingForward();
}

// Each stage begins with UntilThawed, so that a frozen arm gets no new orders. Only the attack
// handle can break it off midway, and whoever stops it must also call FoldArm, or isAttacks stays
// set and blocks all driving.
Routine RipperBoss::SawKneeAttack1(float toAngle) {
  isAttacks = true;
  if (Ref<Animator> driver = Driver().AnimatorController(); driver && driver->HasState("isSawAttack"))
    driver->Set("isSawAttack", true);
  co_await UntilThawed();
  if (IsSawMechanismDestroyed()) co_return;

  // Holds the boss in place, so that the swing moves the arm and not the whole vehicle.
  weaponParts.front()->GetRigidbody()->SetLocks({.x = true});
  MoveKnees(MovingDown, lastSecondKneeStatus);
  // The signed rest of the turn: from 0 to 345 it is -15, so sense is -1 and the wait ends when
  // the rest reaches 0 or turns positive. Testing for a crossing and not for equality matters, as
  // a step may jump past the exact angle.
  auto turnLeft = [this, toAngle] { return DeltaAngle(firstKnee->transform.LocalAngle(), toAngle); };
  float sense = turnLeft() >= 0 ? 1 : -1;
  co_await Until([turnLeft, sense] { return sense * turnLeft() <= 0; });

  co_await UntilThawed();
  MoveKnees(Static, MovingUp);
  // The block that it swings at may be gone.
  co_await Until([this] { return sawWeapon->IsStayInTower || secondKnee->AtLimit() == LimitState::Upper; });

  co_await UntilThawed();
  // With the motors off, the knees give way and OnPhysicsStep pulls the saw along by its velocity.
  UseKneeMotors(false);
  isSawAttacks = true;
  SoundsManager::PlaySound(ripperCutSound);
  // The cut ends when either knee is stretched to its upper limit, or at this time at the latest.
  // The time is fixed once, so seconds spent frozen count towards it.
  double end = Time::game + longestCut;
  co_await Until([this, end] {
    return firstKnee->AtLimit() == LimitState::Upper || secondKnee->AtLimit() == LimitState::Upper || Time::game > end;
  });

  co_await UntilThawed();
  FoldArm();
  StartRoutine(StartMovingWithDelay());
}

Routine RipperBoss::UntilThawed() {
  co_await While([this] { return IsSawMechanismFrozen(); });
}

// Records the orders as well as giving them, so that a thaw can repeat them. The status is the
// index: MovingDown, 2, picks -100 for the first knee and -200 for the second by default, and a
// list that is too short makes at() throw.
void RipperBoss::MoveKnees(KneeMovingStatus first, KneeMovingStatus second) {
  lastFirstKneeStatus = first;
  lastSecondKneeStatus = second;
  firstKnee->motor = {firstKneeSpeed.at(first), 500000};
  secondKnee->motor = {secondKneeSpeed.at(second), 50000};
}

void RipperBoss::UseKneeMotors(bool on) { firstKnee->useMotor = secondKnee->useMotor = on; }

// Brings the arm to rest from any stage of an attack, and does no harm when there was none: the
// sound is stopped only if a cut was on. Clearing isAttacks here is what lets the boss drive
// again.
void RipperBoss::FoldArm() {
  if (std::exchange(isSawAttacks, false)) SoundsManager::StopAllSoundsByName(ripperCutSound);
  isAttacks = false;
  UseKneeMotors(true);
  MoveKnees(MovingUp, MovingDown);
  Driver().SetAnimatorBoolParam("isSawAttack", false);
}

void RipperBoss::OnPhysicsStep() {
  // The velocity is set anew each physics step, so that gravity and contacts can't wear it down
  // during the cut. A broken or frozen mechanism is held at zero instead.
  if (isSawAttacks)
    sawPart->GetRigidbody()->SetVelocity(IsSawMechanismDestroyed() || isMechanismFreezed ? Vector2{}
                                                                                         : sawAttack1Velocity);
}

bool RipperBoss::IsSawMechanismDestroyed() const {
  return std::ranges::any_of(sawMechanismParts, [](const auto& part) { return part->IsDestroyed(); });
}

bool RipperBoss::IsSawMechanismFrozen() const {
  return std::ranges::any_of(sawMechanismParts, [](const auto& part) { return part->IsFrozen(); });
}

void RipperBoss::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (&part.object == &firstKnee->object || &part.object == &secondKnee->object || &part == sawPart.Get())
    FreezeSawMechanism();
}

void RipperBoss::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  // While another part of the mechanism is still frozen, the arm stays halted.
  if (IsSawMechanismFrozen()) return;
  UnFreezeSawMechanism();
  ForceStopMoving();
}

void RipperBoss::FreezeSawMechanism() {
  // A second part freezing changes nothing. The motors are switched on at speed 0, so that they
  // brake the joints even in the middle of a cut, when they were off.
  if (std::exchange(isMechanismFreezed, true)) return;
  UseKneeMotors(true);
  firstKnee->motor = secondKnee->motor = sawMotor->motor = {firstKneeSpeed.at(Static), 500000};
  StopSawMechanism();
}

void RipperBoss::UnFreezeSawMechanism() {
  if (!std::exchange(isMechanismFreezed, false)) return;
  StopSawMechanism();
  MoveKnees(lastFirstKneeStatus, lastSecondKneeStatus);
  sawMotor->motor = initialSawMotor;
  if (isSawAttacks) firstKnee->useMotor = false;
}

void RipperBoss::StopSawMechanism() {
  for (const Ref<WeaponPart>& part : sawMechanismParts) part->GetRigidbody()->SetVelocity({});
}

void RipperBoss::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  if (IsSawMechanismDestroyed()) {
    // A boss that is already backing off just carries on; otherwise the attack is broken off and
    // the arm folded first, since MovingToCenter would be refused during an attack.
    if (!isMovingBack) {
      attack.Stop();
      FoldArm();
      MovingToCenter();
    }
    Driver().SetAnimatorBoolParam("isSawAttack", false);
    Driver().SetAnimatorBoolParam("isSawBroken", true);
  }
  if (!controlPanelPart->IsDestroyed() || Driver().IsKilled() || !Driver().object.IsActive()) return;
  if (Ref<Animator> driver = Driver().AnimatorController(); driver && driver->HasState("Broken"))
    driver->Play("Broken");
}

void RipperBoss::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>, ProjectileType) {
  auto* spawner = dynamic_cast<UniversalWeapon::UniversalWeaponSpawnUnit*>(&module);
  if (!spawner) return;
  Ref<SceneObject> flash =
      EffectManager::GetContinuosEffect(EffectManager::EffectsType::CannonShoot, spawner->spawnPoint->Position());
  SoundsManager::PlaySound("EnemyBossRipper_ShootDrone");
  flash->transform.SetAngle(-90);
  // The flash hangs on the spawn point, so it travels with the boss until it goes back to the pool
  // after 3 seconds.
  flash->transform.SetParent(spawner->spawnPoint);
  flash->transform.SetLocalScale({2.5f, 2.5f, 2.5f});
  ObjectPools::ReturnDelayed(flash, 3);
}

void RipperBoss::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (isDestroyed) return;
  if (!bossIsStartRam && CheckAllWeaponsDestroyed()) StartRamMoving();
  if (bossIsStartRam) CheckTowerRam();
}

// The flag is set before DriveTo, and from then on MovingForward and MovingToCenter do nothing, so
// a delayed order still waiting can't turn the ram around. FoldArm must come earlier, because
// StartWeaponMoving refuses to drive during an attack.
void RipperBoss::StartRamMoving() {
  attack.Stop();  // an attack holds it where it stands
  FoldArm();
  weaponParts.front()->GetRigidbody()->SetLocks({});
  BossEnd::FeelForTower(collisionDetectors, true);
  bossIsStartRam = true;
  DriveTo(InfoGameplayController::instance->HorizontalExtendLeft(), isMovingBack);
}

void RipperBoss::CheckTowerRam() {
  if (BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosive(true);
}

void RipperBoss::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *explosive, towerTouched); }

void RipperBoss::WeaponDestroyed() {
  // Once isDestroyed is set, a further call ends here, so the kill is counted a single time.
  if (isDestroyed) return;
  attack.Stop();
  FoldArm();
  GroundWeaponGeneric::WeaponDestroyed();
  DetonateExplosive(false);
  BossEnd::CountKill(*this, AchievementType::BossRipperKill);
  BossMusic::Stop();
}

}  // namespace Logic::Weapon
