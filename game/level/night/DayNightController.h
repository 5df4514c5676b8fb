#pragma once
#include "runtime/object/SceneObject.h"

// Least form: what a level calls; no level has one yet.
class DayNightController : public Component {
  FIELDS(DayNightController, Component)

 public:
  static inline Ref<DayNightController> Instance;

  void SetSpotlight(float /*x*/, float /*y*/) {}
  void SetPassiveLight(float /*x*/, float /*y*/) {}
  void PlaySunrise() {}
};
