#pragma once
#include "runtime/object/Component.h"

class Body;

// On a boss's hull: once that has driven into the view, it digs in at the right edge. The player's tank is strong
// enough to shove it on to where no shot could reach it.
class BossFoothold : public Component {
 public:
  Ref<Body> hull;
  float margin = 11;  // from the hull's middle to the edge
  FIELDS(BossFoothold, Component, hull, margin)

  void OnEnabled() override { hasEntered = false; }
  void OnPhysicsStep() override;

 private:
  bool hasEntered = false;
};
