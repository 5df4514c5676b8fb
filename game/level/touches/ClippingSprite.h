#pragma once
#include "runtime/object/Component.h"

// Cuts its sprite off from below as it sinks.
class ClippingSprite : public Component {
 public:
  float minClippingValue = 0.8f, maxClippingValue = 1;
  float height = 2.4f;
  float magicConst = 2.5f;  // the depth at which all of it would be gone
  FIELDS(ClippingSprite, Component, minClippingValue, maxClippingValue, height, magicConst)

  void OnStart() override;
  void OnFrame() override;

 private:
  Vector2 savedPos{0, 10};
};
