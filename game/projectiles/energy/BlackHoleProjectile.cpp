/*
 * Flies a core that opens into a black hole and swallows what comes near. In flight it already
 * takes enemy shots out of the air, both by distance at each physics step and by touch, while
 * other solid things make it detonate. Detonate stops it and opens two triggers and a pull, and
 * from then on whatever enters the zones goes to Swallow. A timed routine ends the hole, and the
 * next spawn closes it again.
 */
#include "game/projectiles/energy/BlackHoleProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/common/Swallowing.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void BlackHoleProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  blackHoleEffector = FindPush(*this);
  // The zones are child objects, inactive ones included; signing up with them brings their
  // triggers to OnDetectChildTrigger2D.
  for (const auto& zone : GetAllBelow<ChildToParentCollision>(Inactive::Include)) zone->AddBaseController(this);
}

void BlackHoleProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  // Uses the effector found at pool set-up, so that must have run first. It closes a hole left
  // open by the last use.
  SetOpen(false);
  emitControl->InitializeParticle(side);
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
}

void BlackHoleProjectile::SetOpen(bool open) {
  blackHoleDestroyTrigger->SetEnabled(open);
  blackHoleDamageTrigger->SetEnabled(open);
  blackHoleEffector->SetEnabled(open);
}

void BlackHoleProjectile::ChangeLaunchedSide(GameSide side) {
  BaseProjectile::ChangeLaunchedSide(side);
  // The trigger sits on an object of its own, so it must be given the new side's layer too.
  blackHoleDestroyTrigger->object.SetLayer(object.Layer());
}

void BlackHoleProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // Not while it lies in its weapon, which would be safe for as long as it was aimed.
  if ((isLaunched || isDetonated) && object.IsActive()) SwallowNearShots();
}

// By index, for what is swallowed leaves the list.
void BlackHoleProjectile::SwallowNearShots() {
  constexpr float reach = 4;
  const auto& shots = InfoGameplayController::instance->enemysProjectiles;
  for (size_t i = 0; i < shots.size(); i++) {
    Ref<BaseProjectile> shot = shots[i];
    if (!shot || shot.Get() == this) continue;
    // Measured between centres: a shot 3 away is within reach, one at exactly 4 is not.
    if (Vector2(shot->transform.Position() - transform.Position()).Length() >= reach) continue;
    if (!CanBeSwallowed(shot)) return;
    shot->ReturnToPool();
    Global::PlayerShotsStatisticUpdater::TryRecordProjectilesHit(*shot, *this);
  }
}

void BlackHoleProjectile::OnContactEnter(const Contact& contact) {
  if (!contact.object) return;
  if (!contact.object->HasTag(Tags::Projectile)) return Detonate();
  Ref<BaseProjectile> shot = contact.object->Get<BaseProjectile>();
  // A shot that is still waiting in its weapon is left alone.
  if (CanBeSwallowed(shot) && shot->IsLaunched()) shot->ReturnToPool();
}

void BlackHoleProjectile::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::BonusBird)) Detonate();
}

void BlackHoleProjectile::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  SceneObject& met = other.object;
  // The hole's own body can enter its zones and must not be swallowed or set it off.
  if (&met == &object) return;
  if (isDetonated) return Swallow(*this, met);
  if (!met.HasTag(Tags::Projectile)) return Detonate();
  if (Ref<BaseProjectile> shot = met.Get<BaseProjectile>(); CanBeSwallowed(shot)) shot->ReturnToPool();
}

void BlackHoleProjectile::Detonate() {
  // The exchange also raises the flag, so later hits cannot open the hole or start its timer
  // twice.
  if (!IsCanDetonate || std::exchange(isDetonated, true)) return;
  StandStill(*this);
  // A core set off before its launch opens without the whirl effect.
  if (isLaunched) {
    auto whirl =
        EffectManager::GetEffect(EffectManager::EffectsType::BlackHoleExplosion, transform.Position(), 6, false);
    if (Side() == GameSide::Player1) whirl->Get<ParticleEmitControl>()->InitializeParticle(Side());
  }
  SetOpen(true);
  SoundsManager::PlaySound("BlackHole_Explosion");
  // The routine needs an active object to run on, so a hidden core stops here.
  if (!object.IsActive()) return;
  StartRoutine(WaitForDeactivating(this, GameConsts::blackHoleDurationTime));
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
}

void BlackHoleProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  // The pull is scaled along with the body, so that slow motion changes both by the same factor.
  ScalePush(*blackHoleEffector, factor);
}

}  // namespace Logic::Projectile
