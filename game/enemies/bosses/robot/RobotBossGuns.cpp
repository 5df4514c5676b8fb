// The two cannons and the machine gun of the RobotBoss.
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/BossGunnery.h"
#include "game/enemies/bosses/robot/RobotBoss.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

// At -90 a cannon lies level.
static int StandingAngle() { return Random::Shared().Range(-105, -80); }
// Gives about -100 to -120. The cannon fires against its y axis, so at -100 the shot rises 10
// degrees to the left and at -120 it rises 30. The lowered cannons thus always aim upwards, while
// a standing boss may also aim up to 10 degrees down.
static int FallenAngle() { return -Random::Shared().Range(100, 120); }

// Returns null if the pool yields nothing, and both callers then leave out the shot. The
// projectile is placed and given its damage multiplier before it becomes active; pushing it is
// left to the caller.
RobotBoss::Shot RobotBoss::Load(ProjectileType kind, Ref<Transform> place, float scale) {
  Shot shot = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
                  ? LevelProjectileControl()->GetSpecialProjectileFromAiPool(CatapultName(), kind)
                  : LevelProjectileControl()->GetProjectileFromAIPool();
  if (!shot) return shot;
  shot->SpawnProjectileAtCatapult(GameSide(), place, scale);
  shot->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), shotDamageMultiplier);
  shot->object.SetActive(true);
  return shot;
}

void RobotBoss::ShootSteelCore(Ref<Transform> muzzle) {
  Shot core = Load(ProjectileType::Steel, muzzle, 0.7f);
  if (!core) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::CannonShoot, muzzle->Position(), 3.0f);
  // The force is negative by default, which sends the core against the up axis; bullets go against
  // their right axis in the same way.
  core->Shoot(Vector2(core->transform.Up()) * forceShootCannon, true);
}

void RobotBoss::ShootBullet() {
  if (Shot bullet = Load(ProjectileType::Bullet, projectilePositionGun, 1))
    bullet->Shoot(Vector2(bullet->transform.Right()) * forceShootBullet, true);
}

void RobotBoss::Volley() {
  // The top cannon needs no test for frost, since each series waits for its thaw right before the
  // volley. The bottom one does, because ShootSteelCoreQueue does not wait for it.
  if (cannonTop->IsActive()) ShootSteelCore(projectilePositionCannonTop);
  if (cannonBottom->IsActive() && !IsStiff(cannonBottom)) ShootSteelCore(projectilePositionCannonBottom);
}

// The turn takes one second, and the series wait the same second before they fire.
void RobotBoss::TurnCannons(int angle) {
  topCannonTween = RotateTo(cannonTop->transform, static_cast<float>(angle), 1);
  bottomCannonTween = RotateTo(cannonBottom->transform, static_cast<float>(angle), 1);
}

void RobotBoss::CheckGunsFrozen() {
  // Frost on one cannon halts the turn of both. If just the bottom one is frozen, the top one
  // still fires in the walking series, at the angle it has reached.
  float pace = IsStiff(cannonTop) || IsStiff(cannonBottom) ? 0 : 1;
  topCannonTween.TimeScale(pace);
  bottomCannonTween.TimeScale(pace);
}

// It sweeps without pause, and each turn ends in a salvo.
void RobotBoss::GunShooting() {
  if (IsStiff(gun)) {
    // Stops a running salvo once; isGunFrozen is cleared when the next sweep begins.
    if (!shootBulletQueueRoutine || std::exchange(isGunFrozen, true)) return;
    shootBulletQueueRoutine.Stop();
    // The stopped routine no longer gets to the line that hides its flash.
    return gunFireEffect->SetActive(false);
  }
  if (!isGunCanRotation || gunTween || stateRobot == StateRobot::BROCKEN_LEGS || !gun->IsActive()) return;
  // Blocks further sweeps until the end of this one allows them again.
  isGunFrozen = isGunCanRotation = false;
  // The salvo starts as the sweep ends, and the next sweep follows while it fires. Three bullets
  // at 0.2 seconds take 0.6, so by default a salvo is over before the next one-second turn is.
  gunTween = RotateTo(gun->transform, static_cast<float>(Random::Shared().Range(-15, 15)), 1).Owner(this).OnEnd([this] {
    GunShooting();
    shootBulletQueueRoutine = StartRoutine(ShootBulletQueue());
    isGunCanRotation = true;
  });
}

Routine RobotBoss::ShootBulletQueue() {
  auto isReady = [this] { return gun->IsActive() && !IsStiff(gun); };
  co_await Until(isReady);
  gunFireEffect->SetActive(true);
  Vector2 ejector = Vector2(gun->transform.Position()) + Vector2{0.8f, 0};
  // Hung on the boss, so that the shells move along with it.
  EffectManager::GetEffect(EffectManager::EffectsType::BulletShell, ejector, 2, false)->transform.SetParent(transform);
  SoundsManager::PlaySound("BossRobot_GunShoot");
  for (int shots = 0; shots < maxQueueBullet; shots++) {
    ShootBullet();
    co_await Seconds(0.2f);
    // Tested after each pause, as the gun may have been lost or frozen meanwhile.
    co_await Until(isReady);
  }
  gunFireEffect->SetActive(false);
}

