#include "game/combat/repel/ProjectileRepeller.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "runtime/physics/Body.h"

namespace Logic::Projectile {

RepelSettings& ProjectileRepeller::DefaultSettings() {
  repelSettings.repeller = this;
  return repelSettings;
}

RepelSettings ProjectileRepeller::GetSettingsFor(Ref<BaseProjectile> projectile) {
  RepelSettings& own = DefaultSettings();
  return CustomSettingsGetter ? CustomSettingsGetter(projectile, own) : own;
}

bool ProjectileRepeller::TryRepel(Ref<BaseProjectile> projectile) {
  if (!projectile || !allowRepelling) return false;
  projectile->Repel(GetSettingsFor(projectile));
  // Its last sample still shows how it came: what stands close by would be hit that hard.
  if (Ref<Body> body = projectile->GetBody()) projectile->PreviousFrameVelocity = body->Velocity();
  Repelled(projectile);
  return true;
}

}  // namespace Logic::Projectile
