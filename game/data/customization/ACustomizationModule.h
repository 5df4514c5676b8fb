#pragma once
#include "runtime/object/Component.h"

class CustomizationContainer;

ENUM(CustomizationType, None = 0, Decorations = 1, Stickman = 2)

// The data and rules of one kind of thing that the player can dress up.
class ACustomizationModule : public Component {
 public:
  FIELDS(ACustomizationModule, Component)

  virtual ::CustomizationType CustomizationType() const = 0;
  virtual Routine Activate(CustomizationContainer* container) = 0;
};
