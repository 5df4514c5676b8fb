/*
 * Gives the marksman base its firearm, its aim correction and its way of firing: one shot sends a
 * projectile from each listed muzzle in turn, with one flash and one sound for the whole volley.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/soldiers/EnemyIslandMarksman.h"

// A marksman who fires a spread of pellets.
class EnemyIslandMusket : public Logic::Weapon::EnemyIslandMarksman {
 public:
  Ref<WeaponPart> musket;
  std::vector<Ref<Transform>> projectilePositions;  // one for each pellet
  FIELDS(EnemyIslandMusket, EnemyIslandMarksman, musket, projectilePositions)

 protected:
  WeaponPart& Firearm() const override { return *musket; }
  float AimCorrection() const override { return -7; }
  void Fire() override { BuckshotShoot(); }

 private:
  void BuckshotShoot();
};

void EnemyIslandMusket::BuckshotShoot() {
  // The flash stands at the first muzzle, so projectilePositions must not be empty: at(0) throws
  // on an empty list.
  EffectManager::GetEffect(EffectManager::EffectsType::CannonShoot, projectilePositions.at(0)->Position(), 3, 0.5f);
  for (const Ref<Transform>& muzzle : projectilePositions) FireFrom(muzzle);
  SoundsManager::PlaySound("MusketFire");
}
