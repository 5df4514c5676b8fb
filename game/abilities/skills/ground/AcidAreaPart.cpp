/*
 * Turns particle hits into acid damage while the emitter is active. Activate sets the factor, and
 * OnParticleHit sorts what was hit by its tag into unit parts, obstacle parts and limbs.
 */
#include "game/abilities/skills/ground/AcidAreaPart.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/obstacles/ObstaclePart.h"

void AcidAreaPart::Activate(float multiplier) {
  partActive = true;
  damageMultiplier = multiplier;
}

void AcidAreaPart::OnParticleHit(SceneObject& other) {
  if (!partActive) return;
  constexpr float seconds = GameConsts::acidSkillDurationTime;
  // The multiplier changes the damage but not the time: 1.5 passes on half as much again for the
  // same seconds.
  float partDamage = GameConsts::acidSkillWeaponDamage * damageMultiplier;
  if (other.HasTag(Tags::CatapultPart)) {
    auto part = other.Get<WeaponPart>();
    // A part that belongs to no unit is still eaten, as there is no boss to spare.
    if (!part || (part->WeaponBase() && part->WeaponBase()->CheckAbilities(WeaponSpecialAbilities::IsBoss))) return;
    part->SetUnderAcid(seconds, partDamage);
  } else if (other.HasTag(Tags::ObstaclePart)) {
    if (auto part = other.Get<Logic::Additional::Obstacle::ObstaclePart>()) part->SetUnderAcid(seconds, partDamage);
  } else if (other.HasTag(Tags::CharacterPart)) {
    auto limb = other.Get<Logic::Character::CharacterPart>();
    if (!limb || !limb->CharacterController() || limb->IsBossCharacter()) return;
    // The tower's own stickmen share their layer with the enemy's.
    if (limb->GetCharacterSide() == GameSide::Player1) return;
    limb->SetCharacterUnderAcid(seconds, GameConsts::acidSkillCharacterDamage * damageMultiplier);
  }
}
