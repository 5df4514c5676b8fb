#pragma once
#include "runtime/object/Component.h"

class EffectData;

// Says which effect carries a reward to its counter in this scene.
class EffectsProvider : public Component {
 public:
  Ref<EffectData> genericFlyItemEffects;
  FIELDS(EffectsProvider, Component, genericFlyItemEffects)

  static Ref<EffectData> GenericFlyItemEffects() {
    return instance ? instance->genericFlyItemEffects : Ref<EffectData>();
  }

  void OnCreated() override { instance = this; }

 private:
  static inline Ref<EffectsProvider> instance;
};
