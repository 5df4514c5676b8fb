#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/ground/AcidAreaPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills {

// Lays a mist of acid along the road, until its time is up or the game ends.
class AcidAreaSkill : public SkillBase {
 public:
  std::vector<Ref<AcidAreaPart>> parts;
  std::vector<Ref<ParticleSystem>> skillParticles;  // theirs live as long as the skill
  FIELDS(AcidAreaSkill, SkillBase, parts, skillParticles)

  void ActivateSkill() override;
  void DeactivateSkill() override;
  void GameEnded(bool /*isWin*/) { DeactivateSkill(); }

 private:
  Routine SkillWorking();
};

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
