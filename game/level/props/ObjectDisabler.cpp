#include "game/level/props/ObjectDisabler.h"

#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/time/Time.h"

namespace View {

Ref<ObjectDisabler> ObjectDisabler::Of(SceneObject& object) {
  Ref<ObjectDisabler> own = object.Get<ObjectDisabler>();
  return own ? own : Ref<ObjectDisabler>(object.Add<ObjectDisabler>());
}

void ObjectDisabler::EnableClearing(float delay) {
  if (IsClearing()) return;
  clearingDelay = delay < 0 ? Random::Shared().Range(minTime, maxTime) : delay;
  clearing = StartRoutine(ClearAfter(clearingDelay));
}

void ObjectDisabler::DisableClearing() {
  clearing.Stop();
  Fade(1);
}

Routine ObjectDisabler::ClearAfter(float delay) {
  constexpr float fading = 0.4f;
  co_await Seconds(delay - fading);
  for (float left = std::min(delay, fading); left > 0; left -= Time::frame) {
    Fade(left / fading);
    co_await NextFrame();
  }
  Clear();
}

void ObjectDisabler::Fade(float alpha) {
  for (const Ref<SpriteRenderer>& renderer : GetAllBelow<SpriteRenderer>(Inactive::Include)) renderer->color.a = alpha;
}

void ObjectDisabler::Clear() {
  for (const Ref<Transform>& child : transform.Children())
    for (const auto& stuck : child->GetAllBelow<Logic::Projectile::BaseProjectile>()) stuck->ReturnToPool();
  if (Ref<Logic::Projectile::BaseProjectile> projectile = Get<Logic::Projectile::BaseProjectile>())
    return projectile->ReturnToPool();
  if (Ref<DebrisParticle> piece = Get<DebrisParticle>()) return piece->ForceDeactivate();
  object.SetActive(false);
}

}  // namespace View
