#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/tank/SkillProjectiles.h"
#include "game/core/values/RangedFloat.h"

class Animator;
class Camera;

namespace Logic::Skills::TankMode {

// A plane crosses the top of the view, and drops bombs from its hatch.
class TankModeBombardmentSkill : public SkillBase {
 public:
  struct PlaneSettings {
    Ref<Transform> plane, planeHatch, projectilePosition;
    Ref<Animator> animator;
    RECORD(plane, planeHatch, projectilePosition, animator)
  };
  struct ProjectileSettings {
    ProjectileType targetProjectile = ProjectileType::BombForPlane;
    RangedFloat bombDropDelay;
    DamageOverrides overrideData;  // damage and radius, for upgrades that name none
    RECORD(targetProjectile, bombDropDelay, overrideData)
  };
  struct FlySettings {
    float flyDistance = 100;                                              // straight on, before it climbs away
    float delayBombardingPercentage = 20, stopBombardingPercentage = 25;  // of the flight, at its two ends
    RECORD(flyDistance, delayBombardingPercentage, stopBombardingPercentage)
  };

  PlaneSettings planeSettings;
  ProjectileSettings projectileSettings;
  FlySettings flySettings;
  FIELDS(TankModeBombardmentSkill, SkillBase, planeSettings, projectileSettings, flySettings)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  static void OverrideProjectileDamage(Projectile::BaseProjectile& projectile, float damage, float splash);
  std::vector<Vector3> GetPath() const;
  void StartPlaneFlying();

 private:
  Routine SkillWorking();
  void DropBomb(float damage, float splash);

  Ref<Camera> mainCamera;
  Ref<Global::LevelProjectileControll> projectileControl;
};

}  // namespace Logic::Skills::TankMode
