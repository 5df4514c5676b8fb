/*
 * Keeps the selection free of duplicates and, on a level type that allows boosters, turns each
 * chosen one into a running copy of its template, at the cost of one from the stock.
 */
#include "game/abilities/boosters/BoostersActivator.h"
#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/scenes/InitController.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"

namespace Logic::Boosters {

bool BoostersActivator::Add(BoosterId id) {
  if (Contains(id)) return false;
  selectedBoosters.push_back(id);
  return true;
}

void BoostersActivator::ActivateBoosters() {
  if (!BoosterData::IsAvailableOn(InitController::instance->levelType)) return;
  // The loop runs over a copy, because Remove erases from selectedBoosters on the way.
  for (BoosterId id : std::vector(selectedBoosters)) {
    Ref<Implementations::ABooster> pattern = manager.TemplateOf(id);
    if (!pattern) continue;
    Remove(id);
    manager.Store().AddBoosters(id, -1);
    Copy(pattern)->Activate();
    Additional::Modules::DodIrAreZezuzuvirIrarar::BoosterUsed(ToText(id));
  }
}

}  // namespace Logic::Boosters
