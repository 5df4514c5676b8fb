/*
 * Gathers an undo step for each change made to a caught unit, so that UndoAll can run them from
 * the newest to the oldest and leave the list empty.
 */
#include "game/abilities/skills/bubbles/BubbleTraces.h"

#include "game/enemies/framework/WeaponGeneric.h"

BubbleTraces& BubbleTraces::Of(Logic::Weapon::WeaponGeneric& unit) {
  if (Ref<BubbleTraces> traces = unit.Get<BubbleTraces>()) return *traces;
  return unit.object.Add<BubbleTraces>();
}

void BubbleTraces::Disable(Ref<Component> component) {
  // What was already off is not noted, so UndoAll won't switch it on.
  if (!component || !component->Enabled()) return;
  component->SetEnabled(false);
  Note(component, [](Component& disabled) { disabled.SetEnabled(true); });
}

void BubbleTraces::Deactivate(SceneObject& thing) {
  thing.SetActive(false);
  Note(Ref<SceneObject>(thing), [](SceneObject& hidden) { hidden.SetActive(true); });
}

void BubbleTraces::UndoAll() {
  for (; !undoings.empty(); undoings.pop_back()) undoings.back()();
}
