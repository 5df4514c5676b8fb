#pragma once
#include "game/core/Tags.h"
#include "game/level/weather/FogCloud.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Global::WorldEvents {

// Thins the clouds of the fog for as long as its trigger touches them.
class AntiFogLight : public Component {
 public:
  float densityReduction = 0;  // the share that it takes away
  FIELDS(AntiFogLight, Component, densityReduction)

  void Initialize(float reduction) { densityReduction = reduction; }

  void OnTriggerEnter(Collider& other) override {
    if (Ref<FogCloud> fog = CloudOf(other)) fog->ReduceFogDensity(densityReduction, object.Id());
  }
  void OnTriggerExit(Collider& other) override {
    if (Ref<FogCloud> fog = CloudOf(other)) fog->RestoreFogDensity(object.Id());
  }

 private:
  static Ref<FogCloud> CloudOf(Collider& other) {
    return other.object.HasTag(Tags::Cloud) ? other.Get<FogCloud>() : nullptr;
  }
};

}  // namespace Logic::Global::WorldEvents
