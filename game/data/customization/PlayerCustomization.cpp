/*
 * Prepares the container, activates the modules on it one after another, and finds one of them by
 * its type for other code.
 */
#include "game/data/customization/PlayerCustomization.h"

#include "game/data/customization/DecorationModule.h"

Ref<DecorationModule> PlayerCustomization::GetDecorationModule() {
  if (!instance) return nullptr;
  for (Ref<ACustomizationModule> module : instance->modules)
    if (module->CustomizationType() == CustomizationType::Decorations)
      return static_cast<DecorationModule*>(module.Get());
  return nullptr;
}

Routine PlayerCustomization::Prepare() {
  co_await container.PrepareContainer();
  // A module starts only after the one before it has finished, and the ready flag waits for the
  // last.
  for (Ref<ACustomizationModule> module : modules) co_await module->Activate(&container);
  customizationReady = true;
}

// A paused application may never be woken again.
void PlayerCustomization::OnPause(bool paused) {
  if (paused) container.WritePending();
}
