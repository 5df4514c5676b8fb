#pragma once
#include "game/abilities/skills/SkillBase.h"

class AcidAreaPart;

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

}  // namespace Logic::Skills
