/*
 * Runs the life of a crewed launcher, from reading its hinge to breaking it. A recharge routine
 * waits, clears the old aim and sets IsRecharged, which MayWork demands before a frame may go on.
 * Shoot clears that flag and starts the next wait, so the two keep the cycle turning. Frost on the
 * launcher or on its whole serving crew pauses the work, and isDestroyed ends it for good.
 */
#include "game/enemies/framework/classic/EnemyBallistaBase.h"

#include "game/characters/aiming/Single_Archer.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/skin/Bowstring.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::Ballista {

void EnemyBallistaBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  launcherDefaultRotation = ballistaLauncher->transform.LocalAngle();
  JointLimits limits = ballistaLauncher->Get<HingeJoint>()->limits;
  // The hinge's limits serve as the aim's limits too. The window starts as the whole range until
  // RecalculateAimingAngles narrows it.
  minLauncherRotate = minAimBound = limits.lower;
  maxLauncherRotate = maxAimBound = limits.upper;
  BallistaBase::InitializeWeapon(projectileControl, controller);
  if (bowString) bowString->InitString(false);
  ballistaLauncher->Get<WeaponPart>()->SetAsLauncher();
}

void EnemyBallistaBase::SpawnWeapon() {
  BallistaBase::SpawnWeapon();
  damageMultipliers.Clear();
  if (bowString) {
    bowString->ResetString();
    bowString->EnableString();
  }
  Body& launcher = *ballistaLauncher->Get<Body>();
  // In use the launcher is weightless and light; LetLauncherFall gives it gravity and mass again.
  launcher.SetGravityScale(0);
  launcher.SetMass(1);
}

void EnemyBallistaBase::GetNextShootRechargeTime(bool fasterStart) {
  // A fast start counts as half a second before scaling, so with an overall scale of 0.8 it waits
  // 0.4 seconds.
  ShootRechargeTime = ScaledRechargeTime(fasterStart ? 0.5f : DrawCooldown());
  // Stopping the earlier countdown keeps a single one running, or an old wait could end early and
  // arm the launcher. While the object is inactive none is started, and IsRecharged keeps its
  // value.
  recharge.Stop();
  if (object.IsActive()) recharge = StartRoutine(RechargeWeapon());
}

Routine EnemyBallistaBase::RechargeWeapon() {
  co_await Seconds(ShootRechargeTime);
  // The aim is cleared before the flag is set, so whoever sees a recharged launcher finds no angle
  // left from the last shot.
  AngleToRotate = noAim;
  IsRecharged = true;
}

bool EnemyBallistaBase::MayWork() const {
  return Time::scale != 0 && IsRecharged && !isDestroyed && IsWeaponActive() && !IsFirstOperatorDancing() &&
         CheckFrozenLauncherState();
}

static bool ServesLauncher(const Ref<Character::CharacterBase>& man) {
  // Archers stand among the crew but don't work the launcher, so their frost doesn't matter and
  // they aren't told of its shots.
  return !dynamic_cast<Character::Single_Archer*>(man.Get());
}

bool EnemyBallistaBase::CheckFrozenLauncherState() const {
  // One unfrozen server is enough. With no crew, or with archers alone, the result is false and
  // the launcher rests.
  return !IsLauncherFrozen() &&
         std::ranges::any_of(weaponCharacters, [](const auto& man) { return ServesLauncher(man) && !man->IsFrozen(); });
}

bool EnemyBallistaBase::IsLauncherFrozen() const { return ballistaLauncher->Get<WeaponPart>()->IsFrozen(); }

bool EnemyBallistaBase::IsFirstOperatorDancing() const {
  return !weaponCharacters.empty() && weaponCharacters.front()->IsPlayingForcedAnim();
}

Ref<Projectile::BaseProjectile> EnemyBallistaBase::BorrowProjectileFromPool(ProjectileType type) {
  Ref<Global::LevelProjectileControll> pools = LevelProjectileControl();
  if (!pools) return nullptr;
  Ref<Projectile::BaseProjectile> borrowed;
  // The type counts only for a weapon restricted to special projectiles; otherwise it is ignored
  // and the common pool is used.
  if (!CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly))
    borrowed = pools->GetProjectileFromAIPool();
  else if (type == ProjectileType::None)
    borrowed = pools->GetSpecialProjectileFromAiPool(CatapultName());
  else
    borrowed = pools->GetSpecialProjectileFromAiPool(CatapultName(), type);
  // The string is drawn only when the pool really gave a projectile. The aiming sound goes with
  // the string, so a launcher without one loads silently.
  if (borrowed && bowString) {
    SoundsManager::PlaySound("PlayerBallista_Aiming");
    bowString->LoadProjectile();
  }
  return borrowed;
}

