#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Skills {

// Opens a portal over one enemy stickman after another. Those that are open finish by themselves.
class AnubisRetributionSkill : public SkillBase {
 public:
  EffectManager::EffectsType prtalEffect = EffectManager::EffectsType::AnubisPortal;
  RangedFloat portalsSpawnRate{0.3f, 0.7f};  // seconds from one attempt to the next
  FIELDS(AnubisRetributionSkill, SkillBase, prtalEffect, portalsSpawnRate)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }
  void KillCharacter(Character::CharacterBase& character);

 private:
  Routine SearchVictims();
};

}  // namespace Logic::Skills
