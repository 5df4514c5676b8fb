#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class SpriteRenderer;

namespace Logic::Global::WorldEvents {

// A cloud of the fog. It is as thin as the strongest light on it makes it.
class FogCloud : public Component {
 public:
  struct DensityFactors {
    int TargetObjectId;  // the light's
    float TargetDensity;
  };

  Ref<SpriteRenderer> spriteRenderer;  // below it: only the picture drifts
  FIELDS(FogCloud, Component, spriteRenderer)

  void SetFogDensity(float density);
  void SetSortingSettings(const std::string& layer, int order);
  void ReduceFogDensity(float percent, int gameObjectId);  // from 0 to 1
  void RestoreFogDensity(int gameObjectId);

  void OnEnabled() override;

 private:
  void Drift();
  void Fade(float density);

  float targetDensity = 0;   // its layer's
  float currentDensity = 0;  // what it fades to
  std::vector<DensityFactors> factors;
  Tween densityTween, shakeTween;
};

}  // namespace Logic::Global::WorldEvents
