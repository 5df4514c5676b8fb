#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "runtime/time/Tween.h"

class Animator;
class Bowstring;
class CollisionDetect;
class HingeJoint;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A giant ballista that fires a harpoon into the tower, winches itself there, and blows up. Its archer, the module
// "Bow", shows himself only to shoot.
class EnemyBossBigBallist : public GroundWeaponGeneric {
 public:
  Ref<WeaponPart> arrow;  // the harpoon, on a fixed joint
  Ref<Bowstring> bowstring;
  Ref<HingeJoint> archerCover;
  Ref<SceneObject> chainSpawnPos;
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Animator> chainAnim;  // from an empty coil to a full one
  Ref<SceneObject> coil;    // a part on a hinge
  FIELDS(EnemyBossBigBallist, GroundWeaponGeneric, arrow, bowstring, archerCover, chainSpawnPos, explosive,
         collisionDetectors, chainAnim, coil)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override {}
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                     ProjectileType) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>, ProjectileType) override;

  void OnDisabled() override;
  void OnFrame() override;

 private:
  void PaceWheels() const;
  void FireHarpoon();
  void OnHarpoonArrived();
  void PlayDragSound() const;
  void StopDragSound() const;
  void ChainRollAnim();
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
  void DropChain();

  Ref<SceneObject> chainObject;
  Tween delayTween, moveTween;
};

}  // namespace Logic::Weapon
