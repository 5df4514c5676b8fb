/*
 * Flies as a trigger and bursts once, on the first foreign shot, bird, catapult, character or
 * obstacle part it meets. Shoot swaps the physical collider for the trigger, OnTriggerEnter
 * decides what counts, and Detonate deals the splash and asks for a delayed return. The flag
 * isDetonated keeps the burst single until the return clears it. Return and destruction both take
 * the charge out of the controller's lists.
 */
#include "game/projectiles/energy/BundleOfEnergyProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void BundleOfEnergyProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                         float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  isMarkedForDestruction = true;
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

void BundleOfEnergyProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  physicCollider->SetEnabled(false);
  triggerCollider->SetEnabled(true);
}

void BundleOfEnergyProjectile::ActivateAllLogic() {
  BaseProjectile::ActivateAllLogic();
  ReturnToPool(2);
}

void BundleOfEnergyProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  // Freezing gives the charge weight, which the return takes away again by setting the scale to 0.
  body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
}

void BundleOfEnergyProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  // A shot's collider that serves an effector is its field of force, not its body, so touching one
  // doesn't count.
  bool isForeignShot = met.HasTag(Tags::Projectile) && !IsOfSameSide(*this, met) && !other.UsedByEffector();
  if (isForeignShot || HasAnyTag(met, {Tags::BonusBird, Tags::CatapultPart, Tags::CharacterPart, Tags::ObstaclePart}))
    Detonate();
}

void BundleOfEnergyProjectile::Detonate() {
  // IsCanDetonate is read first: a refused attempt leaves isDetonated false, and a later touch can
  // still burst the charge.
  if (!IsCanDetonate || std::exchange(isDetonated, true)) return;
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  EffectManager::GetEffect(explosionEffect, transform.Position(), 3, true)->transform.SetLocalScale({1.25f, 1.25f, 0});
  body->SetKind(BodyKind::Kinematic);
  body->Stop();
  triggerCollider->SetEnabled(false);
  ReturnToPool(0.1f);
}

void BundleOfEnergyProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  isDetonated = false;
  body->SetGravityScale(0);
  LeaveLists();
}

// One that was never released goes with its bomb, without a return.
void BundleOfEnergyProjectile::OnDestroyed() {
  LeaveLists();
  BaseProjectile::OnDestroyed();
}

void BundleOfEnergyProjectile::LeaveLists() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (!info) return;
  // Both lists are searched, whichever side the charge is on by now; erasing what isn't there does
  // nothing.
  std::erase(info->playerProjectiles, Ref<BaseProjectile>(this));
  std::erase(info->enemysProjectiles, Ref<BaseProjectile>(this));
}

}  // namespace Logic::Projectile
