#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/contacts/IWave.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/core/GameSide.h"
#include "game/core/sound/SoundName.h"
#include "runtime/time/Curve.h"

class CircleCollider;
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

ENUM(WaveType, Frozen = 0, Fire = 1, Demolition = 2)

namespace Logic::Skills {

// A circle that grows over the field from the left edge of the view. It hurts the less the farther it has come, and
// throws the enemies' shots back. A kind says what else it does to what it reaches.
class WaveSkill : public SkillBase, public IDamageSource, public IWave {
 public:
  static constexpr int maxColliderRadius = 90;

  WaveType waveType = WaveType::Frozen;
  Curve growthCurve = Curve::Line(0, 1);
  float triggerIncreaseTime = 1.5f;
  float duration = 5;      // of its frost or fire
  float damage = 50;       // at distance 0
  float fixedDamage = 50;  // of its fire, in a second
  float projectileVelocity = 100;
  SoundName activateSound = "EnemyWizard_VortexAttack";
  GameSide activateSide = GameSide::Player1;
  FIELDS(WaveSkill, SkillBase, waveType, growthCurve, triggerIncreaseTime, duration, damage, fixedDamage,
         projectileVelocity, activateSound, activateSide)

  float BossDamageScaler = 1;

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  // Whoever wants it elsewhere moves it right after this.
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  WaveSkill& Skill() override { return *this; }
  float GetWaveDamage(const Transform& target) const;

 protected:
  void GiveDamageToWeaponPart(WeaponPart& part);
  void GiveDamageToCharacter(Ref<Character::CharacterBase> character);
  void PushAwayProjectile(Ref<Projectile::BaseProjectile> projectile, bool isTakeDamage);
  void FreezeProjectileInZone(Projectile::BaseProjectile& proj);

  static bool IsOnScreen(const Transform& target);
  // The stickman to whom it belongs, if that is an enemy in view.
  static Ref<Character::CharacterBase> EnemyOnScreen(const Character::CharacterPart& part);
  // The part itself; for a unit that now flies and now drives, those of its present form.
  static std::vector<Ref<WeaponPart>> PartsMeantBy(WeaponPart& part);
  static bool IsWalkingBomb(const Projectile::BaseProjectile& projectile);

  float leftFieldPoint = 0, fieldSize = 0;
  float damageMultiplier = 1;
  Ref<CircleCollider> triggerCollider2D;

 private:
  void Grow(float radius);
  Routine SkillWorking();
  float PercentOfField(const Transform& target) const;
  float DamageAt(float percent, Ref<Weapon::WeaponGeneric> unit) const;
};

}  // namespace Logic::Skills
