#pragma once
#include "runtime/object/Component.h"

// The game's first scene: what the player has to agree to comes before everything else.
class GDPR : public Component {
  FIELDS(GDPR, Component)
  void OnStart() override;
};
