#include "game/player/tower/TowerDependency.h"

#include "game/player/tower/TowerPart.h"

namespace Logic::Towers {

Ref<TowerPart> TowerDependency::Part() const { return Get<TowerPart>(); }

void TowerDependency::OnStart() {
  for (const Ref<TowerDependency>& above : dependencyToDestroy)
    if (above && !std::ranges::count(above->backDependancies, Ref(*this))) above->backDependancies.push_back(this);
}

// A block that falls here comes back to this, and then asks those above it.
void TowerDependency::DestroyDependencys() {
  if (!object.IsActive()) return;
  if (!Part()->IsDestroyed) {
    if (std::ranges::all_of(requiredDestructions, [](const auto& part) { return !part || part->IsDestroyed; }))
      Part()->PartDestroyed();
    return;
  }
  for (const Ref<TowerDependency>& above : dependencyToDestroy)
    if (above && above->Part() && !above->Part()->IsDestroyed) above->DestroyDependencys();
}

}  // namespace Logic::Towers
