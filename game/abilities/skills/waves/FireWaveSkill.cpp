/*
 * Adds burning to the wave's damage for weapon parts and characters, and lets shots react to the
 * fire before they are detonated or thrown back. The burning uses the base class's duration and
 * fixed damage, scaled by the upgrade but not by distance.
 */
#include "game/abilities/skills/waves/WaveSkill.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Skills {

// A wave that sets units and crews on fire, and sets off the shots that can explode.
class FireWaveSkill : public WaveSkill {
  FIELDS(FireWaveSkill, WaveSkill)

 protected:
  void OnDetectWeaponPart(ContactSource, WeaponPart& part, float) override;
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
  void OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) override;
};

void FireWaveSkill::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  if (!IsOnScreen(part.transform)) return;
  // A unit with several forms burns on the parts of its present form, while the hit below goes to
  // the part that was touched.
  for (const Ref<WeaponPart>& meant : PartsMeantBy(part)) meant->SetOnFire(duration, fixedDamage * damageMultiplier);
  GiveDamageToWeaponPart(part);
}

void FireWaveSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  // The shot's own reaction comes first, because the push may detonate it.
  projectile.ProjectileWaveSkillReaction(*this);
  PushAwayProjectile(projectile, true);
}

void FireWaveSkill::OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) {
  Ref<Character::CharacterBase> stickman = EnemyOnScreen(part);
  if (!stickman) return;
  // A frozen stickman does not catch fire but is still handed on for the hit.
  if (!stickman->IsFrozen()) stickman->SetOnFire(duration, fixedDamage * damageMultiplier, part);
  GiveDamageToCharacter(stickman);
}

}  // namespace Logic::Skills
