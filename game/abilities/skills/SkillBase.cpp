/*
 * Gives skills their common state, the lookup of upgrade values and helpers for effects. A skill
 * reads itemTargets through GetTargetValue, with a default for what its upgrade does not name, and
 * ends in StopAndRemove. Effects that should outlast it are first taken from under its object.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/level/LevelView.h"

#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills {

void SkillBase::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int /*skillUpgrade*/) {
  skillManager = manager;
  isActive = false;
}

float SkillBase::GetTargetValue(SkillUpgradeTarget target, float defaultValue) const {
  auto item = std::ranges::find(itemTargets, target, &SkillUpgradeItem::upgradeTarget);
  // Only a missing item gives the default; a stored zero is returned as zero.
  return item == itemTargets.end() ? defaultValue : item->upgradeValue;
}

float SkillBase::GetTargetValue(const std::string& target, float defaultValue) const {
  auto item = std::ranges::find(itemTargets, target, &SkillUpgradeItem::customUpgradeTarget);
  return item == itemTargets.end() ? defaultValue : item->upgradeValue;
}

void SkillBase::StopAndRemove() {
  StopRoutines();
  isActive = false;
  Destroy(object);
}

void SkillBase::SetOutInView(SceneObject& effect, Vector2 viewportPoint) {
  effect.transform.SetParent(nullptr);
  effect.transform.SetPosition(LevelView::ToWorld(viewportPoint));
  effect.SetActive(true);
}

void SkillBase::PlayParticles(ParticleSystem& particles) {
  for (const Ref<ParticleSystem>& system : particles.GetAllBelow<ParticleSystem>()) system->Play();
}

void SkillBase::ClearParticles(ParticleSystem& particles) {
  for (const Ref<ParticleSystem>& system : particles.GetAllBelow<ParticleSystem>()) {
    // Stopping ends the emission, and clearing removes the particles already out.
    system->Stop();
    system->Clear();
  }
}

void SkillBase::FitParticleLives(const std::vector<Ref<ParticleSystem>>& systems, float seconds) {
  // Five seconds give lives from 3.5 to 5. One second gives 0 to 1, as the lower end is held at
  // zero.
  for (const Ref<ParticleSystem>& system : systems)
    if (system) system->life = {std::max(seconds - 1.5f, 0.0f), seconds};
}

void SkillBase::LetFade(Ref<ParticleSystem> particles) {
  if (!particles) return;
  // Detached, or it would be destroyed together with its parent. Particles already out live on
  // after the stop, and the object follows in 5 seconds.
  particles->transform.SetParent(nullptr);
  for (const Ref<ParticleSystem>& system : particles->GetAllBelow<ParticleSystem>()) system->Stop();
  Destroy(particles->object, 5);
}

}  // namespace Logic::Skills
