#pragma once
#include "game/abilities/boosters/framework/ABoosterSkillSpawnerContinuous.h"
#include "game/abilities/boosters/framework/ISavableBooster.h"

class SuicideShieldParticles;

namespace Logic::Boosters::Implementations {

// A swarm of sparks, each of which takes a shot with it, again and again. What is left of the last swarm is saved.
class BoosterShieldSuicideContinuous : public ABoosterSkillSpawnerContinuous, public ISavableBooster {
 public:
  static constexpr const char* PREFS_KEY = "booster-shield-id22-particles-count";

  int particlesCount = 3;
  float spawnDuration = 3;
  FIELDS(BoosterShieldSuicideContinuous, ABoosterSkillSpawnerContinuous, particlesCount, spawnDuration)

  std::unique_ptr<IBoosterSettings> Settings() const override { return Figures({std::to_string(particlesCount)}); }
  void Save() override;
  void Load() override;

  void OnCreated() override;

 protected:
  void SkillInitializator(Skills::SkillBase& skill) override;
  void DisposeImplementation() override;

 private:
  Ref<SuicideShieldParticles> shield;  // the latest swarm
};

}  // namespace Logic::Boosters::Implementations
