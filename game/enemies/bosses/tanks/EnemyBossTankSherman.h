#pragma once
#include <map>

#include "game/combat/contacts/ICommonContactsDetectorObject.h"
#include "game/combat/pointers/ProjectilePointer.h"
#include "game/core/GameSide.h"
#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/modes/tank/traps/TankModeDamageByTarget.h"

class Collider;
class HingeJoint;
class ParticleSystem;
namespace Logic::Additional {
class ExplosiveExploder;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponMortar;
}

namespace Logic::Weapon {

// An armoured car that roams the right half of the view and lobs shells, each with a mark where it will land. It
// outlives its hull in its big front wheel, which rolls at the player.
class EnemyBossTankSherman : public GroundWeaponGeneric, public ICommonContactsDetectorObject {
 public:
  struct DefaultStateSettings {
    float moveSpeedScaler = 1;
    RECORD(moveSpeedScaler)
  };

  std::vector<Ref<Collider>> ignoreCollision;  // among each other
  float launchedWheelHp = 200, wheelSpeed = 10;
  Vector2 wheelLaunchImpulse{-10, 0};          // for each unit of its mass
  Ref<WeaponPart> wheel;                       // none of those that drive
  std::vector<Ref<WeaponPart>> wheelTriggers;  // it needs all of them to stay on
  Ref<Additional::ExplosiveExploder> ramTrigger;
  Ref<WeaponPart> fuelBarrel;
  Ref<ParticleSystem> fuelParticles;
  Ref<SceneObject> markerTemplate;  // with an IProjectileTargetPointer
  Ref<UniversalWeapon::UniversalWeaponMortar> mainWeapon;
  Ref<HingeJoint> mainCannonJoint;
  Ref<UniversalWeaponBase> mortar;
  std::vector<TankModeDamageByTarget> ramDamage;
  DefaultStateSettings defaultStateSettings;
  DestroyedUnitExplosion destroyEffect;
  FIELDS(EnemyBossTankSherman, GroundWeaponGeneric, ignoreCollision, launchedWheelHp, wheelSpeed, wheelLaunchImpulse,
         wheel, wheelTriggers, ramTrigger, fuelBarrel, fuelParticles, markerTemplate, mainWeapon, mainCannonJoint,
         mortar, ramDamage, defaultStateSettings, destroyEffect)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override { MoveToNextPosition(); }
  void OnArrivedToDestination() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType) override;
  bool IsWheelPartBrokenOrDisabled() const;

  Ref<SceneObject> sourceObject() const override;
  ::GameSide sourceSide() const override { return ::GameSide::AI; }

  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDestroyed() override { DisposePointers(); }

 private:
  void SetupSpecialParts();
  void Watch(WeaponPart& part, void (EnemyBossTankSherman::*onBroken)(Ref<WeaponPart>));
  void DisableCollisions();
  void Roam();
  void RotateMainCannonDown();
  void MoveToNextPosition();

  void PointProjectile(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile);
  void ClearProjectilePointer(Ref<Projectile::BaseProjectile> projectile);
  void DisposePointers() { projectilePointers.clear(); }

  void OnFuelBarrelBroken(Ref<WeaponPart> barrel);
  void OnCriticalPartBroken(Ref<WeaponPart>);
  void DestroyTriggerPartsOrWeapon();
  void OnWheelTriggerPartBroken(Ref<WeaponPart>);
  void OnWheelPartBroken(Ref<WeaponPart>);

  bool anyCriticalPartBroken = false;
  float mountedWheelHp = 0;
  std::map<int, std::unique_ptr<ProjectilePointer>> projectilePointers;  // by the id of the shell
};

}  // namespace Logic::Weapon
