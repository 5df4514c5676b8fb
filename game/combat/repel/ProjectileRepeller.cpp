#include "game/combat/repel/ProjectileRepeller.h"

#include "game/combat/projectile/BaseProjectile.h"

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
  Repelled(projectile);
  return true;
}

}  // namespace Logic::Projectile
