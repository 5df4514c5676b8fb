#include "game/abilities/skills/ground/AcidAreaSkill.h"

#include "game/abilities/skills/ground/AcidAreaPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills {

void AcidAreaSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  transform.SetPosition(Camera::Main()->ViewportToWorld({0.5f, 0.055f}));
  EventManager::gameEnded.Add(this, &AcidAreaSkill::GameEnded);
  for (const Ref<AcidAreaPart>& part : parts) part->Activate(GetTargetValue(SkillUpgradeTarget::Percent, 100) / 100);
  SoundsManager::PlaySound("Skills_Acid");
  StartRoutine(SkillWorking());
}

Routine AcidAreaSkill::SkillWorking() {
  FitParticleLives(skillParticles, skillDuration);
  co_await Seconds(skillDuration);
  DeactivateSkill();
}

void AcidAreaSkill::DeactivateSkill() {
  if (!std::exchange(isActive, false)) return;
  EventManager::gameEnded.Remove(this, &AcidAreaSkill::GameEnded);
  for (const Ref<AcidAreaPart>& part : parts)
    if (part) part->Deactivate();
  StopRoutines();
  Destroy(object, 4);  // the mist fades meanwhile
}

}  // namespace Logic::Skills
