/*
 * Carries pellets to a place and bursts there, once in each flight. Contacts, triggers, splash
 * damage and the distance from the crew all lead to the same detonation, whose first call wins.
 * That fires the pellets, then turns the shell itself into a short blast and sends it back to the
 * pool. Spawn and return both undo the blast, so that a reused shell starts out harmless and full.
 */
#include "game/projectiles/buckshot/ClusterBuckshotProjectile.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/shells/PelletProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void ClusterBuckshotProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  // The push must have been found by now, as it is passed on by reference.
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  for (const Ref<PelletProjectile>& pellet : pelletProjectiles) pellet->InitProjectileInPool(projectileControll);
}

void ClusterBuckshotProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                          float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  cover->SetActive(true);
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  spriteRenderer->SetEnabled(true);
  isBackshotShoot = isTimeDelaySuccessful = false;
  SoundsManager::PlayLoop("Bombfire", object.Id(), {.volume = 0.7f});
  // Pellets from the last burst are called back and laid out anew for this side before the shell
  // can fly again.
  for (const Ref<PelletProjectile>& pellet : pelletProjectiles) {
    pellet->ReturnToPool();
    pellet->ResetTransform(side);
  }
}

void ClusterBuckshotProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  // The base's shot may leave the object inactive, and then no delay is started.
  if (object.IsActive()) StartRoutine(DelayShootBackshot());
}

Routine ClusterBuckshotProjectile::DelayShootBackshot() {
  // The pace divides the wait: at a pace of 0.5, a delay of 0.5 becomes 1.
  co_await Seconds(delayShootBackshot / SlowMotion::Pace());
  isTimeDelaySuccessful = true;
}

void ClusterBuckshotProjectile::CheckDistanceToPlayer() {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  // The distance counts only after the delay and before the burst, and only while the level has a
  // crew to measure from.
  if (!isTimeDelaySuccessful || isBackshotShoot || !level || level->playerCharacters.empty()) return;
  Ref<Character::CharacterBase> crew = level->playerCharacters.front();
  // With the default of 8, the shell bursts once it is more than 18 from the first of the crew.
  if (crew && Distance(Vector2(crew->transform.Position()), Vector2(transform.Position())) > minDistanceToPlayer + 10)
    DetonateBomb();
}

void ClusterBuckshotProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  CheckRaycastHit();
}

void ClusterBuckshotProjectile::OnContactEnter(const Contact& contact) {
  // Ground and other things that are no projectiles have no side here, so they set it off too.
  // Only a projectile of its own side doesn't.
  if (contact.object && !IsOfSameSide(*this, *contact.object)) DetonateBomb();
}

void ClusterBuckshotProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  bool isHostileShot = met.HasTag(Tags::Projectile) && !IsOfSameSide(*this, met);
  // The side matters for projectiles alone. Birds, catapult parts and obstacle parts set it off
  // whoever they belong to.
  if (isHostileShot || HasAnyTag(met, {Tags::BonusBird, Tags::CatapultPart, Tags::ObstaclePart})) DetonateBomb();
}

void ClusterBuckshotProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateBomb();
}

void ClusterBuckshotProjectile::DetonateBomb() {
  // The flag is set before anything else happens, so a call that comes back here during the blast
  // does nothing.
  if (std::exchange(isDetonated, true)) return;
  SoundsManager::PlaySound(projectileType == ProjectileType::Dynamite ? "Dynamite_Explosion" : "Bomb_Explosion");
  SoundsManager::StopSound("Bombfire", object.Id());
  // The shell holds still while its pellets leave. Its body becomes dynamic again below, once the
  // push is on.
  StandStill(*this);
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(true);
  ShootBuckshot();
  // The pellets are away by now in any case. An inactive shell has no blast of its own.
  if (!object.IsActive()) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::ClusterBombExplosion, transform.Position(), 3);
  pointEffector->SetEnabled(true);
  body->SetKind(BodyKind::Dynamic);
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  // The blast lasts 0.2 seconds. The return then switches it off and clears the flag for the next
  // flight.
  ReturnToPool(blastSeconds);
}

void ClusterBuckshotProjectile::ShootBuckshot() {
  cover->SetActive(false);
  isBackshotShoot = true;
  for (const Ref<PelletProjectile>& pellet : pelletProjectiles) {
    // The pellets carry the token of the shell, so their hits are counted under the same shot.
    pellet->SetStatisticsShotToken(StatisticsShotToken());
    // A pellet's x axis is its direction: one turned by 90 degrees is shot with (0, 150) at the
    // default force.
    pellet->Shoot(Vector2(pellet->transform.Right()) * buckshotShootForceMultipler, true);
  }
}

void ClusterBuckshotProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  ScalePush(*pointEffector, factor);
}

void ClusterBuckshotProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void ClusterBuckshotProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  // The fuse's loop must also end when the shell is disabled without having burst.
  SoundsManager::StopSound("Bombfire", object.Id());
}

}  // namespace Logic::Projectile
