#pragma once
#include "game/abilities/skills/waves/WaveSkill.h"

namespace Logic::Skills {

// A wave that sets units and crews on fire, and sets off the shots that can explode.
class FireWaveSkill : public WaveSkill {
  FIELDS(FireWaveSkill, WaveSkill)

 protected:
  void OnDetectWeaponPart(ContactSource, WeaponPart& part, float) override;
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
  void OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) override;
};

}  // namespace Logic::Skills
