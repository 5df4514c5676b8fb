/*
 * Flies a burning stone that bursts into pieces which inherit its fire. Touches, blasts and hits
 * on units all lead to DestroyProjectile, which marks the stone as done and leaves the burst to
 * the next frame. Burst then plays the effect, passes the fire on to the debris, sets the debris
 * loose and returns the stone. The trail of flames and the looping flight sound live beside the
 * stone, so spawning starts them and each way out has to end them.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IEvenlyHardProjectile.h"
#include "game/combat/reactions/FireEffectContactsReaction.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/common/OwnTrail.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A burning stone. It bursts at its first hit into embers, which carry its fire further.
class FireStoneProjectile : public BaseProjectile, public IEvenlyHardProjectile {
 public:
  Ref<ProjectileDebris> debris;
  Ref<ParticleEmitControl> emitControl;
  FIELDS(FireStoneProjectile, BaseProjectile, debris, emitControl)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 1; }
  void ProjectileCatapultReaction(WeaponPart&) override { BreakIfLaunched(); }
  void ProjectileCharacterReaction(Character::CharacterPart&) override { BreakIfLaunched(); }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void SetFrozen(float frozenTime) override;

  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void BreakIfLaunched();
  void DestroyProjectile();
  void Burst();
  void HandFireToDebris();

  OwnTrail flames;
  // True from the decision to burst until the next spawn, which covers the frame in between.
  bool isDestroyed = false;
};

constexpr const char* fireStoneFlyingSound = "FlyFireStone";

void FireStoneProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  debris->InitParticle(transform);
  flames.Bind(emitControl, transform);
}

void FireStoneProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  // Flames left behind at the last burst are fetched back before they are set up for the new side.
  flames.Recall();
  emitControl->InitializeParticle(side);
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  debris->ForceDeactivate();
  isDestroyed = false;
  // The loop is keyed by the object's id, so stopping it silences this stone and not others in the
  // air.
  SoundsManager::PlayLoop(fireStoneFlyingSound, object.Id(), {.volume = 0.6f, .maxAmountOnScene = 3});
}

void FireStoneProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::FireProjectileLaunch);
}

void FireStoneProjectile::OnTriggerEnter(Collider& other) {
  if (isDestroyed) return;
  SceneObject& met = other.object;
  // Tower parts and shields break the stone even if it has not been launched, while an obstacle
  // needs a launched one.
  if (HasAnyTag(met, {Tags::TowerPart, Tags::Shield})) return DestroyProjectile();
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (met.HasTag(Tags::ObstaclePart)) return BreakIfLaunched();
  // Ground and platforms count just when the stone's own set-up says that it breaks there;
  // otherwise it lies or rolls on.
  if (HasAnyTag(met, {Tags::Ground, Tags::Platform}) && ProjectileDestructible::BreaksOnGround(object))
    DestroyProjectile();
}

void FireStoneProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void FireStoneProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  // Side is not looked at here: whether two projectiles break each other is left to BreaksOn.
  if (projectile.Get<BaseProjectile>() && ProjectileDestructible::BreaksOn(object, projectile)) DestroyProjectile();
}

void FireStoneProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  // A frozen stone no longer burns, so it parts from its flames.
  flames.Detach();
}

void FireStoneProjectile::BreakIfLaunched() {
  if (isLaunched) DestroyProjectile();
}

// A frame later, so that all it touches in this one still catches fire.
void FireStoneProjectile::DestroyProjectile() {
  // A stone that is frozen, not allowed to detonate or switched off is left whole and unmarked, so
  // a later touch can still break it.
  if (isDestroyed || IsFrozen() || !IsCanDetonate || !object.IsActive()) return;
  // Set now and not in Burst, or a second touch within the same frame would queue a second burst.
  isDestroyed = true;
  InvokeSkipOneFrame(this, [this] { Burst(); });
}

void FireStoneProjectile::Burst() {
  Ref<SceneObject> effect =
      EffectManager::GetEffect(EffectManager::EffectsType::FireStoneHit, transform.Position(), 3, false);
  if (Side() == GameSide::Player1) effect->Get<ParticleEmitControl>()->InitializeParticle(Side());
  // The pieces get their fire before they are set loose, so that they do not touch anything with
  // old values.
  HandFireToDebris();
  debris->ActivateDebris(transform, body->Velocity(), false);
  SoundsManager::PlaySound("FireStone_Explosion", {.maxAmountOnScene = 1});
  ReturnToPool();
}

void FireStoneProjectile::HandFireToDebris() {
  // The pointer form of the cast gives null for another kind of effect, and the stone then bursts
  // without passing on fire.
  auto* own = dynamic_cast<FireEffectContactsReaction*>(ContactsDetector->damagesData->imposeEffect.Get());
  if (!own) return;
  for (const Ref<ProjectileDebrisParticle>& piece : debris->particleList) {
    // Pieces that are missing or cannot burn are skipped, so a set of debris may mix burning and
    // plain ones.
    Ref<FireEffectContactsReaction> fire = piece ? piece->Get<FireEffectContactsReaction>() : nullptr;
    if (!fire) continue;
    // The runtime values are copied, so whatever has raised or lowered the stone's fire in this
    // flight also holds for its pieces.
    fire->SetDamagePerSecond(own->DamagePerSecondRuntime);
    fire->SetDuration(own->DurationTimeRuntime);
  }
}

void FireStoneProjectile::ReturnToPool() {
  // A stone marked this way is destroyed and skips the clean-up below; OnDisabled and OnDestroyed
  // stop its sound and deal with its flames instead.
  if (isProjectileMustDestroy) return Destroy(Ref<SceneObject>(object));
  SoundsManager::StopSound(fireStoneFlyingSound, object.Id());
  // The flames are let go before the stone is put away, so that they can burn out where it ended.
  flames.LeaveBehind();
  BaseProjectile::ReturnToPool();
}

void FireStoneProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  // This covers a stone that is switched off without passing through ReturnToPool, whose loop
  // would otherwise play on.
  SoundsManager::StopSound(fireStoneFlyingSound, object.Id());
}

void FireStoneProjectile::OnDestroyed() {
  flames.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
