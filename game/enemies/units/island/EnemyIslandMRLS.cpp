/*
 * Runs a rocket launcher hidden in an island through a repeating cycle: recharge, open the hatch,
 * raise turret and rack, fire, retract. OnFrame starts the cycle as a coroutine once CheckShowed
 * agrees, and Cycle then awaits one stage after another, each paced by joint positions, timers or
 * frost. ShowTurret ties the turret's visibility to its vulnerability. The handle in preparation
 * lets a respawn or the weapon's destruction stop the cycle midway.
 */
#include "game/enemies/units/island/EnemyIslandMRLS.h"

#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/Covers.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Covers = Logic::Weapon::UniversalWeapon::Covers;

static bool IsJammedByFrost(const Joint& joint) { return joint.Get<WeaponPart>()->IsFrozenOrDestroyed(); }

void EnemyIslandMRLS::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                       ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const Ref<WeaponPart>& part : brokenParts)
    if (part) part->BrokenBase.Add(this, &Self::ClearSunkenDebris);
}

void EnemyIslandMRLS::ClearSunkenDebris(Ref<WeaponPart> part) {
  if (!part->destroyedPart) return;
  // With the weapon at a height of 2 and loverBaseY at -3 the floor lies at -1, and a piece whose
  // bounds reach down to -1 or lower is removed.
  float floor = transform.Position().y + loverBaseY;
  for (const auto& piece : part->destroyedPart->particleList)
    if (piece && piece->Renderer() && piece->Renderer()->Bounds().Min().y <= floor) piece->ForceDeactivate();
}

void EnemyIslandMRLS::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  islandCollider->SetEnabled(false);
  // Zero speed with zero torque leaves the joints undriven, unlike Motor(0), which brakes with
  // motorTorqueMax.
  launcher->motor = cover->motor = turel->motor = {0, 0};
  isWeaponShowed = false;
  preparation.Stop();
  ShowTurret(false);
  depressurization->SetActive(false);
  launcher->Get<Body>()->SetSimulated(true);
}

void EnemyIslandMRLS::ShowTurret(bool isShown) {
  isTurelShow = isShown;
  turel->Get<SpriteRenderer>()->SetEnabled(isShown);
  turel->Get<WeaponPart>()->SetEnabled(isShown);
  turel->Get<PolygonCollider>()->SetEnabled(isShown);
  // Inactive parts are included, or one switched on later would keep the wrong invulnerability.
  for (const Ref<WeaponPart>& part : turel->GetAllBelow<WeaponPart>(Inactive::Include))
    part->isInvulnerability = !isShown;
}

void EnemyIslandMRLS::ShowRockets(bool areShown) {
  for (const Ref<SceneObject>& rocket : rockets) rocket->SetActive(areShown);
}

void EnemyIslandMRLS::ReturnStuckProjectiles() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ReturnToPoolProjectile();
}

// With a lower limit of -4 the turret counts as half out at a travel of -2 or below.
bool EnemyIslandMRLS::IsTurretHalfOut() const { return turel->Travel() <= turel->limits.lower / 2; }

bool EnemyIslandMRLS::IsHatchLost() const { return cover->Get<WeaponPart>()->IsDestroyed(); }

void EnemyIslandMRLS::OnFrame() {
  if (!WeaponController() || isDestroyed) return;
  // isWeaponShowed latches the start, so the cycle begins once per spawn.
  if (!isWeaponShowed && CheckShowed()) {
    preparation.Stop();
    preparation = StartRoutine(Cycle());
    StartRoutine(SweepRadar());
    isWeaponShowed = true;
  }
  if (!isTurelShow && IsTurretHalfOut()) ShowTurret(true);
}

Routine EnemyIslandMRLS::Cycle() {
  // Tested only between rounds; WeaponDestroyed stops a round in progress through preparation.
  while (!isDestroyed) {
    clearZone->SetActive(false);
    ShowRockets(true);
    co_await Seconds(listOfWeapons.front()->GetRechargeTime());
    co_await OpenHatch();
    co_await RaiseRack();
    co_await Fire();
    co_await Retract();
  }
}

