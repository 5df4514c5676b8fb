/*
 * Ties an effect on the target to the events of ADot: Starts takes one from the pool, Ends gives
 * it back. Updated has no listener here, so a renewal keeps the sparks that already show.
 */
#include "game/combat/dot/Electriciable.h"

#include "game/core/pools/ObjectPools.h"

Electriciable::Electriciable(Ref<SceneObject> target, TickHandler onDamageTick, SideProvider ownerSideProvider,
                             DotMultipleActivationType activationType)
    : ADot(std::move(onDamageTick), std::move(ownerSideProvider), activationType), target(target) {
  Starts.Add(this, &Electriciable::ShowEffect);
  Ends.Add(this, &Electriciable::ReturnEffect);
}

void Electriciable::ShowEffect(StartArgs) {
  if (Effect == EffectManager::EffectsType::None || !target) return;
  effect = EffectManager::GetEffectWithInit(Effect)
               .WithParent(target->transform)
               .WithLocalPosition({})
               .WithLocalScale({1, 1, 1})
               .WithLocalRotation({})
               .GetOrCreate();
}

// Not at once: its target may be in the middle of its own deactivation.
void Electriciable::ReturnEffect(EndArgs) {
  if (!effect) return;
  effect->SetActive(false);
  ObjectPools::ReturnDelayedUnscaled(effect, 0.0001f);
  effect = nullptr;
}

void Electriciable::Dispose() {
  Stop();
  // Stop raises Ends only if the timer was still alive. This call covers the other case, and does
  // nothing if the effect has gone back already.
  ReturnEffect({true});
  // Without a target, a later start shows no effect.
  target = nullptr;
}
