/*
 * Crackles in flight and goes off once, by contact or by an enemy's splash. DetonateProjectile
 * stops the charge, switches it to its detonated look, runs the detonation effect with the splash
 * and asks for a timed return. SetDetonated keeps the flag, sprite and trigger in step, and spawn
 * and return both set them back. The looped sound starts at spawn and is stopped on each way out.
 */
#include "game/projectiles/energy/TeslaProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void TeslaProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  SetDetonated(false);
  trail.Bind(emitControl, transform);
  detonationEffect = Get<Effects::IProjectileDetonationEffect>();
  if (detonationEffect) detonationEffect->Initialize(*this);
}

void TeslaProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  trail.Recall();
  if (emitControl) emitControl->InitializeParticle(side);
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  SetDetonated(false);
  if (detonationEffect) detonationEffect->ResetEffect();
  // Keyed by the object's id, so that each charge in flight has its own loop and stops no other.
  SoundsManager::PlayLoop("Tesla_Fly", object.Id(), {.volume = 0.7f, .chanell = SoundChanel::Fx});
}

void TeslaProjectile::ReturnToPool() {
  trail.LeaveBehind();
  BaseProjectile::ReturnToPool();
  SetDetonated(false);
  StopCrackling();
}

void TeslaProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  // Switching the object off without a return would otherwise leave the loop playing.
  StopCrackling();
}

void TeslaProjectile::OnDestroyed() {
  trail.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
  StopCrackling();
}

void TeslaProjectile::StopCrackling() { SoundsManager::StopSound("Tesla_Fly", object.Id()); }

void TeslaProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  // The splash of its own side doesn't set it off.
  if (projectile.Side() != Side()) DetonateProjectile();
}

void TeslaProjectile::DetonateProjectile() {
  if (!IsCanDetonate || isDetonated) return;
  StandStill(*this);
  // Marked before the effect and the splash, so a reaction that leads back here ends at the check
  // above.
  SetDetonated(true);
  StopCrackling();
  // An inactive charge is marked and silenced, but has no blast and no timed return; the next
  // spawn clears the mark.
  if (!object.IsActive()) return;
  if (detonationEffect) {
    detonationEffect->Detonate();
    // The splash depends on the effect: a charge without one deals none.
    ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  }
  ReturnToPool(blastSeconds);
}

void TeslaProjectile::SetDetonated(bool detonated) {
  isDetonated = detonated;
  if (spriteRenderer) spriteRenderer->SetEnabled(!detonated);
  // Opposite to the sprite: the trigger is on just while the charge is detonated and unseen.
  if (triggerCollider) triggerCollider->SetEnabled(detonated);
}

}  // namespace Logic::Projectile
