/*
 * Declares the stone rain skill, whose settings choose the projectile, the pauses and the damage
 * overrides. InitializeSkill must run before ActivateSkill, because the routine started there
 * drops its stones through the projectile control that initialization stores.
 */
#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/tank/SkillProjectiles.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Skills::TankMode {

// Stones fall from above the view, anywhere.
class TankModeStoneRainSkill : public SkillBase {
 public:
  ProjectileType targetProjectile = ProjectileType::TankStone;
  RangedFloat spawnTime;  // the pause after each
  DamageOverrides overrideData;
  FIELDS(TankModeStoneRainSkill, SkillBase, targetProjectile, spawnTime, overrideData)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  static void OverrideProjectileDamage(Projectile::BaseProjectile& projectile, float damage);

 private:
  Routine SkillWorking();
  void DropStone(float damage);

  // Set in InitializeSkill; DropStone dereferences it without a test.
  Ref<Global::LevelProjectileControll> projectileControll;
};

}  // namespace Logic::Skills::TankMode
