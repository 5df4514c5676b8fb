#include "game/abilities/boosters/shields/BoosterShieldSuicideContinuous.h"
#include "game/abilities/skills/shields/SuicideShieldParticles.h"
#include "runtime/Log.h"
#include "runtime/storage/Saved.h"

namespace Logic::Boosters::Implementations {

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
  if (AutoSaveOnDeactivated) Guarded("saving a booster", [this] { Save(); });
  ABoosterSkillSpawnerContinuous::DisposeImplementation();
}

void BoosterShieldSuicideContinuous::Save() {
  int left = shield ? shield->CurrentParticlesCount() : 0;
  if (left >= 1 && shield->ValidateParticlesCount(left) == left) Saved::SetInt(PREFS_KEY, left);
}

void BoosterShieldSuicideContinuous::Load() { particlesCount = Saved::GetInt(PREFS_KEY, particlesCount); }

}  // namespace Logic::Boosters::Implementations