void RobotBoss::StopSeries() {
  shootSteel.Stop();
  // A stopped series cannot clear this itself, and StopWeaponMoving would go on ignoring its
  // calls.
  isFrozenRobot = false;
}

Routine RobotBoss::TopThawed() {
  co_await While([this] { return IsStiff(cannonTop); });
}

Routine RobotBoss::BothThawed() {
  co_await While([this] { return IsStiff(cannonTop) || IsStiff(cannonBottom); });
}

Routine RobotBoss::EitherThawed() {
  // Goes on as soon as one of the two is free, unlike BothThawed.
  co_await While([this] { return IsStiff(cannonTop) && IsStiff(cannonBottom); });
}

Routine RobotBoss::PilotThawed() {
  co_await While([this] { return character && character->IsFrozen(); });
}

Routine RobotBoss::ShowRecoil() {
  animRobot->Set("isShoot", true);
  animatorCharacter->Set("isShoot", true);
  animatorCharacter->Set("isDrive", false);
  animatorCharacter->Set("isIdle", false);
  co_await Seconds(0.1f);
  // Only the robot's flag is taken back here; the pilot's stays set for the caller to deal with.
  animRobot->Set("isShoot", false);
}

Routine RobotBoss::ShootSteelCoreQueue() {
  // Drawn once, so all volleys of this series share one angle.
  int angle = StandingAngle();
  co_await TopThawed();
  // Leaves without choosing a next place, so the state stays NONE until something else writes one.
  if (!IsWeaponActive() || !HasCannon()) co_return;
  animatorCharacter->Set("isIdle", true);
  StandStill();
  co_await Seconds(0.5f * BossGunnery::RechargeFactor());
  co_await TopThawed();
  float pause = 0.5f;
  for (int volleys = 0; volleys < maxQueueSteelCore; volleys++) {
    co_await EitherThawed();
    TurnCannons(angle);
    co_await TopThawed();
    co_await Seconds(1);
    // Frost may have struck during the second of turning, so the wait is repeated before firing.
    co_await TopThawed();
    Volley();
    if (HasCannon()) SoundsManager::PlaySound("CannonShoot");
    co_await ShowRecoil();
    // The factor builds up from volley to volley: at 0.8 the pauses are 0.4 and then 0.32 seconds.
    pause *= BossGunnery::RechargeFactor();
    co_await Seconds(pause);
  }
  co_await PilotThawed();
  SetNextPosition();
}

Routine RobotBoss::ShootSteelCoreQueueLegsFrozen() {
  int angle = StandingAngle();
  co_await BothThawed();
  if (IsWeaponActive() && HasCannon()) {
    StandStill();
    animatorCharacter->Set("isIdle", true);
    co_await Seconds(0.5f);
    co_await BothThawed();
    // Always four volleys, whatever maxQueueSteelCore says. Without further frost the series takes
    // 0.5 + 4 * 2.6 + 2 = 12.9 seconds.
    for (int volleys = 0; volleys < 4; volleys++) {
      TurnCannons(angle);
      co_await Seconds(1);
      co_await BothThawed();
      Volley();
      co_await ShowRecoil();
      co_await Seconds(1.5f);
    }
    co_await BothThawed();
    co_await Seconds(2);
  }
  // Also reached when the volleys were skipped, so the flag cannot outlast the series.
  isFrozenRobot = false;
  co_await PilotThawed();
  SetNextPosition();
}

Routine RobotBoss::ShootSteelCoreQueueAfterCharacterDeath() {
  co_await Seconds(1.5f);
  co_await TopThawed();
  if (!IsWeaponActive()) co_return;
  // Fires until both cannons are gone, with a new angle for each volley, about every 1.6 seconds.
  // It never calls SetNextPosition, as the boss no longer walks.
  while (HasCannon()) {
    TurnCannons(StandingAngle());
    co_await Seconds(1);
    co_await BothThawed();
    Volley();
    co_await ShowRecoil();
    animatorCharacter->Set("isShoot", false);
    co_await Seconds(0.5f);
    co_await BothThawed();
  }
}

Routine RobotBoss::ShootSteelCoreQueueAfterBrocken() {
  // With a vertical extent of 34 the body sinks to 2 - 34 = -32. The drop takes one second, so it
  // is over before the wait of 1.5 ends.
  dropTween = MoveYTo(bodyPart->transform, 2 - verticalExtend, 1);
  co_await Seconds(1.5f);
  co_await BothThawed();
  // Frost may have switched the animator off, and the broken pose has to show before the firing
  // starts.
  animRobot->SetEnabled(true);
  animRobot->Set("isIdle", false);
  animRobot->Play("IdleBroken");
  if (!IsWeaponActive()) co_return;
  while (HasCannon()) {
    TurnCannons(FallenAngle());
    co_await Seconds(1);
    co_await BothThawed();
    Volley();
    // The broken pose has its own recoil flag, so ShowRecoil is not used here.
    animRobot->Set("isShootBroken", true);
    animatorCharacter->Set("isShoot", true);
    co_await Seconds(0.1f);
    animRobot->Set("isShootBroken", false);
    animatorCharacter->Set("isShoot", false);
    co_await Seconds(0.5f);
    co_await BothThawed();
  }
}
