#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class ParticleSystem;
namespace Logic::Shield {
class EnemyUniversalShield;
}

namespace Logic::Weapon {

// A castle on wheels under a dome. One of its cannons swings on a chain, and when a storey is shot away, timber and a
// lodger come down from the sky.
class BossCastle : public GroundWeaponGeneric, public Shield::IShieldedEnemyWeapon {
 public:
  float fallStickmanTorque = 1000;
  float fallStickmanLeftAngleMin = 100, fallStickmanLeftAngleMax = 700;  // forces, to the left
  Ref<ParticleSystem> fallWoodParts;                                     // above the view
  Ref<Character::CharacterBase> characterOnCannonWithChain;
  std::vector<Ref<WeaponPart>> cannonWithChain;  // what recoils when the module "CannonOnChain" fires
  FIELDS(BossCastle, GroundWeaponGeneric, fallStickmanTorque, fallStickmanLeftAngleMin, fallStickmanLeftAngleMax,
         fallWoodParts, characterOnCannonWithChain, cannonWithChain)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& weaponBase, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType projectileType) override;
  void OnProjectileShooted(UniversalWeaponBase& weaponBase, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType projectileType) override;

  int ChargesLeft() const override;
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  void ShieldDefenceHitted(bool maxHit) override;
  bool IsBaseWeaponDestroyed() const override { return IsDestroyed(); }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return GroundWeaponGeneric::GetWeaponGeneric(); }

 protected:
  void OnEnemyFirstShow() override;

 private:
  Routine PlayCharacterAnimShoot();
  bool MayWoodFall() const;
  void DropStickman();

  Ref<Shield::EnemyUniversalShield> enemyShield;
};

}  // namespace Logic::Weapon
