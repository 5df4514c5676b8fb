/*
 * Carries its charges inactive, and on a timer bursts and shoots each one along its own mount.
 * Spawn places the charges on the bomb, Shoot starts the timer, and DetonateLaserBomb deals the
 * splash, hides the bomb and hands each charge to Release. Until then a change of side is passed
 * on to them; afterwards the list is empty and they fly on alone. Freezing, switching off and
 * returning all stop the timer.
 */
#include "game/projectiles/energy/LaserBombProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/energy/BundleOfEnergyProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void LaserBombProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  for (const auto& charge : childProjectiles) charge->InitProjectileInPool(projectileControll);
}

void LaserBombProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  triggerCollider->SetEnabled(true);
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  for (const auto& charge : childProjectiles) {
    // Spawned while active and put to sleep after, so each charge is set up and sits at the bomb
    // until Release wakes it.
    charge->SpawnProjectileAtCatapult(side, transform, childScale);
    charge->object.SetActive(false);
  }
}

void LaserBombProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  // A second shot must not leave two timers running.
  delayedBlast.Stop();
  // With the defaults the burst comes between 1 and 1.2 seconds after the shot. The list needs two
  // entries, or at() throws.
  delayedBlast = InvokeDelayed(this, Random::Shared().Range(delayToDetonation.at(0), delayToDetonation.at(1)),
                               [this] { DetonateLaserBomb(); });
}

void LaserBombProjectile::DetonateLaserBomb() {
  if (!IsCanDetonate || IsStuck) return;
  SoundsManager::PlaySound("Tesla_Detonation");
  physicCollider->SetEnabled(false);
  triggerCollider->SetEnabled(false);
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  spriteRenderer->SetEnabled(false);
  EffectManager::PlayEffect(EffectManager::EffectsType::TowerLaserBombExplosion, transform.Position(), 3);
  body->SetKind(BodyKind::Kinematic);
  body->Stop();
  // Charge i takes mount i. There must be at least as many mounts as charges, as at() throws when
  // one is missing.
  for (size_t i = 0; i < childProjectiles.size(); i++) Release(*childProjectiles[i], projectilePos.at(i)->Right());
  childProjectiles.clear();  // or the bomb's return would take their side from them in mid-flight
  // The bomb stays 2 seconds after the burst, unseen and without colliders.
  ReturnToPool(2);
}

void LaserBombProjectile::Release(BundleOfEnergyProjectile& charge, Vector2 way) {
  charge.object.SetActive(true);
  // The charge takes over what the bomb was set up with, each entry once, before it is shot.
  for (const auto& initializator : ProjectileInitializators) AddUnique(charge.ProjectileInitializators, initializator);
  // Hits by the charges count towards the shot that launched the bomb.
  charge.SetStatisticsShotToken(StatisticsShotToken());
  charge.Shoot(way * childShootForce, true);
}

void LaserBombProjectile::ChangeLaunchedSide(GameSide side) {
  BaseProjectile::ChangeLaunchedSide(side);
  for (const auto& charge : childProjectiles) charge->ChangeLaunchedSide(side);
}

void LaserBombProjectile::DeactivateAllLogic() {
  BaseProjectile::DeactivateAllLogic();
  delayedBlast.Stop();
}

void LaserBombProjectile::ActivateAllLogic() {
  BaseProjectile::ActivateAllLogic();
  ReturnToPool(2);
}

void LaserBombProjectile::SetFrozen(float frozenTime) {
  // A bomb already frozen keeps its first spell; another hit of frost doesn't renew it.
  if (IsFrozen()) return;
  BaseProjectile::SetFrozen(frozenTime);
  // The timer isn't resumed later: ActivateAllLogic sends the bomb back after 2 seconds without a
  // burst.
  delayedBlast.Stop();
}

void LaserBombProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  delayedBlast.Stop();
  // Undoes the hiding done by the burst.
  spriteRenderer->SetEnabled(true);
  if (auto info = InfoGameplayController::instance) std::erase(info->playerProjectiles, Ref<BaseProjectile>(this));
}

}  // namespace Logic::Projectile
