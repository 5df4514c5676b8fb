#pragma once
#include "game/combat/part/IGroupPartController.h"
#include "game/enemies/bosses/ArmourPlates.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "runtime/time/Tween.h"

class Body;
class CollisionDetect;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// An airship in an armoured envelope, which is its one group part. Its first part is the balloon inside, which floats
// away in the end. Disarmed, it dives at the player.
class EnemyBossHindenburg : public FlyWeaponGeneric, public IGroupPartController, public IBossWithEntrance {
 public:
  std::vector<Ref<WeaponPart>> armourParts;
  std::vector<Ref<WeaponPart>> underArmourParts;  // out of reach while the envelope holds
  std::vector<Ref<WeaponPart>> engineParts;       // frost on one of them halts it
  int ramDuration = 4;
  Ref<Additional::Explosive> bossExplosive;
  Vector2 explodingBalloonForce{45, 40};
  float explodingBalloonForceAngle = 100;
  FIELDS(EnemyBossHindenburg, FlyWeaponGeneric, armourParts, underArmourParts, engineParts, ramDuration, bossExplosive,
         explodingBalloonForce, explodingBalloonForceAngle)

  BossEntrance Entrance() const override { return BossEntrance::Air; }
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;

  // Told by its envelope
  void OnPartHit(WeaponPart& part, float hitForce) override;
  void OnPartDestroyed(WeaponPart&) override {}
  void OnPartFrozen(WeaponPart& part, float duration) override;

  void OnFrame() override;
  void OnDestroyed() override;

 private:
  void SetCovered(bool isCovered);
  bool IsEngineFrozen() const;
  void StartRam();
  void CheckTowerRam();
  void DetonateExplosiveItself(bool towerTouched);
  Ref<Body> LooseBalloon() const;
  void ReleaseBalloon();

  ArmourPlates plates;
  Tween ramMovingTween;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
};

}  // namespace Logic::Weapon
