#pragma once
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/combat/projectile/ProjectileSettings.h"
#include "game/enemies/modules/IWeaponSupportManualTarget.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "runtime/time/Tween.h"

class Body;

namespace Logic::Weapon::UniversalWeapon {

// A module that shoots projectiles: in its kind's own way, or on the arc that ends at a given place.
class UniversalWeaponWithProjectile : public UniversalWeaponBase,
                                      public IHasDamageMultipliers,
                                      public IWeaponSupportManualTarget {
 public:
  using ProjectileRef = Ref<Projectile::BaseProjectile>;
  using Initializer = std::function<void(ProjectileRef)>;  // runs just before the projectile leaves

  // What a shot at a place is going to fire. Until it does, the velocity may be changed.
  struct SequenceTarget {
    ProjectileRef Projectile;
    Vector2 ShootVelocity;
  };
  // Such a shot on its way; empty when there was nothing to fire.
  struct ShotTween : Tween {
    std::shared_ptr<SequenceTarget> target;
  };

  ProjectileSettings projectileSettings;
  Ref<Transform> projectileSpawnPosition;  // where the next projectile lies until the shot
  bool adaptTrajectoryToManualTarget = false;
  float wantedProjectileSpeed = 0;
  float fallbackFlyDuration = 3;  // for a target that is out of reach at that speed
  FIELDS(UniversalWeaponWithProjectile, UniversalWeaponBase, projectileSettings, projectileSpawnPosition,
         hasManualTarget, manualTargetPosition, adaptTrajectoryToManualTarget, wantedProjectileSpeed,
         fallbackFlyDuration)

  Event<ProjectileRef> InitProjectileInManualShot, ManualShot;  // before and after a shot at a place
  ProjectileRef loadedProjectile;

  virtual void LoadProjectileToWeapon();  // there may be none: then nothing is loaded
  virtual void OverrideProjectileData(Projectile::BaseProjectile& projectile);
  virtual void WeaponShoot() {}
  virtual void ShootDefaultOrToManualTarget();
  virtual void ManualWeaponShoot() { WeaponShoot(); }  // after each shot at a place
  ShotTween Shoot(Vector2 targetPosition, float shootVelocityMagnitude, float fallbackProjectileFlyDuration,
                  Initializer initializer);
  ShotTween Shoot(Vector2 targetPosition, float projectileFlyDuration, Initializer initializer);

  // Whether this body would come near the player's weapon; a step is a fraction of a physics step.
  static bool IsTrajectoryPointInPlayerZone(const Body& body, Vector2 pos, Vector2 velocity, int steps);
  // The impulse with which a loaded shot comes down there; without end where none in this direction flies over it.
  static float ImpulseDownTo(Vector2 target, const Projectile::BaseProjectile& shot, Vector2 direction);

  void Reset() override;
  void StartWeaponShooting(bool isFastShoot) override;
  void StartWeaponRecharge(bool) override {}
  void FreeLoadedWeapon() override {}

  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }
  const std::string& WeaponName() const override { return UniversalWeaponBase::WeaponName(); }
  bool HasManualTarget() const override { return hasManualTarget; }
  void SetHasManualTarget(bool has) override { hasManualTarget = has; }
  Vector2 ManualTargetPosition() const { return manualTargetPosition; }
  void SetManualTargetPosition(Vector2 position) override { manualTargetPosition = position; }
  Event<>& WeaponPrepareShootingEvent() override { return preparesShooting; }

 protected:
  ShotTween ShootProjectile(Vector2 velocity, Initializer initializer);
  bool ShootsAtManualTarget() const { return hasManualTarget && adaptTrajectoryToManualTarget; }
  ProjectileRef ParkOwnProjectile(Ref<Transform> holder);  // from its unit's pool, which may give none
  ProjectileRef PeekProjectile() const;                    // the one that it would get next
  // Lets the loaded one fall, as nobody's. Gives it, if there was one.
  ProjectileRef DropLoadedProjectile();
  // A pool hands its projectiles round: one that has waited long on a launcher may be another weapon's by now.
  bool IsLoadedProjectileTakenAway() const;
  static Vector2 GravityOn(const Projectile::BaseProjectile& projectile);

  bool isFirstShoot = false;
  bool hasManualTarget = false;
  Vector2 manualTargetPosition;

 private:
  std::optional<Vector2> PrepareManualShot();  // gives the pull on the projectile
  void FinishManualShot(const SequenceTarget& shot, const Initializer& initializer);

  ExtraValuesCollection damageMultipliers;
  Event<> preparesShooting;
  int loadedUse = 0;
};

}  // namespace Logic::Weapon::UniversalWeapon
