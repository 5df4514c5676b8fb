#pragma once
#include "game/abilities/shields/ShieldPasses.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/SceneObject.h"

ENUM_AHEAD(ProjectileType)
class ParticleEmitControl;
class ParticleSystem;

namespace Logic::Skills {

// A wall of force around the tower that removes shots and debris, and smashes whoever runs into it. The tower counts as
// shielded while it stands below the tower's shield position. Only its layer spares the player's own parts and crew.
class TowerShieldSkill : public SkillBase, public IDamageSource {
 public:
  SoundName activateSkillSound{"Skills_Shield"};
  SoundName shieldHitSound{"DestroyerShieldHit"};
  Vector3 activeScale{2, 3, 0};
  Vector3 inactiveScale;
  std::vector<ProjectileType> canPenetrateProjectile;
  Ref<ParticleSystem> effectDestroyByEmp;
  FIELDS(TowerShieldSkill, SkillBase, activateSkillSound, shieldHitSound, activeScale, inactiveScale,
         canPenetrateProjectile, effectDestroyByEmp)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override;
  void ShieldReact();
  virtual void OnEMPWaveReact();

 protected:
  virtual bool CanBePenetrated() const { return true; }
  virtual void SetupPosition();
  virtual void DebrisReact(SceneObject& debris);
  void Raise();  // all of its start but the sound

  void OnDetectProjectile(ContactSource source, Projectile::BaseProjectile& projectile, float distance) override;
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part, float distance) override;
  void OnDetectDestroyedWeaponPart(ContactSource source, WeaponDebrisParticle& debris, float distance) override;
  void OnDetectDestroyedProjectilePart(ContactSource source, Projectile::ProjectileDebrisParticle& debris,
                                       float distance) override;

 private:
  bool LetsThrough(Projectile::BaseProjectile& projectile);
  Routine Switch();
  Routine EndOfWork();

  Ref<ParticleEmitControl> emitControlDestroyByEmp;
  Vector3 targetScale;
  bool switchingOn = false;
  Shield::ShieldPasses passes;
  RoutineHandle switching, pulse;
};

}  // namespace Logic::Skills
