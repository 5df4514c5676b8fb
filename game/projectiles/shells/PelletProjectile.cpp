/*
 * Handles a small ball that waits hidden in its shell until the shell fires it. Init records its
 * resting pose, ResetTransform puts it back there and clears the last flight, and Shoot wakes it
 * and launches it. In flight, triggers sort what it meets into projectiles, weapons, obstacles and
 * wreckage, and the first weapon met is reported once per flight.
 */
#include "game/projectiles/shells/PelletProjectile.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/statistics/StatisticController.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void PelletProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  // The local pose has to be recorded while the pellet still sits in its place; ResetTransform
  // relies on it.
  initialScale = transform.LocalScale();
  initialRotation = transform.LocalRotation();
  initialPosition = transform.LocalPosition();
}

void PelletProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  pointEffector->SetEnabled(false);
  isHitInWeapon = false;
}

void PelletProjectile::ResetTransform(GameSide side) {
  BaseProjectile::SpawnProjectileAtCatapult(side, nullptr, 1);  // it is never parked, but must forget its last flight
  // The pose is restored after the base spawn, so that whatever the spawn did to the transform is
  // overwritten.
  transform.SetLocalScale(initialScale);
  transform.SetLocalRotation(initialRotation);
  transform.SetLocalPosition(initialPosition);
  object.SetActive(false);
  body->Stop();
  ChangeLaunchedSide(side);
  // Repeated from SpawnProjectileAtCatapult, because the base spawn called above bypasses that
  // override.
  isHitInWeapon = false;
  pointEffector->SetEnabled(false);
}

void PelletProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  body->SetMass(static_cast<float>(defaultMass));
  // Woken before the base launch, since ResetTransform left it inactive.
  object.SetActive(true);
  BaseProjectile::Shoot(shootVelocity, isSpent);
  // Counts single pellets, so a shell that scatters five adds 5.
  Global::StatisticController::Instance().amountShootPellet++;
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

float PelletProjectile::GetProjectileDefaultDamage() {
  // The factors multiply: a base of 20, a steel factor of 1.5 and a multiplier of 2 give 60.
  return BaseProjectile::GetProjectileDefaultDamage() * SteelFactor(*this) * damageMultiplier;
}

void PelletProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (isLaunched) StartRoutine(Pulse(pointEffector));
}

void PelletProjectile::ProjectileProjectileReaction(SceneObject& projectile) { ClinkIfSteel(projectile); }

void PelletProjectile::OnContactEnter(const Contact& contact) {
  // One test joined by "or", so a landing that fits both tags still plays one sound.
  if (IsHardLanding(contact, Tags::Ground) || IsHardLanding(contact, Tags::Platform))
    SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
}

void PelletProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  // Projectiles and weapon parts end the handling here; an obstacle part is damaged and then still
  // goes on to the wreckage check.
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (HasAnyTag(met, {Tags::CharacterPart, Tags::CatapultPart})) return RegisterWeapon(met);
  if (met.HasTag(Tags::ObstaclePart))
    if (auto part = met.Get<Logic::Additional::Obstacle::ObstaclePart>()) part->PartHit(GetProjectileDefaultDamage());
  ChipIfWreckage(met);
}

void PelletProjectile::RegisterWeapon(const SceneObject& met) {
  Ref<Logic::Weapon::WeaponGeneric> weapon;
  if (Ref<WeaponPart> part = met.Get<WeaponPart>()) weapon = part->WeaponBase();
  // A limb with a controller takes precedence over a weapon part found on the same object.
  if (auto limb = met.Get<Character::CharacterPart>(); limb && limb->CharacterController())
    weapon = limb->CharacterController()->ParentWeapon();
  // Contact with something that has no weapon leaves the flag alone, so a later contact can still
  // be the one that counts.
  if (!weapon || isHitInWeapon) return;
  isHitInWeapon = true;
  HitInWeapon(weapon->object.Id(), false);
}

void PelletProjectile::ReturnToPool() {
  // The list belongs to one flight and must not carry over to the next.
  DestroyedWeponsIDs.clear();
  BaseProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
