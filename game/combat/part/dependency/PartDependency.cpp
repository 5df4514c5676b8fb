/*
 * Passes the end of a part on in three steps: its dependents break, the parts listed by other
 * dependencies lose health, and the parts hung below it move up to its parent.
 */
#include "game/combat/part/dependency/PartDependency.h"

#include "game/combat/part/WeaponPart.h"

void PartDependency::Initialize() {
  depedencies.clear();
  dependenciesToReduceHealth.clear();
  disableParentIn.clear();
}

void PartDependency::DestroyDependencies() {
  // A copy, so that the reversal leaves the order of the field alone and the loop is not disturbed
  // if a break alters the list.
  std::vector<Ref<WeaponPart>> inOrder = depedencies;
  if (isReverseDestroy) std::ranges::reverse(inOrder);
  for (const Ref<WeaponPart>& part : inOrder)
    if (part && !part->IsDestroyed() && part->object.IsActive()) part->PartDestroyed(true);
  for (const Ref<PartDependency>& other : dependenciesToReduceHealth)
    if (other) other->ReduceHealth();
  for (const Ref<WeaponPart>& part : disableParentIn)
    if (part) part->transform.SetParent(transform.Parent());
}

void PartDependency::ReduceHealth() {
  for (const Ref<WeaponPart>& part : depedencies)
    if (part) part->HalfHealth();
}
