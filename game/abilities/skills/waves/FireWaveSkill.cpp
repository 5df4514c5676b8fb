#include "game/abilities/skills/waves/FireWaveSkill.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Skills {

void FireWaveSkill::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  if (!IsOnScreen(part.transform)) return;
  for (const Ref<WeaponPart>& meant : PartsMeantBy(part)) meant->SetOnFire(duration, fixedDamage * damageMultiplier);
  GiveDamageToWeaponPart(part);
}

void FireWaveSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  projectile.ProjectileWaveSkillReaction(*this);
  PushAwayProjectile(projectile, true);
}

void FireWaveSkill::OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) {
  Ref<Character::CharacterBase> stickman = EnemyOnScreen(part);
  if (!stickman) return;
  if (!stickman->IsFrozen()) stickman->SetOnFire(duration, fixedDamage * damageMultiplier, part);
  GiveDamageToCharacter(stickman);
}

}  // namespace Logic::Skills
