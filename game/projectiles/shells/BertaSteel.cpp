/*
 * Runs a shell on a budget of damage that is filled at spawn and paid down by what the shell
 * meets. A hit asks for the damage, which is the whole remaining budget, and the reaction methods
 * then charge the target's health through ReduceAccumulatedDamage. When the budget reaches zero,
 * Explode runs at once or after a delay, applies the splash and hands over to OnEplosiveDetonated,
 * which shows the blast and schedules the return to the pool. Clear zones can call Explode
 * directly, whatever is left of the budget. The flags and timers belong to one flight, so spawn
 * and return have to clear them.
 */
#include "game/projectiles/shells/BertaSteel.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/explosions/IExplosionExtension.h"
#include "game/combat/part/BossPart.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/combat/repel/IProjectileRepeller.h"
#include "game/core/Tags.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void BertaSteel::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  // Kept from the untouched body, so that a contact can restore it after a shot has flown with
  // another scale.
  initialGravityScale = body->GravityScale();
  // Removing first keeps a repeated init from subscribing twice, which would handle one detection
  // two times.
  ContactsDetector->ObjectDetected.Remove(this, &BertaSteel::OnObjectDetected);
  ContactsDetector->ObjectDetected.Add(this, &BertaSteel::OnObjectDetected);
}

void BertaSteel::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (IsPlayTrailEffect && trailEffect != EffectManager::EffectsType::None)
    shootEffect.Attach(EffectManager::GetContinuosEffect(trailEffect, transform.Position()), transform,
                       trailEffectPositionProvider);
  accumulatedDamage = maxAccumulatedDamage;
  if (explodeCollider) explodeCollider->SetEnabled(false);
  explodeEffector->SetEnabled(false);
  spriteRenderer->SetEnabled(true);
  ActivatePhysicCollider();
  followTrajectoryBlocked = isExploded = false;
  // The number of passes comes from the full budget, not from what is left during flight.
  if (overrideCanIgnoreShields) SetCanIgnoreShield(ShieldPasses());
  // Emptying the handle matters as much as the kill: ReduceAccumulatedDamage and OnEnterClearZone
  // start a timer only when its handle is empty.
  std::exchange(explosionDelayer, {}).Kill();
  std::exchange(clearZoneDelayer, {}).Kill();
}

void BertaSteel::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  followTrajectory = true;
  if (IsPlayTrailEffect) shootEffect.Launch(Side());
}

void BertaSteel::ChangeLaunchedSide(GameSide side) {
  BaseProjectile::ChangeLaunchedSide(side);
  if (side == GameSide::AI && projectileType == ProjectileType::BertaHardened)
    ContactsDetector->damagesData->SetTempHasShieldPenetratingDamage(false);
}

void BertaSteel::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // Two flags decide here: followTrajectory is set again by each Shoot, while
  // followTrajectoryBlocked holds until the next spawn.
  if (isLaunched && followTrajectory && !followTrajectoryBlocked && !IsFrozen()) FaceAlongFlight(*body);
}

void BertaSteel::OnFrame() {
  if (!isLaunched) return;
  // The speed limit counts only when a trail delay is set; leaving the sides releases the trail in
  // either case.
  bool isTooSlow = unscrewTrailDelay > 0 && body->Velocity().Length() < minVelocityToUnscrewTrailWithDelay;
  if (isTooSlow || IsBeyondTheSides(transform)) UnscrewChildEffect();
}

// Returns the budget without charging it; the reaction to the hit does that. The call therefore
// isn't a plain getter: it changes the body's speed each time.
float BertaSteel::GetProjectileDefaultDamage() {
  GetBaseDamage();  // it gives back the speed that the hit has taken
  if (body->Kind() == BodyKind::Dynamic) {
    body->SetVelocity(body->Velocity() * velocityReduceMultiplier);
    // The stored velocity is scaled along with the body's, so that later code reading either one
    // sees the same slowdown.
    PreviousFrameVelocity *= velocityReduceMultiplier;
  }
  // The detector weakens the player's hits in slow motion for their speed, which doesn't count here.
  bool isSlowed = Side() == GameSide::Player1 && InitController::instance &&
                  InitController::instance->isSlowmotionActive && Time::scale > 0.01f;
  // A budget of 400 at a time scale of 0.5 is returned as 800, which offsets a later weakening by
  // half. An overdrawn budget counts as 0.
  return std::max(accumulatedDamage, 0.0f) / (isSlowed ? Time::scale : 1);
}

