/*
 * Flies as a trigger, counts what it hits, then bursts and turns into a whirl that pulls in and
 * swallows shots. OnTriggerEnter sorts the contacts: some burst the ball at once, others go
 * through ProjectileHitted or start the short timer of DetonateByDelay. Those ways meet in
 * DetonateProjectile, whose routine Detonation deals the splash, stops the ball, waits, and opens
 * the pull. From then on the child's trigger reports to OnDetectChildTrigger2D. Spawn resets the
 * hit count, the list of shots met and isDetonated, which the steps share.
 */
#include "game/projectiles/energy/EnergeticBallProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/Tags.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/common/Swallowing.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void EnergeticBallProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  pullEffector = FindPush(*this);
  BaseProjectile::InitProjectileInPool(projectileControll);
  // Lets the child's trigger report to this ball, through OnDetectChildTrigger2D.
  energeticBallDestroyTrigger->Get<ChildToParentCollision>()->AddBaseController(this);
  trail.Bind(emitControl, transform);
  detonationEffect = Get<Effects::IProjectileDetonationEffect>();
  if (detonationEffect) detonationEffect->Initialize(*this);
}

void EnergeticBallProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                        float scaleFactor) {
  effectParticle->SetActive(true);
  physicCollider->SetEnabled(false);
  // A pooled ball may come back from its whirl with the pull still on.
  SetPulling(false);
  trail.Recall();
  emitControl->InitializeParticle(side);
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  hitCount = 0;
  if (overrideCanIgnoreShields) SetCanIgnoreShield(ignoreCount);
  if (detonationEffect) detonationEffect->ResetEffect();
  // Ids kept from the last flight would make the ball overlook a pooled shot that it meets again.
  hittedProjectiles.clear();
}

void EnergeticBallProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  physicCollider->SetEnabled(false);
}

void EnergeticBallProjectile::ChangeLaunchedSide(GameSide side) {
  BaseProjectile::ChangeLaunchedSide(side);
  if (!pullEffector) return;  // in the shop
  int own = Layers::Mask({"EnemyProjectileLayer", "AdditionalEnemyProjectileLayer"});
  int others = Layers::Mask({"PlayerProjectileLayer", "AdditionalPlayerProjectileLayer"});
  // The masks start out right for the second player's ball; for the first player's they change
  // places.
  if (side == GameSide::Player1) std::swap(own, others);
  // Clears its own side's layers, sets the other side's and leaves the rest as they were. With own
  // 0011 and others 1100, a mask of 10011 becomes 11100.
  pullEffector->layers.bits = (pullEffector->layers.bits & ~own) | others;
}

// What bars the tank's road stops the ball, too: traps are met by parts that pass their contacts on.
void EnergeticBallProjectile::OnTriggerEnter(Collider& other) {
  if (!isLaunched) return;  // its launcher may hold it against the tower
  SceneObject& met = other.object;
  if (HasAnyTag(met, {Tags::Ground, Tags::Platform, Tags::BonusBird, Tags::TankModeObstaclePart,
                      Tags::TransferContactToParent}))
    return DetonateProjectile();
  if (HasAnyTag(met, {Tags::TowerPart, Tags::CatapultPart})) return ProjectileHitted(met);
  if (met.HasTag(Tags::Projectile)) return StrikeProjectile(met);
  if (met.HasTag(Tags::CharacterPart)) DetonateByDelay();
}

void EnergeticBallProjectile::StrikeProjectile(SceneObject& other) {
  // Each shot counts once per flight, however often it enters the trigger.
  if (isDetonated || !AddUnique(hittedProjectiles, other.Id())) return;
  // This hit may burst the ball; the shot that caused it is dealt with all the same.
  ProjectileHitted(other);
  Ref<BaseProjectile> shot = other.Get<BaseProjectile>();
  if (!CanBeSwallowed(shot)) return;
  // A shot that can detonate goes off here, and any other just vanishes into its pool.
  if (auto* explosive = dynamic_cast<IDetonatingProjectile*>(shot.Get())) return explosive->DetonateProjectile();
  shot->ReturnToPool();
}

void EnergeticBallProjectile::ProjectileHitted(const SceneObject& target) {
  if (isDetonated) return;
  // With the default limit of 2, a first hit on a tower starts the timer and a second hit bursts
  // the ball at once. A first hit on a shot is counted but starts no timer, so the ball flies on.
  if (++hitCount >= maxHitForDetonate) return DetonateProjectile();
  if (!target.HasTag(Tags::Projectile)) DetonateByDelay();
}

void EnergeticBallProjectile::DetonateByDelay() {
  // A timer under way is left alone, so further touches don't put the burst off.
  if (delayedDetonation.IsRunning() || !object.IsActive()) return;
  delayedDetonation = InvokeDelayed(this, firstHitToDetonationDelay, [this] {
    // Asked again after the wait, since a second hit may have burst the ball in the meantime.
    if (IsCanDetonate && !isDetonated) DetonateProjectile();
  });
}

void EnergeticBallProjectile::OnContactEnter(const Contact& contact) {
  if (!contact.object) return;
  if (!contact.object->HasTag(Tags::Projectile)) return DetonateProjectile();
  Ref<BaseProjectile> shot = contact.object->Get<BaseProjectile>();
  if (CanBeSwallowed(shot) && shot->Side() != Side()) shot->ReturnToPool();
}

void EnergeticBallProjectile::DetonateProjectile() {
  if (!object.IsActive()) return;
  if (detonationEffect) detonationEffect->Detonate();
  StartRoutine(Detonation());
}

Routine EnergeticBallProjectile::Detonation() {
  // Several contacts can each start this routine; the exchange lets one through. IsCanDetonate
  // comes first, so a refusal doesn't use up the burst.
  if (!IsCanDetonate || std::exchange(isDetonated, true)) co_return;
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  SoundsManager::PlaySound("ElectroProjectile_Explosion");
  EffectManager::PlayEffect(explodeEffect, transform.Position(), 3, true);
  StandStill(*this);
  effectParticle->SetActive(false);
  // With the defaults the pull opens 0.5 seconds after the burst, and the wait of 3 seconds starts
  // then, about 3.5 in all.
  co_await Seconds(timeToPulling);
  SetPulling(true);
  StartRoutine(WaitForDeactivating(this, pullingDuration));
}

void EnergeticBallProjectile::SetPulling(bool on) {
  energeticBallDestroyTrigger->SetEnabled(on);
  pullEffector->SetEnabled(on);
}

void EnergeticBallProjectile::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  // Before the burst a shot that touches the child is not swallowed here, but handled as a hit.
  if (isDetonated) Swallow(*this, other.object);
}

void EnergeticBallProjectile::RepelInternal(RepelSettings& settings) {
  // The first range has equal ends, so it is fixed at -0.1, while the second leaves room from -1
  // to 1. Set ahead of the base call, which works from these settings.
  settings.velocityScaler = {RangedFloat(-0.1f, -0.1f), RangedFloat(-1, 1)};
  BaseProjectile::RepelInternal(settings);
}

void EnergeticBallProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  ScalePush(*pullEffector, factor);
}

void EnergeticBallProjectile::ReturnToPool() {
  // The trail is let go before the base puts the ball away, so that it isn't cut off with it.
  trail.LeaveBehind();
  IsStuck = false;
  // A timer left running could burst the ball in its next flight.
  delayedDetonation.Stop();
  BaseProjectile::ReturnToPool();
}

void EnergeticBallProjectile::OnDestroyed() {
  trail.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
