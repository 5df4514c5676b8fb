/*
 * Declares the part of a damage booster that follows the player's weapon and changes its shots.
 * The owner constructs it, sets the factor and the effect, and then activates it, since Ready
 * reads the effect at that point.
 */
#pragma once
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Boosters::Implementations::Model {

// Gives each shot that the player fires from certain slots a factor on its damage.
class BoosterImpl_PlayerWeaponExtraDamage : public ABoosterImpl_ForPlayerWeapon {
 public:
  // The slot list says which active slots count, and projectileControl tells which slot is active
  // at the time of a shot. With a null control no shot is changed.
  BoosterImpl_PlayerWeaponExtraDamage(int id, std::vector<int> affectedProjectilesSlots,
                                      bool affectAdditionalProjectiles,
                                      Ref<Global::LevelProjectileControll> projectileControl,
                                      ReadyHandler weaponReady = {})
      : ABoosterImpl_ForPlayerWeapon(std::move(weaponReady)),
        id(id),
        affectAdditionalProjectiles(affectAdditionalProjectiles),
        affectedProjectilesSlots(std::move(affectedProjectilesSlots)),
        projectileControl(projectileControl) {}

  // A range, from which each shot draws its own factor; the plain value 2 doubles the multiplier
  // from a neutral 1.
  RangedFloat DamageScaler = 2;
  EffectsType Effect = EffectsType::None;

  void Dispose() override;

 protected:
  void Ready(PlayerWeaponController& player) override;

 private:
  void PlayerShotHandler(Ref<Weapon::WeaponGeneric> weapon, Ref<Projectile::BaseProjectile> projectile,
                         bool isAdditionalProjectile);
  void DisposeEffect() { PutEffectAway(effect); }

  int id;
  // When false, shots reported as additional keep their damage even if the slot matches.
  bool affectAdditionalProjectiles;
  std::vector<int> affectedProjectilesSlots;
  Ref<SceneObject> effect;
  Ref<Global::LevelProjectileControll> projectileControl;
};

}  // namespace Logic::Boosters::Implementations::Model