void BertaSteel::ProjectileCatapultReaction(WeaponPart& part) {
  if (!isLaunched || (part.GetWeaponSide() == Side() && !object.ActiveSelf())) return;
  // A part that is repelling the shell costs it nothing.
  if (auto repeller = part.Get<IProjectileRepeller>(); repeller && repeller->IsRepellingAllowed()) return;
  auto* bossPart = dynamic_cast<BossPart*>(&part);
  // A boss part is charged by the health of its stage instead of the part's own.
  ReduceAccumulatedDamage(bossPart ? bossPart->StageHP() : part.GetHealth());
}

void BertaSteel::ProjectileCharacterReaction(Character::CharacterPart& part) {
  if (isLaunched && (part.GetCharacterSide() != Side() || object.ActiveSelf()))
    ReduceAccumulatedDamage(part.CharacterController()->StickmanHP());
}

void BertaSteel::ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& part) {
  if (isLaunched || object.ActiveSelf()) ReduceAccumulatedDamage(part.CurrentHealth());
}

// Overdraws the budget by 1, so 250 left becomes -1 and the shell is spent whatever the tower's
// health.
void BertaSteel::SpendAllOnTower() {
  if (isLaunched || object.ActiveSelf()) ReduceAccumulatedDamage(accumulatedDamage + 1);
}

void BertaSteel::OnObjectDetected(ContactSource source, SceneObject& detected, float) {
  // Ground defence is handled like a tower, but only for a direct hit by an active, launched
  // shell; detections from other sources are ignored.
  if (source == ContactSource::HitCollision && isLaunched && object.ActiveSelf() &&
      detected.HasTag(Tags::GroundDefence))
    SpendAllOnTower();
}

void BertaSteel::ProjectileProjectileReaction(SceneObject& projectile) {
  if (!projectile.Get<BaseProjectile>()) return;
  // After a clink the shell no longer turns its nose along the flight until it is spawned again.
  if (ClinkIfSteel(projectile)) followTrajectoryBlocked = true;
  if (auto breakable = projectile.Get<IProjectileWithHealth>())
    StartRoutine(DelayDecrementAccumulatedDamage(breakable->GetHealth()));
}

void BertaSteel::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  // The base reaction runs first, so the charge is based on the shield's health after it.
  BaseProjectile::ProjectileShieldReaction(shield);
  StartRoutine(DelayDecrementAccumulatedDamage(shield.currentHP));
}

// What this very hit has broken has less than no health, which must not fill the budget.
Routine BertaSteel::DelayDecrementAccumulatedDamage(float hp) {
  // Until the wait is over the shell keeps its old budget, and a further hit in that time still
  // strikes with it.
  co_await Seconds(0.1f);
  ReduceAccumulatedDamage(std::max(hp, 0.0f));
}

int BertaSteel::ShieldPasses() const {
  if (accumulatedDamagePerShieldIgnore <= 0) return 0;
  // Rounds up: 400 at 100 per shield gives 4 passes, 450 gives 5. The check above keeps a zero
  // price from becoming a divisor.
  return static_cast<int>(std::ceil(maxAccumulatedDamage / accumulatedDamagePerShieldIgnore));
}

bool BertaSteel::IgnoreShieldsUsed(int chargeCount) {
  if (ShieldPasses() <= 0) return false;
  // The price is one less than the nominal share, so that using all passes doesn't empty the
  // budget: four single charges of 99 take 400 to 4. A charge count below 1 is paid as 1.
  float price = (accumulatedDamagePerShieldIgnore - 1) * static_cast<float>(std::max(chargeCount, 1));
  // The cap leaves 1 in the budget, so passing a shield can't set off the explosion by itself:
  // with 50 left and a price of 99, only 49 is charged.
  ReduceAccumulatedDamage(std::min(price, accumulatedDamage - 1));
  return true;
}

void BertaSteel::OnContactEnter(const Contact&) {
  if (unscrewTrailDelay > 0)
    InvokeDelayedUnscaled(this, unscrewTrailDelay, [this] { UnscrewChildEffect(); });
  else
    UnscrewChildEffect();
  if (disableFollowingTrajectoryOnCollision) followTrajectory = false;
  if (restoreGravityScaleOnCollision) body->SetGravityScale(initialGravityScale);
}

