// How a BossStage aims and shoots.
#include "game/characters/operators/angle/BossCharacter.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/part/BossPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InitController.h"
#include "game/enemies/bosses/BossGunnery.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"

// The limits first: the gunner asks for them.
void BossStage::InitializeCannon() {
  if (cannonLauncher) {
    cannonLauncher->InitPart(*this, true);
    JointLimits limits = cannonLauncher->Get<HingeJoint>()->limits;
    minLauncherRotate = limits.lower;
    maxLauncherRotate = limits.upper;
    // The angle at initialisation serves as the rest position from which every later aim is
    // measured.
    defaultLauncherRotate = cannonLauncher->transform.LocalAngle();
  }
  if (character) character->InitCharacter(*this);
  isRecharged = false;
}

void BossStage::ResetCannon() {
  // Set even on a stage without gunner or cannon; MayShoot checks separately that both exist.
  characterAlive = cannonAlive = true;
  angleToRotate = noAim;
  if (character) character->ResetCharacter();
  if (!cannonLauncher) return;
  cannonLauncher->ResetPart(true);
  cannonLauncher->transform.Parent()->object.SetActive(true);
  LockCannon(false);
}

void BossStage::LockCannon(bool locked) {
  // Only the third lock changes; the other two are read back and kept. A stage without a cannon
  // body is skipped.
  if (Ref<Body> body = cannonLauncher ? cannonLauncher->GetRigidbody() : nullptr)
    body->SetLocks({body->Locks().x, body->Locks().y, locked});
}

void BossStage::GetLauncherRotations(float& min, float& max) const {
  min = minLauncherRotate;
  max = maxLauncherRotate;
}

void BossStage::SetCharacterAnimationTime() {
  if (character) character->SetCharacterAnimationTime(angleToRotate);
}

void BossStage::StartWeaponAi() {
  if (!object.IsActive()) return;
  GetNextAIAimDistance(true);
  GetNextShootRechargeTime(true);
}

// After the first shot the lower stages aim higher.
void BossStage::GetNextAIAimDistance(bool first) {
  float lower = minLauncherRotate;
  // With limits 0 and 60, stage 1 draws from 25 to 60 and stage 5 from 5 to 60. The draw is
  // subtracted from the rest angle.
  if (!first) lower += (maxLauncherRotate - minLauncherRotate) / 12 * static_cast<float>(6 - stageIndex);
  // A simplified level widens the range by 5 at its lower end; without an InitController the level
  // counts as not simplified.
  if (InitController::instance && InitController::instance->IsLevelSimplified()) lower -= 5;
  angleToRotate = defaultLauncherRotate - Random::Shared().Range(lower, maxLauncherRotate);
}

void BossStage::GetNextShootRechargeTime(bool first) {
  Random& chance = Random::Shared();
  rechargeTime =
      first ? chance.Range(0.3f, 0.7f) : chance.Range(bossController->MinCooldown, bossController->MaxCooldown);
  // On stage 4 this adds 0.4 to 1.2 before the factors below, so higher floors tend to wait
  // longer.
  if (!first) rechargeTime += chance.Range(0.1f, 0.3f) * static_cast<float>(stageIndex);
  // The multiplier acts on the waiting time, so a larger value means slower shooting.
  rechargeTime *= BossGunnery::RechargeFactor() * bossController->upgradeShootSpeedMultiplier;
  StartRoutine(Recharge());
}

Routine BossStage::Recharge() {
  co_await Seconds(rechargeTime);
  // Clearing the aim makes WorkCannon draw a new one when it next has a shell ready.
  angleToRotate = noAim;
  isRecharged = true;
}

bool BossStage::MayShoot() const {
  return bossController->controlEnabled && isRecharged && characterAlive && cannonAlive && character &&
         cannonLauncher && Time::game >= bossController->canShootTime;
}

// Takes one step per frame: load a shell, then choose an angle, then turn until TurnOnto reports
// success. After that delayStarted keeps further frames from starting a second ShootDelay. A drawn
// angle of exactly -1 would read as no aim and simply be drawn again.
void BossStage::WorkCannon() {
  if (!projectile) return LoadProjectileToCatapult();
  if (angleToRotate == noAim) {
    GetNextAIAimDistance(false);
    return SetCharacterAnimationTime();
  }
  if (BossGunnery::TurnOnto(cannonLauncher->transform, angleToRotate) && !delayStarted) StartRoutine(ShootDelay());
}

void BossStage::LoadProjectileToCatapult() {
  projectile = projectileControll->GetSpecialProjectileFromAiPool(bossController->CatapultName());
  delayStarted = false;
  // When the pool gives nothing, WorkCannon tries again on the next frame.
  if (!projectile) return;
  projectile->SpawnProjectileAtCatapult(GameSide::AI, projectilePosition, 0.7f);
  projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), bossController->shotDamageMultiplier);
  // The shell stays hidden in the cannon until Shoot activates it.
  projectile->object.SetActive(false);
}

Routine BossStage::ShootDelay() {
  delayStarted = true;
  co_await Seconds(0.3f);
  // The cannon may have been destroyed during the wait.
  if (cannonAlive) Shoot();
}

void BossStage::Shoot() {
  BossGunnery::ShowCannonShot(*projectilePosition);
  // Emptying the field makes WorkCannon load again and leaves FreeLoadedProjectile nothing to
  // release.
  if (auto shell = std::exchange(projectile, nullptr)) {
    shell->object.SetActive(true);
    // With shootPower at -360, stage 1 fires with -570 and stage 5 with -450, so lower stages
    // shoot harder. The negative sign sends the shell against its own right direction.
    shell->Shoot(Vector2(shell->transform.Right()) * (shootPower - 30 * static_cast<float>(8 - stageIndex)), true);
  }
  GetNextShootRechargeTime(false);
  isRecharged = false;
}

// A shell that was loaded but not fired loses its side and is launched without force. The stage
// forgets it, so its next appearance loads a new one.
void BossStage::FreeLoadedProjectile() {
  auto shell = std::exchange(projectile, nullptr);
  if (!shell) return;
  shell->ChangeLaunchedSide(GameSide::None);
  shell->Shoot({}, true);
}
