#pragma once
#include "game/core/values/RangedFloat.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "game/modes/tank/subweapons/AutomaticWeapon.h"

namespace AutomaticWeapons {

class AnyVisibleEnemySelector;
class SpreadRadiusRange;

// What the three kinds share: a barrel on a hinge, and the pieces of which they put their cycles together.
class HingedGun : public AutomaticWeapon {
 public:
  Logic::Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  Ref<Transform> projectilePosition;
  RangedFloat projectileShootMagnitude{60, 65};
  int accuracy = 100;
  FIELDS(HingedGun, AutomaticWeapon, projectileSettings, projectilePosition, projectileShootMagnitude, accuracy)

 protected:
  using Selector = std::shared_ptr<AnyVisibleEnemySelector>;
  using Scatter = std::shared_ptr<SpreadRadiusRange>;

  // The states of one shot, each knowing those that it reads.
  struct ShotStates {
    std::shared_ptr<IState> loader, calculator, aimer, shooter;
  };

  void InitializeLauncher() override;
  void AttachLauncherToParent() override;

  // The cycle of a gun that shoots straight: a shot at one target for each of the turns, then a rest.
  void CycleThroughSalvo(const std::vector<float>& turnSeconds, RangedFloat rechargeRange);

  Scatter MakeScatter() const;
  ShotStates MakeShot(const Selector& selector, const Scatter& scatter, float turnSeconds) const;
  // Plays the state, and meanwhile turns the barrel back to rest.
  std::shared_ptr<IState> RestingDuring(const std::shared_ptr<IState>& state, float turnSeconds) const;
};

}  // namespace AutomaticWeapons