void BertaSteel::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  // Wreckage is tested first: the shell chips it and flies on, and comes to rest only if it was
  // almost still in the previous frame.
  if (met.HasTag(Tags::DestroyedCatapultPart) && met.Get<WeaponDebrisParticle>()) {
    ChipIfWreckage(met);
    if (isLaunched && PreviousFrameVelocity.Length() < 0.5f) ComeToRest();
  } else if (HasAnyTag(met, {Tags::Platform, Tags::Ground, Tags::BonusBird})) {
    ComeToRest();
    UnscrewChildEffect();
  } else if (met.HasTag(Tags::GameBound)) {
    UnscrewChildEffect();
  } else if (met.HasTag(Tags::Projectile)) {
    ProjectileProjectileReaction(met);
  }
}

void BertaSteel::ComeToRest() {
  followTrajectoryBlocked = true;
  // Paying exactly what is left brings the budget to 0, which already counts as spent, so coming
  // to rest leads to the explosion.
  ReduceAccumulatedDamage(accumulatedDamage);
}

void BertaSteel::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  UnscrewChildEffect();
}

void BertaSteel::OnEnterClearZone() {
  if (clearZoneDelayer || !explodeInClearZone || !relatedDisabler) return;
  // Before the clearing has begun its minimum time stands in for the running delay.
  float left = relatedDisabler->ClearStarted() ? relatedDisabler->CurrentClearDelay() : relatedDisabler->minTime;
  // Fires 0.1 s ahead of the clearing, so the shell bursts before it is removed: 2 s left gives
  // 1.9 s, and less than 0.1 s gives 0.
  clearZoneDelayer = CallAfter(std::max(left - 0.1f, 0.0f), Clock::Real, this, [this] { Explode(); });
}

// The common way to pay for a hit. An overdrawn budget isn't raised back to 0, so a further charge
// comes to the explosion check again, which matters when Explode was refused earlier.
void BertaSteel::ReduceAccumulatedDamage(float value) {
  accumulatedDamage -= value;
  if (accumulatedDamage > 0) return;
  if (explosionDelay <= 0) return Explode();
  // Only the first charge that empties the budget starts the countdown; later ones don't prolong
  // it.
  if (!explosionDelayer) explosionDelayer = CallAfter(explosionDelay, Clock::Real, this, [this] { Explode(); });
}

void BertaSteel::Explode() {
  // While IsCanDetonate is false nothing is changed, so a later call can still explode the shell.
  if (!IsCanDetonate || isExploded) return;
  std::exchange(explosionDelayer, {}).Kill();
  // Set before the splash detection, so that a charge arriving from the blast itself stops at the
  // check above instead of exploding again.
  isExploded = true;
  if (body->Kind() == BodyKind::Dynamic) body->SetVelocity({});
  physicCollider->SetEnabled(false);
  spriteRenderer->SetEnabled(false);
  // An inactive shell is marked and hidden but makes no splash and shows no blast.
  if (!object.IsActive()) return;
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  OnEplosiveDetonated();
}

// Derived shells extend the blast here. Explode calls it after the splash, at most once per spawn.
void BertaSteel::OnEplosiveDetonated() {
  if (isExplosionEffectEnabled) ShowExplosion();
  if (!explosionSoundName.empty()) SoundsManager::PlaySound(explosionSoundName);
  explodeEffector->SetEnabled(true);
  // The shell stays out of the pool for the length of the blast, because its effector has to keep
  // pushing; the next spawn switches that off.
  returnDelayer = CallAfter(blastSeconds, Clock::Real, this, [this] { ReturnToPool(); });
}

void BertaSteel::ShowExplosion() {
  Ref<SceneObject> effect = EffectManager::GetEffect(explosionEffect, transform.Position(), 3, false);
  if (Side() == GameSide::Player1) effect->Get<ParticleEmitControl>()->InitializeParticle(Side());
  // Inactive drops are included, so that those which wake later in the effect also know their
  // side.
  for (const Ref<AcidParticle>& drop : effect->GetAllBelow<AcidParticle>(Inactive::Include))
    drop->InitializeParticle(Side());
  if (!explosionExtension) return;
  // The field is only a template; the blast uses a pooled instance placed at the shell.
  Ref<SceneObject> instance =
      ObjectPools::WithInit(explosionExtension).WithPosition(transform.Position()).GetOrCreate();
  if (auto extension = instance->Get<Extensions::IExplosionExtension>()) {
    extension->Init(Side(), {});
    extension->Explode();
  }
}

void BertaSteel::ReturnToPool() {
  // A timer left running could explode or return the shell after it has been taken from the pool
  // for another flight.
  for (Tween* delayer : {&explosionDelayer, &clearZoneDelayer, &returnDelayer}) std::exchange(*delayer, {}).Kill();
  UnscrewChildEffect();
  BaseProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