Routine EnemyIslandMRLS::OpenHatch() {
  auto isJammed = [this] { return IsJammedByFrost(*cover) || IsJammedByFrost(*launcher); };
  co_await While(isJammed);
  if (!IsHatchLost()) depressurization->SetActive(true);
  co_await Seconds(1);
  cover->motor = Motor(motorSpeedCover);
  SoundsManager::PlaySound("EnemyIslandMRLS_cover");
  co_await Seconds(0.6f);
  co_await While(isJammed);
}

Routine EnemyIslandMRLS::RaiseRack() {
  auto isJammed = [this] { return IsJammedByFrost(*launcher) || IsJammedByFrost(*turel); };
  turel->motor = Motor(motorSpeedTurel);
  co_await Covers::UntilSwung(weaponParts, [this] { return IsTurretHalfOut(); });
  ShowTurret(true);
  co_await Covers::UntilSwung(weaponParts, [this] { return turel->Travel() <= turel->limits.lower; });
  co_await While(isJammed);
  // The turret must stand at its lower limit before the rack swings; zero speed at full torque
  // then holds it there against the load.
  cover->motor = turel->motor = Motor(0);
  launcher->motor = Motor(motorSpeedLauncher);
  co_await Covers::UntilSwung(weaponParts, [this] { return launcher->Angle() <= launcher->limits.lower; });
  co_await While(isJammed);
}

Routine EnemyIslandMRLS::Fire() {
  depressurization->SetActive(false);
  StartShooting();
  co_await Seconds(1);
  ShowRockets(false);
  for (const auto& module : listOfWeapons) module->StopWeaponShooting();
}

Routine EnemyIslandMRLS::Retract() {
  ReturnStuckProjectiles();
  launcher->motor = Motor(-motorSpeedLauncher);
  turel->motor = Motor(-motorSpeedTurel);
  // Hiding the turret while it is still half out would be undone by OnFrame in the next frame.
  co_await Covers::UntilSwung(weaponParts, [this] { return !IsTurretHalfOut(); });
  ShowTurret(false);
  ReturnStuckProjectiles();
  co_await Covers::UntilSwung(weaponParts, [this] { return launcher->Angle() >= launcher->limits.upper; });
  clearZone->SetActive(true);
  // Repeated at each stage of the descent, so shots caught in the parts meanwhile are returned
  // before the hatch closes.
  ReturnStuckProjectiles();
  cover->motor = Motor(-motorSpeedCover);
  SoundsManager::PlaySound("EnemyIslandMRLS_cover");
  // A lost hatch counts as closed, or the cycle could wait here for an angle that is not reached.
  co_await Covers::UntilSwung(weaponParts, [this] { return IsHatchLost() || cover->Angle() <= cover->limits.lower; });
}

Routine EnemyIslandMRLS::SweepRadar() {
  Ref<HingeJoint> hinge = radar->Get<HingeJoint>();
  while (!radar->IsDestroyed()) {
    hinge->motor = {-50, 9999};
    co_await Until([hinge] { return hinge->Angle() <= hinge->limits.lower; });
    hinge->motor = {50, 9999};
    co_await Until([hinge] { return hinge->Angle() >= hinge->limits.upper; });
  }
}

void EnemyIslandMRLS::WeaponDestroyed() {
  // Comes before the base class so that the turret's parts are enabled and vulnerable while the
  // weapon is being destroyed.
  ShowTurret(true);
  SimpleWeaponGeneric::WeaponDestroyed();
  isWeaponShowed = false;
  islandCollider->SetEnabled(true);
  depressurization->SetActive(false);
  preparation.Stop();
}

// A bubble switches it off as well, and shall not find the rack afloat without its turret.
void EnemyIslandMRLS::OnDisabled() {
  SimpleWeaponGeneric::OnDisabled();
  // isWeaponShowed is false after WeaponDestroyed, so a wreck keeps its rack.
  if (isWeaponShowed && !isTurelShow && launcher) launcher->object.SetActive(false);
}
