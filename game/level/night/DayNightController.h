#pragma once
#include "runtime/object/Component.h"

// Turns day into night and back.
// Least form: says how dark it is; no scene has one yet.
class DayNightController : public Component {
 public:
  static inline Ref<DayNightController> instance;

  float alphaColor = 0;  // 0 by day, 1 at night
  FIELDS(DayNightController, Component, alphaColor)

  void OnCreated() override { instance = this; }

  void SetSpotlight(float /*x*/, float /*y*/) {}
  void SetPassiveLight(float /*x*/, float /*y*/) {}
  void PlaySunrise() {}
};
