#pragma once
#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/modes/tank/traps/TankModeDamageByTarget.h"

class TankModePlayerObserver;

namespace Logic::Weapon {
namespace UniversalWeapon {
class UniversalWeaponRam;
}

// A boss that drives, pauses and drives again, and strikes with its ram whenever the player's tank is before it.
class EnemyBossTank3 : public GroundWeaponGeneric {
 public:
  Ref<TankModePlayerObserver> playerObserver;
  float maxMovingDistanceMultiplier = 0.625f;  // the share of the view, from its right edge, in which it drives
  float movingOffsetFromRightSide = -10;
  RangedFloat pauseRange{1, 3};
  std::vector<TankModeDamageByTarget> ramDamage;
  DestroyedUnitExplosion destroyEffect;
  FIELDS(EnemyBossTank3, GroundWeaponGeneric, playerObserver, maxMovingDistanceMultiplier, movingOffsetFromRightSide,
         pauseRange, ramDamage, destroyEffect)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnArrivedToDestination() override;
  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override { StartMovingToRandomPoint(); }
  void OnFrame() override;

 private:
  void StartMovingToRandomPoint();
  float DrawDestination() const;
  Routine PauseAndDriveOn();

  Ref<UniversalWeapon::UniversalWeaponRam> ramWeapon;
};

}  // namespace Logic::Weapon
