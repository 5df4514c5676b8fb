/*
 * Flies a plane over the view and drops pooled bombs from it during the middle part of the flight.
 * InitializeSkill must come first, as it fills the pool and finds the camera that the path is
 * reckoned from. ActivateSkill then starts one routine, which settles damage and radius once for
 * all bombs, moves the plane, works the hatch, drops the bombs and removes the skill.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/tank/SkillProjectiles.h"
#include "game/core/Tags.h"
#include "game/core/values/RangedFloat.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"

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

void TankModeBombardmentSkill::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  // The manager is used at once and must not be null. DropBomb later draws from the pool prepared
  // here, so both must name the same projectile type.
  projectileControl = manager->GetProjectileControl();
  projectileControl->PrepareSkillPool({projectileSettings.targetProjectile});
  mainCamera = Camera::Main();
}

void TankModeBombardmentSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  // Set before the routine starts, because the flight, the lead-in and the tail are all measured
  // by skillDuration.
  skillDuration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  StartRoutine(SkillWorking());
}

Routine TankModeBombardmentSkill::SkillWorking() {
  planeSettings.animator->Play("");
  const DamageOverrides& defaults = projectileSettings.overrideData;
  float damage =
      GetTargetValue(SkillUpgradeTarget::Damage, OverriddenValue(defaults, DamageField::HitDamageMultiplierRuntime, 1));
  // The upgrade's radius comes first, then the one in overrideData, and 8 if neither gives one.
  float splash = GetTargetValue("Radius", OverriddenValue(defaults, DamageField::SplashRadiusRuntime, 8));
  StartPlaneFlying();

  // A flight of 10 seconds with the default shares has a delay of 2 and a stopTime of 2.5, so
  // bombs fall for about 5.5 seconds.
  float delay = flySettings.delayBombardingPercentage * skillDuration / 100;
  float stopTime = flySettings.stopBombardingPercentage * skillDuration / 100;
  co_await Seconds(0.8f * delay);
  // The hatch turns during the last fifth of the delay and is open when the first bomb falls: with
  // a delay of 2, it waits 1.6 and turns for 0.4.
  RotateTo(planeSettings.planeHatch, 100.0f, 0.2f * delay);
  co_await Seconds(0.2f * delay);
  for (float bombing = 0; bombing < skillDuration - delay - stopTime;) {
    DropBomb(damage, splash);
    // Drawn anew for each bomb, so the gaps vary. The same value is counted and waited for, or the
    // bombing would drift from its share of the flight.
    float pause = projectileSettings.bombDropDelay.Random();
    bombing += Time::frame + pause;
    co_await Seconds(pause);
  }
  // The plane is still on its way when the bombing stops; this waits out the rest of its flight
  // and half a second more.
  co_await Seconds(stopTime + 0.5f);
  DeactivateSkill();
}

std::vector<Vector3> TankModeBombardmentSkill::GetPath() const {
  Vector3 start = mainCamera->ViewportToWorld({0.2f, 0.9f});
  // Over a tablet's short field it flies slower, or its bombs would fall beyond the nearest cart.
  constexpr float phone = 16.0f / 9;
  // A 4:3 view has three quarters of the phone's aspect, so a flyDistance of 100 becomes 75. Wider
  // views are held at 1 and do not lengthen the flight. The duration stays the same, and so the
  // shorter path makes the plane slower.
  float distance = flySettings.flyDistance * std::min(mainCamera->Aspect() / phone, 1.0f);
  // With a distance of 75, the points lie at 0, 75 and 105 along the view, the last one 30 higher,
  // which makes the plane climb at the end.
  return {start, start + Vector3{distance, 0, 0}, start + Vector3{distance + 30, 30, 0}};
}

void TankModeBombardmentSkill::StartPlaneFlying() {
  // Starts beyond the upper corner of the view, so the plane comes in from outside and sinks to
  // the path's first point at 0.2 and 0.9.
  planeSettings.plane->SetPosition(mainCamera->ViewportToWorld({-0.2f, 1.1f}));
  MoveAlong(planeSettings.plane, PathShape::Smooth, GetPath(), skillDuration).Ease(Ease::Linear).FaceAlong();
}

void TankModeBombardmentSkill::DropBomb(float damage, float splash) {
  auto bomb = ParkSkillProjectile(*projectileControl, projectileSettings.targetProjectile,
                                  planeSettings.projectilePosition->Position());
  // The pool may have none to give; that bomb is left out, and the routine goes on with its next
  // pause.
  if (!bomb) return;
  bomb->Tags().Add(Tags::BombardmentSkill);
  // Tag and damage are set while the bomb is still only parked, so they are in place before it is
  // shown and falls.
  OverrideProjectileDamage(*bomb, damage, splash);
  ShowUncounted(*bomb);
  bomb->DropBomb({300, -375}, 0.1f, -10);
}

void TankModeBombardmentSkill::OverrideProjectileDamage(Projectile::BaseProjectile& projectile, float damage,
                                                        float splash) {
  OverrideValue(projectile, DamageField::SplashDamageMultiplierRuntime, damage);
  OverrideValue(projectile, DamageField::SplashRadiusRuntime, splash);
}

}  // namespace Logic::Skills::TankMode
