#pragma once
#include "game/modes/tank/traps/mines/EffectSettings.h"

// Makes a barrel's effect a cloud that eats at whatever is in it.
class AcidCloudInitializer : public Component, public IEffectInitializer {
  FIELDS(AcidCloudInitializer, Component)

 public:
  void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) override;
};

// Makes it a blast, of which this is the source.
class ExplosionInitializer : public Component, public IEffectInitializer, public IExplosive {
  FIELDS(ExplosionInitializer, Component)

 public:
  void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) override;
  GameSide ExplosiveSide() const override { return side; }

 private:
  GameSide side = GameSide::AI;
};

// Makes it a volley of oil.
class OilSplashInitializer : public Component, public IEffectInitializer {
  FIELDS(OilSplashInitializer, Component)

 public:
  void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) override;
};