bool EnemyBallistaBase::IsLauncherAtAim() const {
  // The local angle is brought to the signed range first: 350 reads as -10, which is within 1
  // degree of an aim of -10.4.
  return ballistaLauncher && std::fabs(DeltaAngle(0, ballistaLauncher->transform.LocalAngle()) - AngleToRotate) < 1;
}

void EnemyBallistaBase::TurnLauncherBy(float degrees) {
  Transform& launcher = ballistaLauncher->transform;
  // Degrees is the largest step of this call; the turn takes the shorter way round and stops at
  // the aim.
  launcher.SetLocalAngle(MoveTowardsAngle(launcher.LocalAngle(), AngleToRotate, degrees));
}

void EnemyBallistaBase::TellOperatorsOfShot() {
  for (const auto& man : weaponCharacters)
    if (ServesLauncher(man)) man->WeaponShooted();
}

void EnemyBallistaBase::TellArchersWhetherToMiss() {
  for (const auto& man : weaponCharacters)
    if (auto* archer = dynamic_cast<Character::Single_Archer*>(man.Get())) archer->SetEnemyStupid(WeaponIsStupid());
}

void EnemyBallistaBase::HoldLauncher(float drag, float mass) {
  Body& launcher = *ballistaLauncher->Get<Body>();
  launcher.SetDrag(drag);
  launcher.SetSpinDrag(drag);
  launcher.SetMass(mass);
  // The limits hold only without drag. With drag the launcher is held by its sluggishness instead.
  ballistaLauncher->Get<HingeJoint>()->useLimits = drag == 0;
}

void EnemyBallistaBase::LetLauncherFall(float mass) {
  HoldLauncher(0, mass);
  ballistaLauncher->Get<Body>()->SetGravityScale(3.5f);
}

void EnemyBallistaBase::Shoot() {
  if (bowString) bowString->LaunchProjectile();
  // The flag falls before the new countdown, so MayWork refuses further shots until RechargeWeapon
  // has waited.
  IsRecharged = false;
  GetNextShootRechargeTime(false);
}

void EnemyBallistaBase::OnPartFrozen(WeaponPart& part) {
  BallistaBase::OnPartFrozen(part);
  // Called for other parts as well, but only frost on the launcher itself stiffens the string.
  if (bowString && &part.object == ballistaLauncher.Get()) bowString->FreezeString();
}

void EnemyBallistaBase::OnPartUnFrozen(WeaponPart& part) {
  BallistaBase::OnPartUnFrozen(part);
  if (bowString && &part.object == ballistaLauncher.Get()) bowString->UnfreezeString();
}

void EnemyBallistaBase::PartDestroyed(bool isCritical) {
  if (isCritical && !isDestroyed) WeaponDestroyed();
}

void EnemyBallistaBase::LauncherDestroyed(SceneObject& /*launcher*/) {
  // Losing the launcher stops the shooting and is told to the first of the crew, but doesn't set
  // isDestroyed; the weapon as a whole still stands.
  canShoot = false;
  if (!weaponCharacters.empty()) weaponCharacters.front()->CatapultDestroyed(false);
}

void EnemyBallistaBase::WeaponDestroyed() {
  // The flag is set before anything else happens, so a second critical part, or a call that comes
  // back here from the steps below, does nothing.
  if (std::exchange(isDestroyed, true)) return;
  ballistaLauncher->Get<Body>()->SetKind(BodyKind::Dynamic);
  if (bowString) bowString->DisableString();
  FreeLoadedCatapult();
  // Men already killed or escaping are left to what they are doing.
  for (const auto& man : weaponCharacters)
    if (man && !man->IsKilled() && !man->IsEscaping()) man->CatapultDestroyed(false);
  WeaponGeneric::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Ballista
