/*
 * Declares a rising spawner unit whose state spans one burial: a flag for being underground, the
 * handle of the rise and the spawners it listens to.
 */
#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/paths/IFollowTweenPathBase.h"

class ParticleSystem;
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSpawnUnit;
}

namespace Logic::Weapon {

// A tomb that rises out of the ground, somewhere on the right, and lets skeletons out.
class EnemyGroundSkeletonArmy : public GroundWeaponGeneric,
                                public Additional::IFollowTweenPathBase,
                                public IAnubisRetributionProtection {
 public:
  // Cut to a whole number before the draw, so 7.8 counts as 7.
  float xMinOffsetFromRightSide = 7;
  // World units per second; the length of the rise is divided by it, so it must be above zero.
  float diggingSpeed = 10;
  std::vector<Ref<ParticleSystem>> groundParticles;
  FIELDS(EnemyGroundSkeletonArmy, GroundWeaponGeneric, xMinOffsetFromRightSide, diggingSpeed, groundParticles)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnBubbleStateChanged(bool state) override;
  void SetCatapultUpgrade(int level) override;
  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override {}
  // Holds from SpawnWeapon until the rise has ended, not just while the tomb is out of sight.
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isUnderground; }

 private:
  using Spawner = UniversalWeapon::UniversalWeaponSpawnUnit;

  std::vector<Ref<Spawner>> FindSpawners() const;
  void Rise();
  void OnUnitSpawned(Spawner& spawner, WeaponGeneric& unit);

  bool isUnderground = false;
  // Kept from the last spawn so that WeaponDestroyed can unsubscribe from the same ones.
  std::vector<Ref<Spawner>> spawners;
  Tween rise;  // the wait before it too
};

}  // namespace Logic::Weapon
