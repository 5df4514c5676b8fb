/*
 * Carries a boss from its spawn to its end. After a delay it drives from one random stop to the
 * next and fires two modules, whose shells each get a pointer shortly after the shot. Losing a
 * critical part, or all weapons, breaks the wheel triggers, which sets the front wheel rolling on
 * its own. The boss is then lost when that wheel breaks or goes inactive. SetupSpecialParts puts
 * back at each spawn the flags and the wheel that this sequence changes.
 */
#include "game/enemies/bosses/tanks/EnemyBossTankSherman.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/kinds/CommonContactsDetector.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/pointers/IProjectileTargetPointer.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/bosses/tanks/BossDriving.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortar.h"
#include "game/level/objects/ExplosiveExploder.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void EnemyBossTankSherman::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                            ::WeaponController& controller) {
  if (!wheel) throw std::invalid_argument("wheel");
  if (!markerTemplate || !markerTemplate->Get<IProjectileTargetPointer>())
    throw std::invalid_argument("markerTemplate");
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (auto fire = fuelParticles->Get<CommonContactsDetector>()) fire->Initialize(this);
  // Kept because the launch overwrites componentHealth; SetupSpecialParts needs the mounted value
  // again for the next spawn.
  mountedWheelHp = wheel->componentHealth;
  destroyEffect.Initialize(this, weaponParts);
}

Ref<SceneObject> EnemyBossTankSherman::sourceObject() const { return fuelParticles->object; }

void EnemyBossTankSherman::SpawnWeapon() {
  SetupSpecialParts();
  GroundWeaponGeneric::SpawnWeapon();
  DisableCollisions();
  RamDamageHandlerExtensions::Initialize(GetAllBelow<RamDamageHandler>(Inactive::Include), ramDamage, 0);
  CallAfter(BossDriving::startDelay, Clock::Real, this, [this] { Roam(); });
  destroyEffect.Restore();
}

// A critical part wrecks it, but does not end it.
void EnemyBossTankSherman::SetupSpecialParts() {
  ramTrigger->IsEnabled = anyCriticalPartBroken = false;
  // The exchange takes the critical flag off the part and puts this class's handler in its place.
  // On a later spawn a part whose flag is still false is skipped, but nothing here has removed the
  // handler it got the first time.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part && std::exchange(part->isCriticalPart, false)) Watch(*part, &Self::OnCriticalPartBroken);
  Watch(*wheel, &Self::OnWheelPartBroken);
  Watch(*fuelBarrel, &Self::OnFuelBarrelBroken);
  for (const Ref<WeaponPart>& part : wheelTriggers) Watch(*part, &Self::OnWheelTriggerPartBroken);
  wheel->componentHealth = mountedWheelHp;
  wheel->SetJointsState(true);
}

void EnemyBossTankSherman::Watch(WeaponPart& part, void (EnemyBossTankSherman::*onBroken)(Ref<WeaponPart>)) {
  // Spawning again runs through here again; removing first keeps one subscription, so a break is
  // not handled twice.
  part.BrokenBase.Remove(this, onBroken);
  part.BrokenBase.Add(this, onBroken);
}

void EnemyBossTankSherman::DisableCollisions() {
  // Takes each pair once: three colliders give (1,0), (2,0) and (2,1). Empty entries are skipped.
  for (size_t i = 0; i < ignoreCollision.size(); i++)
    for (size_t j = 0; j < i; j++)
      if (ignoreCollision[i] && ignoreCollision[j]) ignoreCollision[i]->Ignore(*ignoreCollision[j]);
}

void EnemyBossTankSherman::Roam() {
  // The hull may be lost during the start delay, and a wreck must neither drive nor shoot.
  if (isDestroyed || anyCriticalPartBroken) return;
  RotateMainCannonDown();
  MoveToNextPosition();
  mainWeapon->StartWeaponShooting(false);
  mortar->StartWeaponShooting(false);
}

void EnemyBossTankSherman::RotateMainCannonDown() { MotorWithSign(*mainCannonJoint, -1).useLimits = true; }

void EnemyBossTankSherman::MoveToNextPosition() {
  // Each arrival calls this again, so this check is what ends the chain of drives once a critical
  // part is gone.
  if (anyCriticalPartBroken) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), right = view.HorizontalExtendRight();
  // In a view from -10 to 10 the stops lie between 0 and 9.
  BossDriving::DriveTo(*unitGroundMoving, Lerp(left, right, Random::Shared().Range(0.5f, 0.95f)),
                       defaultStateSettings.moveSpeedScaler);
}

void EnemyBossTankSherman::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  MoveToNextPosition();
}

// By then the shell has its speed.
void EnemyBossTankSherman::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                               ProjectileType) {
  if (&module == mainWeapon.Get() || &module == mortar.Get())
    InvokeDelayed(this, 0.1f, [this, &module, projectile] { PointProjectile(module, projectile); });
}

