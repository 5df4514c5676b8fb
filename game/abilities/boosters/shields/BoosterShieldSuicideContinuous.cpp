/*
 * Spawns swarms with a set number of particles and remembers how many the latest one has left.
 * Disposal saves that count if saving is switched on, and Load puts a saved count into
 * particlesCount, from which the next swarm is made.
 */
#include "game/abilities/boosters/framework/ABoosterSkillSpawnerContinuous.h"
#include "game/abilities/boosters/framework/ISavableBooster.h"
#include "game/abilities/shields/SuicideShieldParticles.h"
#include "runtime/Log.h"
#include "runtime/storage/Saved.h"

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

// Without a template or a swarm on it, the count stays as it was set.
void BoosterShieldSuicideContinuous::OnCreated() {
  if (auto swarm = skillTemplate ? skillTemplate->Get<SuicideShieldParticles>() : nullptr)
    particlesCount = swarm->ValidateParticlesCount(particlesCount);
}

void BoosterShieldSuicideContinuous::SkillInitializator(Skills::SkillBase& skill) {
  Ref<SuicideShieldParticles> swarm = skill.Get<SuicideShieldParticles>();
  if (!swarm) return;
  swarm->SetInitialParticlesCount(particlesCount);
  swarm->SetSpawnDuration(spawnDuration);
  shield = swarm;
}

void BoosterShieldSuicideContinuous::DisposeImplementation() {
  // Saving comes before the base disposal, so that the swarm is counted before the base clears up.
  if (AutoSaveOnDeactivated) Guarded("saving a booster", [this] { Save(); });
  ABoosterSkillSpawnerContinuous::DisposeImplementation();
}

void BoosterShieldSuicideContinuous::Save() {
  int left = shield ? shield->CurrentParticlesCount() : 0;
  // A count of 1 or more means that shield is set, so it can be used here. Load doesn't validate,
  // so only a count that validation leaves unchanged is stored. At 0 nothing is written and an
  // earlier value stays.
  if (left >= 1 && shield->ValidateParticlesCount(left) == left) Saved::SetInt(PREFS_KEY, left);
}

// With nothing saved, particlesCount keeps its present value.
void BoosterShieldSuicideContinuous::Load() { particlesCount = Saved::GetInt(PREFS_KEY, particlesCount); }

}  // namespace Logic::Boosters::Implementations
