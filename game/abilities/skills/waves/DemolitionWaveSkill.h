#pragma once
#include "game/abilities/skills/waves/WaveSkill.h"

namespace Logic::Skills {

// A wave that only hits, and sets off the shots that can explode. Shields and armour start it.
class DemolitionWaveSkill : public WaveSkill {
  FIELDS(DemolitionWaveSkill, WaveSkill)

 protected:
  void OnDetectWeaponPart(ContactSource, WeaponPart& part, float) override;
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
  void OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) override;
};

}  // namespace Logic::Skills
