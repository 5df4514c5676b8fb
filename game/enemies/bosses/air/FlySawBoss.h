#pragma once
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"

class CollisionDetect;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A rotor craft that flings each saw that is shot off it. Disarmed, it flings the rest and dives at the player.
// A FlyInRect stands beside it.
class FlySawBoss : public FlyWeaponGeneric, public IBossWithEntrance {
 public:
  static constexpr const char* flySoundName = "EnemyBossHelicopter_Fly";

  Ref<Additional::Explosive> Explosion;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  SoundName sawIdleSoundName{"Saw_Idle"};
  float sawSoundVolume = 1;
  FIELDS(FlySawBoss, FlyWeaponGeneric, Explosion, collisionDetectors, sawIdleSoundName, sawSoundVolume)

  BossEntrance Entrance() const override { return BossEntrance::Air; }
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void DestinationAchieved() override;
  void WeaponDestroyed() override;

  // What brings down an ordinary flier
  void OnMovingPartFrozen() override {}
  void OnMovingPartUnFrozen() override {}
  void CollisionWithGround() override {}
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) override {}
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  void FrozenAllPart() override {}
  void WeaponHit(float /*hitForce*/) override {}

  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override { StopSounds(); }

 private:
  void CheckIsOut();
  void StartRam();
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
  void StopSounds() const;

  bool isOut = false, bossIsStartRam = false;
  Rect roamingRect;  // kept during the ram
};

}  // namespace Logic::Weapon