void EnemyBossTankSherman::PointProjectile(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile) {
  // In the 0.1 seconds since the shot the shell may have gone back already. Its signals would then
  // have passed before anyone listened, and nothing would clear the pointer.
  if (!projectile || !projectile->object.IsActive() || isDestroyed) return;
  ClearProjectilePointer(projectile);
  projectile->BaseReturned.Add(this, &Self::ClearProjectilePointer);
  projectile->BaseDestroyed.Add(this, &Self::ClearProjectilePointer);
  projectilePointers[projectile->Id()] = std::make_unique<ProjectilePointer>(module, *projectile, markerTemplate);
}

void EnemyBossTankSherman::ClearProjectilePointer(Ref<Projectile::BaseProjectile> projectile) {
  if (!projectile) return;
  // Either signal may come first, so both are dropped together. Erasing an id that has no pointer
  // does nothing.
  projectile->BaseReturned.Remove(this, &Self::ClearProjectilePointer);
  projectile->BaseDestroyed.Remove(this, &Self::ClearProjectilePointer);
  projectilePointers.erase(projectile->Id());
}

void EnemyBossTankSherman::OnFuelBarrelBroken(Ref<WeaponPart> barrel) {
  fuelParticles->transform.SetPosition(barrel->transform.Position());
  fuelParticles->Play();
}

void EnemyBossTankSherman::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  // Losing all weapons starts the wheel without setting anyCriticalPartBroken. OnWheelPartBroken
  // then does not end the boss, but this check, repeated every frame, does.
  if (!isDestroyed && !listOfWeapons.empty() && CheckAllWeaponsDestroyed()) DestroyTriggerPartsOrWeapon();
}

void EnemyBossTankSherman::OnCriticalPartBroken(Ref<WeaponPart>) {
  // Several critical parts may break, yet crew, modules and driving are shut down once.
  if (!std::exchange(anyCriticalPartBroken, true)) {
    for (const auto& character : weaponCharacters) character->CharacteKilled();
    for (const Ref<UniversalWeaponBase>& module : listOfWeapons) module->WeaponDestroyed();
    StopWeaponMoving();
  }
  DestroyTriggerPartsOrWeapon();
}

void EnemyBossTankSherman::DestroyTriggerPartsOrWeapon() {
  // With no wheel left to launch, the boss ends at once. With the wheel already rolling there is
  // nothing to do; otherwise breaking the triggers leads to OnWheelTriggerPartBroken.
  if (IsWheelPartBrokenOrDisabled()) return WeaponDestroyed();
  if (ramTrigger->IsEnabled) return;
  for (const Ref<WeaponPart>& part : wheelTriggers) part->PartDestroyed(false);
}

bool EnemyBossTankSherman::IsWheelPartBrokenOrDisabled() const {
  return !wheel || wheel->IsDestroyed() || !wheel->object.IsActive();
}

void EnemyBossTankSherman::OnWheelTriggerPartBroken(Ref<WeaponPart>) {
  // The first broken trigger launches the wheel, and those that follow find ramTrigger enabled and
  // stop here.
  if (IsWheelPartBrokenOrDisabled() || std::exchange(ramTrigger->IsEnabled, true)) return;
  wheel->DisableJoints();
  Body& body = *wheel->GetRigidbody();
  // Scaled by mass so that light and heavy wheels gain speed alike: with the default, a mass of 3
  // gets -30 along x.
  body.ApplyForce(wheelLaunchImpulse * body.Mass());
  wheel->componentHealth = launchedWheelHp;
  wheel->SetCurrentHealth(launchedWheelHp);
}

// It keeps its fall, or it would sail over the hollows.
void EnemyBossTankSherman::OnPhysicsStep() {
  if (IsWheelPartBrokenOrDisabled() || !ramTrigger->IsEnabled) return;
  Body& body = *wheel->GetRigidbody();
  // An upward speed of 4 becomes 0, while a fall of -3 stays -3.
  body.SetVelocity({-wheelSpeed, std::min(body.Velocity().y, 0.0f)});
}

void EnemyBossTankSherman::OnWheelPartBroken(Ref<WeaponPart>) {
  // A wheel lost while the hull is whole does not end the boss; the next critical break finds it
  // missing and does.
  if (anyCriticalPartBroken && IsWheelPartBrokenOrDisabled()) WeaponDestroyed();
}

void EnemyBossTankSherman::WeaponDestroyed() {
  // Part handlers and OnFrame can both lead here, and the kill must count once.
  if (isDestroyed) return;
  BossDriving::CountKill(*this, AchievementType::TM_ShermanKill);
  GroundWeaponGeneric::WeaponDestroyed();
  DisposePointers();
  destroyEffect.DoEffect();
}

}  // namespace Logic::Weapon
