#pragma once
#include "game/abilities/skills/waves/WaveSkill.h"

namespace Logic::Skills {

// A wave that freezes all of the enemy's that is not in a bubble.
class FrozenWaveSkill : public WaveSkill {
  FIELDS(FrozenWaveSkill, WaveSkill)

 public:
  // Its frost has no burst of ice whose mask it could show in.
  static void DisableMaskInteractionForFrozenParts(SceneObject& frozen);

 protected:
  void OnDetectWeaponPart(ContactSource, WeaponPart& part, float) override;
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
  void OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) override;
  void OnDetectDestroyedProjectilePart(ContactSource, Projectile::ProjectileDebrisParticle& debris, float) override;
  void OnDetectExplosive(ContactSource, Additional::Explosive& explosive, float) override;

 private:
  void Freeze(WeaponPart& part) const;
};

}  // namespace Logic::Skills
