/*
 * Holds the modules and the container they share. The start launches the preparation, and pausing
 * or quitting writes what is still pending.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/customization/ACustomizationModule.h"
#include "game/data/customization/CustomizationContainer.h"

class DecorationModule;

// Reads what the player has customized, and then activates its modules in their order.
class PlayerCustomization : public Singleton<PlayerCustomization> {
 public:
  std::vector<Ref<ACustomizationModule>> modules;
  FIELDS(PlayerCustomization, Singleton, modules)

  static Ref<DecorationModule> GetDecorationModule();
  bool CustomizationReady() const { return customizationReady; }

  void OnStart() override { StartRoutine(Prepare()); }
  void OnPause(bool paused) override;
  void OnQuit() override { container.WritePending(); }

 private:
  Routine Prepare();

  CustomizationContainer container;
  // False while Prepare is still suspended, so code that depends on the modules has to ask first.
  bool customizationReady = false;
};
