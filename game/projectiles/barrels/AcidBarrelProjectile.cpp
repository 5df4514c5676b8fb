/*
 * Takes an acid barrel from the pool through its flight to its breaking. The detector's event, the
 * hit reactions and enemy splashes all end in DestroyProjectile, which works once per spawn: it
 * throws debris, spills acid, searches the radius and sets a delayed return. InitProjectileInPool
 * makes the bindings, and SpawnProjectileAtCatapult makes the barrel breakable again.
 */
#include "game/projectiles/barrels/AcidBarrelProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/combat/reactions/AcidEffectContactsReaction.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasDurationEffect.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/bonuses/BonusAirShip.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

constexpr const char* acidBarrelFlyingSound = "AcidProjectile_Fly";

void AcidBarrelProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  if (debris) debris->InitParticle(transform);
  drips.Bind(emitControl, transform);
  // Removing first keeps a single subscription if the barrel is initialised more than once. Two
  // would report each object twice.
  ContactsDetector->ObjectDetected.Remove(this, &AcidBarrelProjectile::OnObjectDetected);
  ContactsDetector->ObjectDetected.Add(this, &AcidBarrelProjectile::OnObjectDetected);
}

void AcidBarrelProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  // Fetches back the trail that ReturnToPool left behind at the end of the last flight.
  drips.Recall();
  if (emitControl) emitControl->InitializeParticle(side);
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (debris) debris->ForceDeactivate();
  // DestroyProjectile does nothing while this is up, so a reused barrel couldn't break without the
  // reset.
  isDestroyed = false;
  // The object's id ties the loop to this barrel, so that stopping it leaves the sound of other
  // barrels alone.
  SoundsManager::PlayLoop(acidBarrelFlyingSound, object.Id(), {.maxAmountOnScene = 3});
  // The barrel's own effect takes its numbers from GameConsts at each spawn, not from
  // SetAcidParams. With no effect, or one without these interfaces, the casts give null and the
  // step is skipped.
  EffectContactsReaction* imposed = ContactsDetector->damagesData->imposeEffect.Get();
  if (auto* effect = dynamic_cast<IHasDamageEffect*>(imposed))
    effect->SetDamagePerSecond(GameConsts::acidDamagePerSecond);
  if (auto* effect = dynamic_cast<IHasDurationEffect*>(imposed)) effect->SetDuration(GameConsts::acidDurationTime);
}

void AcidBarrelProjectile::SetAcidParams(float radius, float duration, float dps) {
  detonateRadius = radius;
  acidDurationTime = duration;
  acidDamagePerSecond = dps;
}

void AcidBarrelProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::AcidProjectileLaunch);
}

void AcidBarrelProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void AcidBarrelProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  // An object without a BaseProjectile can't break the barrel here, whatever
  // ProjectileDestructible would say of it.
  if (projectile.Get<BaseProjectile>() && ProjectileDestructible::BreaksOn(object, projectile)) DestroyProjectile();
}

void AcidBarrelProjectile::OnObjectDetected(ContactSource, SceneObject& detected, float) {
  // DestroyProjectile raises the flag before its own radius search, so whatever is reported during
  // or after the break is ignored.
  if (!isDestroyed && BreaksOn(detected)) DestroyProjectile();
}

// The order decides when an object has several tags. A BonusBird is judged by its BonusAirShip
// alone, and ground or platform by ProjectileDestructible alone. The last line is for the rest,
// where a TankModeTrapPart counts even without a tag.
bool AcidBarrelProjectile::BreaksOn(const SceneObject& met) const {
  if (met.HasTag(Tags::BonusBird)) return static_cast<bool>(met.Get<Logic::Additional::BonusAirShip>());
  if (HasAnyTag(met, {Tags::Ground, Tags::Platform})) return ProjectileDestructible::BreaksOnGround(object);
  return HasAnyTag(met, {Tags::ObstaclePart, Tags::TowerPart, Tags::PlayerPetPart}) || met.Get<TankModeTrapPart>();
}

void AcidBarrelProjectile::BreakIfLaunched() {
  if (isLaunched) DestroyProjectile();
}

void AcidBarrelProjectile::DestroyProjectile() {
  if (std::exchange(isDestroyed, true)) return;
  if (debris)
    debris->ActivateDebris(transform, body->Velocity(), false);
  else
    GameMessages::Warn("There is no debris at " + Name());
  SoundsManager::PlaySound("BarrelDestroy", {.maxAmountOnScene = 1});
  SpillAcid();
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  // The loop ends with the break, as ReturnToPool comes later by blastSeconds.
  SoundsManager::StopSound(acidBarrelFlyingSound, object.Id());
  ReturnToPool(blastSeconds);
}

void AcidBarrelProjectile::SpillAcid() {
  Ref<SceneObject> effect =
      EffectManager::GetEffect(EffectManager::EffectsType::AcidBarrelDestroy, transform.Position(), 3, false);
  // Without the effect there are no drops, but the caller still goes on with the splash and the
  // return.
  if (!effect) return GameMessages::Warn("Cannot playe effect at " + Name());
  if (Side() == GameSide::Player1) effect->Get<ParticleEmitControl>()->InitializeParticle(Side());
  // Inactive drops are included, so that they too know their side and strength before they wake.
  std::vector<Ref<AcidParticle>> drops = effect->GetAllBelow<AcidParticle>(Inactive::Include);
  for (const Ref<AcidParticle>& drop : drops) drop->InitializeParticle(Side(), acidDurationTime, acidDamagePerSecond);
  // The list is copied into the callback, since the local one is gone when it runs, 0.1 later on
  // the real clock.
  CallAfter(0.1f, Clock::Real, this, [this, drops] { HandAcidTo(drops); });
}

// Gives the drops the runtime damage and duration of the barrel's own acid effect, over what they
// had before. If the barrel's effect is of another type, the drops are left as SpillAcid set them.
void AcidBarrelProjectile::HandAcidTo(const std::vector<Ref<AcidParticle>>& drops) const {
  auto* own = dynamic_cast<AcidEffectContactsReaction*>(ContactsDetector->damagesData->imposeEffect.Get());
  if (!own) return;
  for (const Ref<AcidParticle>& drop : drops) {
    // A drop may have gone during the wait, so each one is tested again.
    Ref<AcidEffectContactsReaction> acid = drop ? drop->Get<AcidEffectContactsReaction>() : nullptr;
    if (!acid) continue;
    acid->SetDamagePerSecond(own->DamagePerSecondRuntime);
    acid->SetDuration(own->DurationTimeRuntime);
  }
}

void AcidBarrelProjectile::ReturnToPool() {
  drips.LeaveBehind();
  // Needed for flights that end without a break, where DestroyProjectile hasn't stopped the loop.
  SoundsManager::StopSound(acidBarrelFlyingSound, object.Id());
  BaseProjectile::ReturnToPool();
}

void AcidBarrelProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  // A barrel that is switched off without being returned would otherwise leave its loop playing.
  SoundsManager::StopSound(acidBarrelFlyingSound, object.Id());
}

void AcidBarrelProjectile::OnDestroyed() {
  drips.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
