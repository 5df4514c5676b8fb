/*
 * Gives shared access to the decorations' save file, which exists only once PrepareContainer has
 * run; until then Decorations returns null.
 */
#pragma once
#include "game/data/customization/CustomizationContainerItem.h"
#include "game/data/customization/DecorationContainer.h"
#include "runtime/time/Routine.h"

class CustomizationDecorationContainer : public CustomizationContainerItem<DecorationContainer> {
 public:
  CustomizationDecorationContainer() : CustomizationContainerItem("Decorations", "Customization_MainSave") {}
};

// The save files of all kinds of customization.
class CustomizationContainer {
 public:
  Routine PrepareContainer() {
    // The constructor reads the file. Running this again makes a new object, while earlier holders
    // of the pointer keep the old one.
    decorations = std::make_shared<CustomizationDecorationContainer>();
    co_await NextFrame();
  }
  std::shared_ptr<CustomizationDecorationContainer> Decorations() const { return decorations; }
  void WritePending() {
    if (decorations) decorations->WritePending();
  }

 private:
  std::shared_ptr<CustomizationDecorationContainer> decorations;
};
