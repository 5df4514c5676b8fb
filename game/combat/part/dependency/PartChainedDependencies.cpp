/*
 * Each time a support breaks, searches depth first through the supports and their own supports for
 * a whole part that has no chain. The first one found ends the search and keeps the attached part
 * up; otherwise that part is destroyed.
 */
#include "game/combat/part/dependency/PartChainedDependencies.h"

#include "game/combat/part/WeaponPart.h"

void PartChainedDependencies::OnCreated() {
  attachedPart = Get<WeaponPart>();
  for (const Ref<WeaponPart>& support : dependsOf)
    if (support) support->BrokenBase.Add(this, &PartChainedDependencies::OnPardBroken);
}

void PartChainedDependencies::OnPardBroken(Ref<WeaponPart>) {
  std::set<int> visited;
  if (!attachedPart->IsDestroyed() && IsAllChainedDependenciesDestroyedForPart(*attachedPart, visited))
    attachedPart->PartDestroyed(false);
}

bool PartChainedDependencies::IsAllChainedDependenciesDestroyedForPart(const WeaponPart& part, std::set<int>& visited) {
  // A standing part ends the whole search, so one met again has either been found fallen or is
  // still being searched.
  if (!visited.insert(part.Id()).second || part.IsDestroyed()) return true;  // a loop holds nothing up
  Ref<PartChainedDependencies> chain = part.Get<PartChainedDependencies>();
  // No chain means that the part stands by itself. A chain with an empty list, or with only null
  // entries, holds nothing and counts as fallen.
  return chain && std::ranges::all_of(chain->dependsOf, [&](const Ref<WeaponPart>& support) {
           return !support || IsAllChainedDependenciesDestroyedForPart(*support, visited);
         });
}
