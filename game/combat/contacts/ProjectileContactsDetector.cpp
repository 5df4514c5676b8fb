/*
 * Decides what a projectile does to whatever it touches or its splash reaches: damage, status
 * effect, sticking, sound and the shot's statistics. Initialize must come first, since the
 * handlers use the projectile and the damage data that it sets without testing them. A contact
 * passes the guard in OnColliderDetected, is sorted by the base detector and comes back to one of
 * the handlers here. These share a few helpers: IsHit and IsSplash say whether a source hurts,
 * GetDamageBySource how much, and Imposed whether the effect goes along.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"

#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/IIgnoreTriggerTag.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/combat/projectile/abilities/IEvenlyHardProjectile.h"
#include "game/combat/projectile/abilities/IProjectileProjectileReaction.h"
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"
#include "game/combat/reactions/EffectContactsReaction.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/level/bonuses/SantaPresent.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/props/SceneGround.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// The damage data must sit on the same object. It is initialized before its effect is read, and
// the effect is then given the projectile's object.
void ProjectileContactsDetector::Initialize(BaseProjectile& projectile) {
  damagesData = Get<ProjectileDamagesData>();
  relatedProjectile = projectile;
  damagesData->Initialize();
  if (damagesData->imposeEffect) damagesData->imposeEffect->Initialize(projectile.object);
  ResetData();
}

// Clears only what one flight gathers and leaves the links made by Initialize.
void ProjectileContactsDetector::ResetData() {
  groundDetectedCount = 0;
  firstGroundSoundPlayed = false;
}

void ProjectileContactsDetector::DetectObjectsInRadius(Vector2 position, int layerMask) {
  // Told before the search begins, so the effect knows of the detonation before the first splash
  // contact arrives.
  if (damagesData->imposeEffect) damagesData->imposeEffect->OnProjectileDetonated();
  DetectObjectsInRadius(position, damagesData->SplashRadiusRuntime, layerMask);
}

void ProjectileContactsDetector::OnColliderDetected(ContactSource source, Collider& collider, float distance) {
  // Drops the contact whole, splash included. The handlers below rely on this test when they use
  // relatedProjectile.
  if (!relatedProjectile || relatedProjectile->IsInMagneticField) return;
  ContactsDetector::OnColliderDetected(source, collider, distance);
  // Comes after the handler and whatever the source, even where Imposed would hold the effect
  // back. By now OnDetectGameBounds may have sent the projectile back to its pool.
  if (damagesData->imposeEffect) damagesData->imposeEffect->OnObjectDetected(collider);
}

// With a default damage of 40, a multiplier of 1.5 and time at half speed, a player's shot does 60
// * 0.5 = 30; one that is IEvenlyHardProjectile does the full 60.
float ProjectileContactsDetector::GetHitDamage() {
  float damage = relatedProjectile->GetProjectileDefaultDamage() * damagesData->HitDamageMultiplierRuntime();
  // The player's shots keep their speed in slow motion, and must not hurt more for it.
  bool isTooFast = !As<IEvenlyHardProjectile>() && relatedProjectile->Side() == GameSide::Player1 &&
                   InitController::instance && InitController::instance->isSlowmotionActive;
  return isTooFast ? damage * Time::scale : damage;
}

// Falls in a straight line from the centre. With radius 4 and multiplier 10 it is 40 at distance 0
// and 10 at distance 3. At the rim or beyond, the line gives 0 or less and the floor takes over, a
// set percentage of the 40.
float ProjectileContactsDetector::GetSplashDamage(float distance) const {
  float radius = damagesData->SplashRadiusRuntime, multiplier = damagesData->SplashDamageMultiplierRuntime();
  float least = radius * multiplier / 100 * GameConsts::minSpashDamagePercentFromMax;
  return std::max((radius - distance) * multiplier, least);
}

// Gives the amount without asking whether this projectile deals that sort of damage; DamageIfAny
// asks first. A source that is neither direct nor a splash gives 0.
float ProjectileContactsDetector::GetDamageBySource(ContactSource source, float distance) {
  if (IsDirect(source)) return GetHitDamage();
  return source == ContactSource::Splash ? GetSplashDamage(distance) : 0;
}

void ProjectileContactsDetector::RecordStatisticsHit(ContactSource) {
  if (auto token = relatedProjectile->StatisticsShotToken()) token->Hit();
}

// A trigger contact is not counted as a miss. The token may be missing, and then nothing is
// recorded.
void ProjectileContactsDetector::RecordStatisticsMiss(ContactSource source) {
  auto token = relatedProjectile->StatisticsShotToken();
  if (token && source != ContactSource::HitTrigger) token->Miss();
}

// Only the trigger contact counts as a hit. A solid collision with the same thing therefore does
// not count as a second one.
bool ProjectileContactsDetector::IsHit(ContactSource source) const {
  return source == ContactSource::HitTrigger && damagesData->HasHitDamageRuntime;
}

bool ProjectileContactsDetector::IsSplash(ContactSource source) const {
  return source == ContactSource::Splash && damagesData->HasSplashDamageRuntime;
}

float ProjectileContactsDetector::DamageIfAny(ContactSource source, float distance) {
  return IsHit(source) || IsSplash(source) ? GetDamageBySource(source, distance) : 0;
}

// True for a target on the projectile's own side while friendly fire is off.
bool ProjectileContactsDetector::Spares(GameSide side) const {
  return !damagesData->HasFriendlyFireRuntime && side == relatedProjectile->Side();
}

// Null means that nothing is to be imposed, either because this source does not carry the effect
// or because there is none, so callers need a single test. The pointer is borrowed from the damage
// data.
EffectContactsReaction* ProjectileContactsDetector::Imposed(ContactSource source) const {
  bool isCarried = IsDirect(source) ? damagesData->HasHitImposeEffectRuntime
                                    : source == ContactSource::Splash && damagesData->HasSplashImposeEffectRuntime;
  return isCarried ? damagesData->imposeEffect.Get() : nullptr;
}

// Does nothing for a projectile that cannot stick, so handlers call it without asking.
void ProjectileContactsDetector::StickIn(SceneObject& target) {
  if (auto* sticking = As<IStuckProjectile>()) sticking->ProjectileStuck(target);
}

void ProjectileContactsDetector::Detonate() {
  if (auto* bomb = As<IDetonatingProjectile>()) bomb->DetonateProjectile();
}

void ProjectileContactsDetector::OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) {
  Global::PlayerShotsStatisticUpdater::TryRecordProjectilesHit(*relatedProjectile, other);
  if (source == ContactSource::Splash)
    other.ProjectileSplashDamageReact(*relatedProjectile);
  else
    other.CheckProjectileForDestruction(*relatedProjectile);

  // Friendly projectiles are spared the effect unless the damage data says otherwise. The sides
  // are not asked again for the damage below.
  bool isFriend = other.CahcedLaunchSide() == relatedProjectile->CahcedLaunchSide();
  if (auto* effect = Imposed(source);
      effect && (!isFriend || damagesData->DoFriendlyProjectilesApplyImposeEffectRuntime))
    effect->OnDetectProjectile(other);

  // The other projectile remembers this one's object, so a splash that follows a direct hit does
  // not hurt it twice.
  auto* breakable = dynamic_cast<IProjectileWithHealth*>(&other);
  if (breakable && (IsHit(source) || IsSplash(source)) && !other.IsHittedInObject(relatedProjectile->object.Id())) {
    breakable->TakeDamage(GetDamageBySource(source, distance));
    other.HitInObject(relatedProjectile->object.Id());
  }
  if (auto* reacting = As<IProjectileProjectileReaction>()) reacting->ProjectileProjectileReaction(other.object);
}

// Only the statistics are touched: teeth of the same side count as a miss, others as a hit. Teeth
// without a projectile have no side to compare and are ignored.
void ProjectileContactsDetector::OnDetectSawTeeth(ContactSource source, SawProjectileTeeth& teeth, float) {
  if (!teeth.relatedProjectile) return;
  if (teeth.relatedProjectile->Side() == relatedProjectile->Side()) return RecordStatisticsMiss(source);
  RecordStatisticsHit(source);
}

void ProjectileContactsDetector::OnDetectAllyProjectile(ContactSource source, Towers::Weapon::AllyProjectile& ally,
                                                        float) {
  if (auto* effect = Imposed(source)) effect->OnDetectAllyProjectile(ally);
}

void ProjectileContactsDetector::OnDetectFlyBonus(ContactSource source, Logic::Additional::BaseBonus& bonus, float) {
  RecordStatisticsHit(source);
  bonus.OnProjectileHit(relatedProjectile);
}

void ProjectileContactsDetector::OnDetectSantaPresent(ContactSource source, Logic::Additional::SantaPresent& present,
                                                      float) {
  // Another side's shot neither opens the present nor enters the statistics.
  if (relatedProjectile->Side() != GameSide::Player1) return;
  present.OnPlayerHitToPresent();
  RecordStatisticsHit(source);
}

void ProjectileContactsDetector::OnDetectDestroyedWeaponPart(ContactSource source, WeaponDebrisParticle& debris,
                                                             float) {
  if (auto* effect = Imposed(source)) effect->OnDetectDestroyedWeaponPart(debris);
  // The interface serves only as a test here; the projectile itself is not told to stick.
  if (As<IStuckProjectile>()) debris.AttachedWoodDestroyParticle(debris.transform.Position());
}

void ProjectileContactsDetector::OnDetectDestroyedGroundDefence(ContactSource source, WeaponDebrisParticle& debris,
                                                                float) {
  if (auto* effect = Imposed(source)) effect->OnDetectDestroyedGroundDefence(debris);
}

void ProjectileContactsDetector::OnDetectDestroyedProjectilePart(ContactSource source, ProjectileDebrisParticle& debris,
                                                                 float) {
  if (auto* effect = Imposed(source)) effect->OnDetectDestroyedProjectilePart(debris);
}

void ProjectileContactsDetector::OnDetectObstaclePart(ContactSource source,
                                                      Logic::Additional::Obstacle::ObstaclePart& part, float distance) {
  RecordStatisticsMiss(source);
  // Worked out before BreakOnObstacle, which may destroy the projectile that the number is read
  // from.
  float damage = GetHitDamage();
  // The reaction runs only for the first trigger hit on this part, since BreakOnObstacle says no
  // from the second on.
  if (IsHit(source) && BreakOnObstacle(part.object)) relatedProjectile->ProjectileObstacleReaction(part);
  part.PartHit(IsSplash(source) ? GetSplashDamage(distance) : damage);
  if (auto* effect = Imposed(source)) effect->OnDetectObstaclePart(part);
  StickIn(part.object);
}

void ProjectileContactsDetector::OnDetectTankModeObstaclePart(ContactSource source, TankModeObstaclePart& part,
                                                              float distance) {
  // Such a part waits for the solid collision, so the trigger contact leaves before statistics and
  // damage.
  if (source == ContactSource::HitTrigger && dynamic_cast<IIgnoreTriggerTag*>(&part)) return;
  RecordStatisticsHit(source);
  float damage = GetHitDamage();
  if (IsHit(source)) BreakOnObstacle(part.object);
  part.Hit(IsSplash(source) ? GetSplashDamage(distance) : damage, {}, {});
}

// True only the first time for a given obstacle. The obstacle is noted before the stone is
// destroyed, and a second contact returns false without destroying anything again.
bool ProjectileContactsDetector::BreakOnObstacle(const SceneObject& obstacle) {
  if (relatedProjectile->IsHittedInObject(obstacle.Id())) return false;
  relatedProjectile->HitInObject(obstacle.Id());
  if (auto* stone = As<StoneProjectile>()) stone->DestroyProjectile();
  return true;
}

void ProjectileContactsDetector::OnDetectTankTrap(ContactSource source, TankModeTrapBase& trap, float distance) {
  // Shots of the AI pass over a trap unless its model takes enemy damage.
  if (relatedProjectile->Side() == GameSide::AI && !trap.BasicModel()->hasEnemyDamage) return;
  if (relatedProjectile->Side() == GameSide::Player1) RecordStatisticsHit(source);
  // The trap is told even when the damage is 0, as after a solid collision.
  trap.OnHitOutside(DamageIfAny(source, distance));
}

void ProjectileContactsDetector::OnDetectPlatform(ContactSource, SceneObject& platform, float) { StickIn(platform); }

void ProjectileContactsDetector::OnDetectGround(ContactSource source, SceneObject& ground, float) {
  // Counted before the early return below, so that OnObjectContactLost has a matching entry to
  // take off.
  groundDetectedCount++;
  if (IsDirect(source) && damagesData->HasHitDamageRuntime) {
    // Leaves the handler altogether: no clearing, no sound, no IsOnGround and no sticking.
    if (relatedProjectile->IsIgnoreGroundDisabler) return;
    Ref<View::ObjectDisabler> disabler = relatedProjectile->relatedDisabler;
    // Clearing and the added drag are applied once; later ground contacts find the clearing
    // started and leave both alone.
    if (disabler && !disabler->ClearStarted()) {
      disabler->EnableClearing(-1);
      relatedProjectile->GetBody()->SetDrag(0.5f);
    }
    if (source == ContactSource::HitCollision) {
      PlayGroundSound();
      relatedProjectile->IsOnGround = true;
    }
  }
  StickIn(ground);
}

void ProjectileContactsDetector::PlayGroundSound() {
  // Needs a speed above 3. The first such impact sounds whatever its angle; later ones must also
  // be landings, so a stone that rolls on stays silent.
  if (relatedProjectile->PreviousFrameVelocity.Length() <= 3 || (firstGroundSoundPlayed && !IsLanding())) return;
  firstGroundSoundPlayed = true;
  SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
}

bool ProjectileContactsDetector::IsLanding() const {
  Ref<Collider> solid = relatedProjectile->physicCollider;
  if (!solid || !solid->Enabled()) return false;
  // The reversed velocity is compared with the contact's normal. A straight fall on flat ground
  // gives a difference of 0 degrees and counts; sliding along it gives 90, over the limit of 70,
  // and does not.
  Vector2 back = -relatedProjectile->PreviousFrameVelocity;
  for (const Contact& contact : solid->Contacts()) {
    if (!contact.other->object.HasTag(Tags::Ground)) continue;
    for (const ContactPoint& point : contact.points)
      if (std::fabs(DeltaAngle(back.Angle(), point.normal.Angle())) <= 70) return true;
  }
  return false;
}

void ProjectileContactsDetector::OnObjectContactLost(ContactSource source, Collider& collider) {
  ContactsDetector::OnObjectContactLost(source, collider);
  // Held at 0, because ResetData may have cleared the count while the ground was still touched,
  // and the exit that follows would make it negative.
  if (collider.Get<Logic::Additional::SceneGround>()) groundDetectedCount = std::max(groundDetectedCount - 1, 0);
}

void ProjectileContactsDetector::OnDetectGameBounds(ContactSource source, float) {
  // A splash that reaches the bounds must not remove the projectile.
  if (!IsDirect(source)) return;
  // Recorded before the return to the pool, since the token is read from the projectile.
  RecordStatisticsMiss(source);
  relatedProjectile->ReturnToPool();
}

}  // namespace Logic::Projectile
