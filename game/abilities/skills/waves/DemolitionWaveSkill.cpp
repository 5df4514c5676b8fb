/*
 * Decides what a demolition wave does to weapon parts, projectiles and characters. The base class
 * grows the circle and works out damage by distance, while the handlers here filter the targets
 * and pass them on.
 */
#include "game/abilities/skills/waves/WaveSkill.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Skills {

// A wave that only hits, and sets off the shots that can explode. Shields and armour start it.
class DemolitionWaveSkill : public WaveSkill {
  FIELDS(DemolitionWaveSkill, WaveSkill)

 protected:
  void OnDetectWeaponPart(ContactSource, WeaponPart& part, float) override;
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
  void OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) override;
};

void DemolitionWaveSkill::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  // The side is tested here because neither IsOnScreen nor GiveDamageToWeaponPart looks at it.
  if (IsOnScreen(part.transform) && part.GetWeaponSide() != GameSide::Player1) GiveDamageToWeaponPart(part);
}

void DemolitionWaveSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  // With true, an enemy shot that can detonate does so instead of being thrown back.
  PushAwayProjectile(projectile, true);
}

void DemolitionWaveSkill::OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) {
  GiveDamageToCharacter(EnemyOnScreen(part));
}

}  // namespace Logic::Skills
