/*
 * Builds the worm's paths and finds its modules once, puts it back to its start at each spawn, and
 * takes it apart at its death. OnCreated has to run first, since it fills listOfWeapons and
 * createdPathes, which the set-up and the travelling code read. During a path its waypoints arm
 * the spoons through DelayShoot. The flags isMoving, isGameEnded and isDestroyed are shared with
 * the travelling code and decide whether another path may begin.
 */
#include "game/enemies/bosses/worm/DrillWormBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "game/level/objects/Explosive.h"
#include "game/level/paths/DrillWormPath.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/content/Content.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

// A module that is no catapult has no spoon, so the cast gives null and it counts as not frozen.
static bool HasFrozenSpoon(const UniversalWeapon::UniversalWeaponBase& module) {
  auto* catapult = dynamic_cast<const UniversalWeapon::UniversalWeaponCatapult*>(&module);
  return catapult && catapult->weaponSpoon->IsFrozen();
}

void DrillWormBoss::OnCreated() {
  listOfWeapons = GetAllBelow<UniversalWeapon::UniversalWeaponBase>(Inactive::Include);
  for (const auto& feeler : GetAllBelow<ChildToParentCollision>(Inactive::Include)) feeler->AddBaseController(this);
  movingPathObject = Copy(*Content::LoadTemplate("Enemy/Common/PhysicsPathObject"));
  // Each path is copied up front, because ChooseNextPath looks it up with at(), which throws for a
  // name that was never created.
  for (const auto& plan : PathesOrder) CreatePath(*plan);
  CreatePath(*LastPath);
}

void DrillWormBoss::OnDestroyed() {
  // The copies were made by OnCreated and belong to the worm, so they go with it. An entry may be
  // empty, hence the check.
  for (const auto& [name, path] : createdPathes)
    if (path) Destroy(Ref<SceneObject>(path->object));
  if (movingPathObject) Destroy(movingPathObject);
}

void DrillWormBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
  for (const auto& module : listOfWeapons) module->InitiazileWeapon(projectileControl, this);
  SetAllPartsToKinematic();
  // The pose is recorded once, before a path has bent the body. LieDownAtStart reads both lists by
  // the index of the part, so they must keep the order and length of weaponParts.
  for (const Ref<WeaponPart>& part : weaponParts) {
    startingWeaponPartsPos.push_back(part->transform.LocalPosition());
    startingWeaponPartsRot.push_back(part->transform.LocalRotation());
    if (part->Get<Additional::DrillWormBoer>()) boerPart = part->object;
  }
  // Waypoints overwrite these limits, so StartMoving needs the original ones to put back.
  defaultTailAngleLimits = tailControlAnglePart->Get<HingeJoint>()->limits;
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void DrillWormBoss::SetCatapultName(const std::string& name) {
  SelfLedBoss::SetCatapultName(name);
  for (const auto& module : listOfWeapons) module->weaponName = name;
}

void DrillWormBoss::SetCatapultUpgrade(int level) {
  SelfLedBoss::SetCatapultUpgrade(level);
  for (const auto& module : listOfWeapons) module->SetWeaponUpgrage(level);
}

void DrillWormBoss::SpawnWeapon() {
  BossMusic::Start();
  isInAir = isGameEnded = false;
  pathOrder = 0;
  // A point left from the last life would make OnPhysicsStep pace the new path by an old curve.
  movingLastChangedParamsPoint = nullptr;
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  for (const auto& module : listOfWeapons) {
    module->Reset();
    // The spoons stay unarmed until a waypoint asks for a throw.
    module->SetWeaponRecharged(false);
  }
  WeaponGeneric::SpawnWeapon();
  // The worm travels through the ground, so its colliders must not meet any of the ground's.
  for (const Ref<SceneObject>& ground : SceneObject::FindAllWithTag(Tags::Ground))
    for (const Ref<Collider>& collider : ground->GetAll<Collider>()) IgnoreWormPartsWithObject(*collider);
  if (explosive) explosive->ResetExplosion();
  weaponCharacters.front()->IsInvulnerability = true;
}

