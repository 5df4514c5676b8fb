/*
 * Finds the electric effect of a touched object and starts it, unless it is on the same side or
 * refuses.
 */
#include "game/combat/reactions/ElectricityEffectContactReaction.h"

#include "game/combat/dot/IDotCompatible.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

namespace {
// An effect on the object itself wins over one lent by a provider; with neither the result is
// null.
IElectriciable* ElectricityOf(const SceneObject& object) {
  for (Component* component : object.Components())
    if (auto* own = dynamic_cast<IElectriciable*>(component)) return own;
  Ref<IElectriciableProvider> provider = object.Get<IElectriciableProvider>();
  return provider ? &provider->Implementation() : nullptr;
}
}  // namespace

void ElectricityEffectContactReaction::OnObjectDetected(Collider& collider) {
  IElectriciable* effect = ElectricityOf(collider.object);
  if (!effect || effect->Owner() == Owner() || !effect->CanStart(duration)) return;
  // Both damages are set before the start, and only after CanStart agrees, so a refusal leaves the
  // old values alone.
  effect->DamagePerSecond = damagePerSecond;
  effect->ImposeDamage = imposeDamage;
  effect->TryStart(duration);
}
