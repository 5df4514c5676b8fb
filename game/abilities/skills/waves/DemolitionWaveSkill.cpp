#include "game/abilities/skills/waves/DemolitionWaveSkill.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Skills {

void DemolitionWaveSkill::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  if (IsOnScreen(part.transform) && part.GetWeaponSide() != GameSide::Player1) GiveDamageToWeaponPart(part);
}

void DemolitionWaveSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  PushAwayProjectile(projectile, true);
}

void DemolitionWaveSkill::OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) {
  GiveDamageToCharacter(EnemyOnScreen(part));
}

}  // namespace Logic::Skills
