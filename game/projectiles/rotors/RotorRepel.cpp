/*
 * Turns projectiles back through TryRepel and kicks debris on touch, with IsActive as the switch
 * for both. KickIfDebris is static and looks at no switch, so callers test their own state first,
 * as RotorDestroyer does.
 */
#include "game/projectiles/rotors/RotorRepel.h"

#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "runtime/physics/colliders/Collider.h"

Logic::Projectile::RepelSettings& RotorRepel::DefaultSettings() {
  // Set on each request, so the settings name this blade even after repelSettings has been
  // replaced.
  repelSettings.repeller = this;
  return repelSettings;
}

bool RotorRepel::TryRepel(Ref<Logic::Projectile::BaseProjectile> projectile) {
  if (!projectile || !IsActive) return false;
  projectile->Repel(DefaultSettings());
  Repelled(projectile);
  return true;
}

void RotorRepel::KickIfDebris(const SceneObject& met) {
  if (!met.HasTag(Tags::DestroyedProjectilePart)) return;
  if (auto piece = met.Get<Logic::Projectile::ProjectileDebrisParticle>()) piece->DebrisRopel();
}

void RotorRepel::OnTriggerEnter(Collider& other) {
  if (IsActive) KickIfDebris(other.object);
}

void RotorRepel::OnContactEnter(const Contact& contact) {
  if (IsActive && contact.object) KickIfDebris(*contact.object);
}
