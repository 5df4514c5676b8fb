#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/core/sound/PlaySoundSettings.h"

class ContactReactionArea;

namespace Logic::Skills {

// Lays an area of status effects into the field for a while, such as a pool of acid.
class SkillContactReactions : public SkillBase {
 public:
  Vector2 spawnPositionShift;  // from the tower's foot; or a point of the view, from 0 to 1
  bool useViewportPosition = false;
  Ref<ParticleSystem> particles;
  PlaySoundSettings sfx;
  float sfxFadeDuration = 1;
  FIELDS(SkillContactReactions, SkillBase, spawnPositionShift, useViewportPosition, particles, sfx, sfxFadeDuration)

  Ref<ContactReactionArea> ReactionsArea() const;

  void ActivateSkill() override;
  void DeactivateSkill() override;

 private:
  Vector3 SpawnPosition() const;
};

}  // namespace Logic::Skills
