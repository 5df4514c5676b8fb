#include "game/level/props/ObjectDisabler.h"

#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "runtime/math/Random.h"

namespace View {

Ref<ObjectDisabler> ObjectDisabler::Of(SceneObject& object) {
  Ref<ObjectDisabler> own = object.Get<ObjectDisabler>();
  return own ? own : Ref<ObjectDisabler>(object.Add<ObjectDisabler>());
}

void ObjectDisabler::EnableClearing(float delay) {
  if (IsClearing()) return;
  clearing = StartRoutine(ClearAfter(delay < 0 ? Random::Shared().Range(minTime, maxTime) : delay));
}

void ObjectDisabler::DisableClearing() { clearing.Stop(); }

Routine ObjectDisabler::ClearAfter(float delay) {
  co_await Seconds(delay);
  for (const Ref<Transform>& child : transform.Children())
    for (const auto& stuck : child->GetAllBelow<Logic::Projectile::BaseProjectile>()) stuck->ReturnToPool();
  Clear();
}

void ObjectDisabler::Clear() {
  if (Ref<Logic::Projectile::BaseProjectile> projectile = Get<Logic::Projectile::BaseProjectile>()) return projectile->ReturnToPool();
  if (Ref<WeaponDebrisParticle> piece = Get<WeaponDebrisParticle>()) return piece->ForceDeactivate();
  if (Ref<Logic::Projectile::ProjectileDebrisParticle> piece = Get<Logic::Projectile::ProjectileDebrisParticle>()) return piece->ForceDeactivate();
  object.SetActive(false);
}

}  // namespace View
