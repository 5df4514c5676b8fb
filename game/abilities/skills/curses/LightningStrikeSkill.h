#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/core/util/CancellationToken.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Skills {

// A storm cloud, out of which lightning kills every enemy stickman in view who has no cover. Bosses are spared.
class LightningStrikeSkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;                     // the cloud
  std::vector<Ref<ParticleSystem>> skillParticles;  // theirs live as long as the storm
  FIELDS(LightningStrikeSkill, SkillBase, skillEffect, skillParticles)

  void ActivateSkill() override;
  void DeactivateSkill() override;
  void EnemyCharactersHit();
  void LightingEffect(Ref<Character::CharacterPart> part, Character::CharacterBase& character);
  CancellationToken PlayLightingEffect(Ref<Character::CharacterPart> part);  // cancelled when the bolt is gone

 private:
  Routine SkillWorking();
  Routine StrikeSoon(Ref<Character::CharacterPart> part, Ref<Character::CharacterBase> character);
};

}  // namespace Logic::Skills