void DrillWormBoss::OnEnabled() {
  EventManager::gameEnded.Add(this, &DrillWormBoss::GameEnded);
  EventManager::continueLevel.Add(this, &DrillWormBoss::GameContinued);
  WeaponGeneric::OnEnabled();
}

void DrillWormBoss::OnDisabled() {
  EventManager::gameEnded.Remove(this, &DrillWormBoss::GameEnded);
  EventManager::continueLevel.Remove(this, &DrillWormBoss::GameContinued);
  WeaponGeneric::OnDisabled();
  // A pending start would otherwise call SetOut on a disabled worm.
  delayedStart.Kill();
  movingTween.Kill();
  StopSounds();
}

// An armed spoon throws as soon as it can.
Routine DrillWormBoss::DelayShoot(size_t weaponIndex, float time) {
  co_await Seconds(time);
  // The spoon is checked after the wait, as it may have frozen meanwhile. That throw is then
  // dropped, not put off.
  if (!HasFrozenSpoon(*listOfWeapons.at(weaponIndex))) listOfWeapons[weaponIndex]->SetWeaponRecharged(true);
}

void DrillWormBoss::OnProjectileSpawnedAtLauncher(UniversalWeapon::UniversalWeaponBase&,
                                                  Ref<Projectile::BaseProjectile> projectile,
                                                  ProjectileType projectileType) {
  auto* saw = dynamic_cast<Projectile::SawSimpleProjectile*>(projectile.Get());
  if (!saw || projectileType != ProjectileType::SawEnemy) return;
  saw->isInvertRotation = true;
  saw->OverrideProjectileInfo(sawMinDamage, sawMaxDamage, sawChargeTime, sawMaxRotationSpeed,
                              sawHitCountToStopRotation);
}

void DrillWormBoss::OnPartFrozen(WeaponPart& part) {
  // Every frozen spoon lets go of its load here, whichever part has just frozen.
  for (const auto& module : listOfWeapons)
    if (HasFrozenSpoon(*module)) module->FreeLoadedWeapon();
  WeaponGeneric::OnPartFrozen(part);
}

// With no modules all_of is true, and the end of the tail alone decides. ChooseNextPath asks this
// to pick the last path.
bool DrillWormBoss::CheckAllWeaponsDestroyed() const {
  return endOfTail->IsDestroyed() &&
         std::ranges::all_of(listOfWeapons, [](const auto& module) { return module->IsDestroyed(); });
}

void DrillWormBoss::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void DrillWormBoss::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *explosive, towerTouched); }

void DrillWormBoss::WeaponDestroyed() {
  // The flag is set before anything is torn down, so a second call, such as one from PartDestroyed
  // during the hits below, returns at once. PathCompleted also reads it and then plans no further
  // path.
  if (std::exchange(isDestroyed, true)) return;
  delayedStart.Kill();
  movingTween.Kill();
  if (isMoving) PathCompleted();
  for (const auto& module : listOfWeapons) {
    module->StopWeaponShooting();
    module->WeaponDestroyed();
  }
  HitAllWeaponPart(nullptr, 999999);
  StopSounds();
  DetonateExplosive(false);
  WeaponGeneric::WeaponDestroyed();
  BossEnd::CountKill(*this, AchievementType::BossWormKill);
  BossMusic::Stop();
}

void DrillWormBoss::StopSounds() {
  // It isn't recorded which loop is playing, so all three are stopped. A new loop must be added to
  // this list.
  for (const char* sound : {"DrillDig", "Drill", "DrillWithChain"}) SoundsManager::StopSound(sound, object.Id());
}

void DrillWormBoss::GameEnded(bool isWin) {
  isGameEnded = true;
  for (const auto& module : listOfWeapons) module->StopWeaponShooting();
  if (!isWin) BossMusic::StopSoon();
}

// One that stayed under the ground could not be hit, and the level would never end.
void DrillWormBoss::GameContinued() {
  // A running path simply goes on, and a pending rest starts the next one itself. Only a rest that
  // ran out while the game was ended has given up, and needs this start.
  if (std::exchange(isGameEnded, false) && !isMoving && !isDestroyed && !restBetweenPaths) StartMoving();
}

}  // namespace Logic::Weapon
