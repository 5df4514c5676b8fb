#pragma once
#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/SceneObject.h"

// A bar at a launcher that shows how hard it will fire.
class CannonShootForceIndicator : public Component {
 public:
  Ref<Image> indicator;
  FIELDS(CannonShootForceIndicator, Component, indicator)

  void ActivateIndicator() {
    indicator->fill = 0;
    object.SetActive(true);
  }
  void SetIndicatorLength(float value) { indicator->fill = value; }
  void DeactivateIndicator() { object.SetActive(false); }
};
