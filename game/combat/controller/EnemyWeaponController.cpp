#include "game/combat/controller/EnemyWeaponController.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/data/tuning/GameConsts.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/time/Tween.h"

void EnemyWeaponController::InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                             Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  colliderForSpawnCheck = Get<CapsuleCollider>();
  if (colliderForSpawnCheck) {
    colliderForSpawnCheck->SetTrigger(true);
    object.SetTag(Tags::CheckingCapsule);
  }
  WeaponController::InitializeWeapon(levelLogic, projectileControl);
}

Ref<SceneObject> EnemyWeaponController::Island() const {
  Ref<Transform> island = detendCollider ? detendCollider->transform.Parent() : nullptr;
  return island ? Ref<SceneObject>(island->object) : nullptr;
}

void EnemyWeaponController::SpawnWeapon(Vector2 spawnPoint) {
  IsWeaponDestroyed = false;
  DisableWeapon();
  weapon->SpawnWeapon();
  WeaponController::SpawnWeapon(spawnPoint);
  if (detendCollider) detendCollider->SetEnabled(true);
  if (Ref<SceneObject> island = Island()) island->SetActive(true);
  Enemy().StartWeaponAI();
  EventManager::TriggerEvent(GameEventType::ON_ENEMY_SPAWNED, {{"enemyWeaponController", this}});
}

void EnemyWeaponController::WeaponDestroyed() {
  WeaponController::WeaponDestroyed();
  if (object.IsActive()) StartRoutine(ReturnToWeaponPool(false));
  // A boss's end is watched before anything else happens.
  if (CheckAbilityPresence(WeaponSpecialAbilities::IsBoss))
    CallAfter(1.5f, Clock::Real, this, [this] { RaiseKilled(); });
  else
    RaiseKilled();
  if (detendCollider) detendCollider->SetEnabled(false);
}

void EnemyWeaponController::RaiseKilled() {
  EventManager::TriggerEvent(GameEventType::ON_ENEMY_KILLED, {{"enemyWeaponController", this}});
}

void EnemyWeaponController::ReturnWeaponToPool() { StartRoutine(ReturnToWeaponPool(true)); }

Routine EnemyWeaponController::ReturnToWeaponPool(bool immediate) {
  if (!immediate) co_await Seconds(GameConsts::delayDestroyWeapon);
  for (const Ref<WeaponPart>& part : weapon->weaponParts) part->CheckStuckedProjectiles();
  if (Ref<SceneObject> island = Island())
    for (const Ref<Logic::Projectile::BaseProjectile>& projectile :
         island->GetAllBelow<Logic::Projectile::BaseProjectile>())
      projectile->ReturnToPool();
  IsWeaponDestroyed = true;
  object.SetActive(false);
}
